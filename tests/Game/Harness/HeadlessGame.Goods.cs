namespace Tormelin.Tests;

/// <remarks>Here: what the player owns, by the names in assets/Definitions/ids.txt: "coins", "bakery01/2", "buy cottage01".</remarks>
internal sealed partial class HeadlessGame
{
    public T Definition<T>(string name)
        where T : RootDefinition => World.Definitions.Roots.Entries.FirstOrDefault(definition => definition.Name == name) as T
            ?? throw new ArgumentException($"No {typeof(T).Name} is called \"{name}\".", nameof(name));

    public long Stock(string resource) => World.Resources.GetStock(Definition<ResourceDefinition>(resource));

    /// <summary>Books an amount of a resource, or so many new items.</summary>
    public void Give(string name, long amount = 1) =>
        Execute(new PlayerBookNotification { DefinitionId = Definition<RootDefinition>(name).Id, Amount = amount });

    /// <summary>Gives or takes until the player has exactly this much. A "level" set so brings none of its rewards.</summary>
    public void SetStock(string resource, long amount)
    {
        long more = amount - Stock(resource);
        if (more > 0)
            Give(resource, more);
        if (more >= 0)
            return;

        var player = Game.Mvc.Model.RequireProxy<PlayerProxy>();
        player.Lock();
        World.Resources.DecreaseStock(Definition<ResourceDefinition>(resource), -more);
        player.Commit();
        player.Unlock();
    }

    /// <summary>The offer as the player would see it now.</summary>
    public OfferItem Offer(string name)
    {
        OfferItem? answer = null;
        Execute(new OfferCreateSingleNotification { Definition = Definition<OfferDefinition>(name), Callback = offer => answer = offer });
        return answer ?? throw new InvalidOperationException($"The rules make no offer of \"{name}\".");
    }
}

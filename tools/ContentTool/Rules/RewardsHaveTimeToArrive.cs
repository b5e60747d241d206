using Engine;
using Tormelin;
using Vorn.Scenic;

namespace ContentTool;

/// <summary>An object that shows rewards lives until the last one has reached its counter.</summary>
internal sealed class RewardsHaveTimeToArrive : IContentRule
{
    // More than any building gives at once.
    private const int Rewards = 10;

    public IEnumerable<string> Faults(string folder)
    {
        Assets.Root = folder;
        GameComponents.Register();
        return [.. from alias in Assets.Aliases<SceneObject>()
                   where alias.StartsWith("Sprites/", StringComparison.Ordinal)
                   let icon = Assets.Get<SceneObject>(alias)
                   let seconds = icon.Get<RewardSpritesDisplayObject>()?.GetDuration(Rewards)
                   where icon.Get<ConditionTimedDestruction>()?.PresetTimer < seconds
                   select $"{alias}.xml: {Rewards} rewards need {seconds} seconds, but PresetTimer ends before"];
    }
}

/*
 * Keeps a stack of guests as high as the summer objects on the playfield call for. Loading, a
 * changed view state and a removed representation lead to UpdateCitizens, which counts the
 * finished objects, gets the wanted number from GetCitizenAmount and then creates or removes the
 * difference.
 */
using Common.Logging;

namespace Tormelin;

/// <summary>The more things stand on the summer lawn, the more guests walk the streets: two for the first, eight at most.</summary>
public sealed class CampaignSummerEventMediator : ScenicMediator<CampaignSummerEventMediator>
{
    private const int FirstCitizens = 2, MostCitizens = 8;

    /// <summary>The limit of the first is the number that brings all guests.</summary>
    private static readonly uint[] TileObjectDefinitionIds =
        [KnownIds.BeachHut, KnownIds.IceCart, KnownIds.Pool, KnownIds.Hammock, KnownIds.Slide, KnownIds.Sunsail];

    /// <summary>
    /// Its height is taken as the number of guests now walking, so each push and pop in an update
    /// goes with a notification. The last to come is the first to leave.
    /// </summary>
    private readonly Stack<CharacterItem> characterItems = [];

    public static int GetCitizenAmount(int finished, int maxTileObjects)
    {
        // A limit of 0, as for a missing definition, ends here too, so the divisions below have a
        // divisor above zero. With a limit of 1 the curve is not reached either.
        if (finished == 0 || finished >= maxTileObjects)
            return finished == 0 ? 0 : MostCitizens;

        // With a limit of 6, one object lies on the second key and stands for 2 guests, while six
        // have already returned 8 above. Values in between lose their fraction in the cast.
        var lookUp = new Curve(new(0, 0, 0, 0), new(1f / maxTileObjects, FirstCitizens, 0, 0), new(1, MostCitizens, 0, 0));
        return (int)lookUp.At((float)finished / maxTileObjects);
    }

    public override void OnRegister() => View.RegisterObserver(this, [PlayfieldTileObjectViewStateChangedNotification.ID]);

    public override void Load()
    {
        Facade.RepresentationManager.RegisterItemRepresentationRemovedCallback(HandleChanged);
        // Counts objects that stand already, for which no change may be announced.
        UpdateCitizens();
        OnLoadFinished();
    }

    public override void Unload()
    {
        Facade.RepresentationManager.UnregisterItemRepresentationRemovedCallback(HandleChanged);
        characterItems.Clear();
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is PlayfieldTileObjectViewStateChangedNotification changed)
            HandleChanged(changed.TileObjectItem);
    }

    private void HandleChanged(RootItem item)
    {
        if (TileObjectDefinitionIds.Contains(item.DefinitionId))
            UpdateCitizens();
    }

    private void UpdateCitizens()
    {
#pragma warning disable CA1031 // the game can do without its guests
        try
        {
            int finished = TileObjectDefinitionIds.Sum(id => Facade.ItemManager.TileObjects
                .GetEntriesByDefinition(id, includeArchive: false).Count(item => item.ViewState != TileObjectViewState.Constructing));
            int wanted = GetCitizenAmount(finished, Facade.DefinitionManager.TileObjects[TileObjectDefinitionIds[0]]?.Limit ?? 0);
            if (wanted > characterItems.Count)
                AddCitizens(wanted - characterItems.Count);
            while (characterItems.Count > wanted)
                View.SendNotification(new ScenicCitizenRemoveNotification(characterItems.Pop()));
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
#pragma warning restore CA1031
    }

    /// <summary>
    /// The stack grows only by the guests really created, so if fewer come, the next update asks
    /// for the rest.
    /// </summary>
    private void AddCitizens(int count) => Controller.ExecuteCommand(new CharacterCreateListNotification
    {
        Definitions = Enumerable.Repeat(Facade.DefinitionManager.Characters[KnownIds.SummerGuest]!, count),
        Owner = this,
        Callback = created =>
        {
            foreach (var guest in created)
            {
                characterItems.Push(guest);
                View.SendNotification(new ScenicCitizenAddNotification(guest, CitizenBehaviours.Walk));
            }
        },
    });
}

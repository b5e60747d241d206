namespace Vorn.Scenic;

/// <summary>An icon over an enclosure: as long as it is shown, the monster there eats.</summary>
public sealed class MonsterSpriteFeedDisplayObject : SpritesDisplayObjectDefault, IScenicCustomDataProcessor
{
    private ScenicRepresentationManager? representations;
    private TileObjectItem parent = null!;

    private WanderingDisplayObject? Monster => representations?.ContainsItemRepresentation(parent) == true
        ? representations.GetItemRepresentation(parent)?.Transform.Object.GetBelow<WanderingDisplayObject>(inactive: true)
        : null;

    /// <param name="data">Needs "item" and "facade".</param>
    public void SetCustomData(ViewCustomDataSet data)
    {
        parent = (TileObjectItem)data.Need(this, "item", "item")!;
        representations = ((ScenicViewProxy)data.Need(this, "facade", "view proxy")!).RepresentationManager;
    }

    public override void TriggerStart()
    {
        base.TriggerStart();
        if (representations?.ContainsItemRepresentation(parent) != true)
            return;

        // The enclosure may be about to get another picture, and with it another monster.
        representations.RegisterRepresentationAddCallback(parent, Feed);
        Feed(parent, null);
    }

    public override void TriggerEnd()
    {
        representations?.UnregisterRepresentationAddCallback(parent, Feed);
        if (Monster is { State: MonsterState.Feed } monster)
            monster.ChangeState(MonsterState.Idle);
    }

    private void Feed(RootItem item, IDisplayObject? enclosure) => Monster?.ChangeState(MonsterState.Feed);
}

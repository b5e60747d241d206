namespace Vorn.Scenic;

/// <summary>Shows what stands for the state of an offer: a price, a lock, a tick.</summary>
public sealed class DialogueOfferItemStatesContainer : DialogueBase, IScenicGeneralOfferItemsProcessor
{
    public OfferState[] OfferStates = [];

    /// <summary>What is shown in the state of the same place.</summary>
    public SceneObject[] StateItems = [];

    /// <summary>Shown in all other states.</summary>
    public SceneObject? DefaultStateItem;

    public OfferItem? OfferItem { get; private set; }

    /// <remarks>Only the first one counts.</remarks>
    public void SetGeneralOfferItems(IEnumerable<OfferItem>? offerItems) => OfferItem = offerItems?.FirstOrDefault();

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        SetUp();
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Refresh()
    {
        SetUp();
        base.Refresh();
    }

    public override void Unload()
    {
        OfferItem = null;
        base.Unload();
    }

    protected override void OnContentLoaded()
    {
        HandleLoadComplete();
        base.OnContentLoaded();
    }

    private void SetUp()
    {
        if (OfferItem is not { } offer)
            return;

        SetButtonParameters(offer);
        new StateObjects<OfferState>(OfferStates, StateItems, DefaultStateItem).Show(offer.State);
    }
}

/*
 * Builds the market's tree, which marks the stalls whose offer is OK and opens the market on focus
 * in Idle. Stall changes arrive as the context object of the tree, and ShowStalls turns them into
 * active or inactive parts of the display object. If that object isn't there yet, this waits for
 * its registration.
 */
using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;

namespace Tormelin;

/// <summary>The market place. One sees from afar which stalls have something to offer.</summary>
public sealed class ScenicMarketPlaceBuildingBehaviour : TileObjectCompositeBaseView
{
    /// <summary>
    /// Gives the tags offer01-ok to offer06-ok.
    /// </summary>
    private const int Stalls = 6;

    public override Composite<object> Composite => new Sequence(
        AssetDecoratorContinue(),
        SelectedEffectDecoratorContinue(),
        new PrioritySelector(
            IsMarketPlaceOfferHolderChangedDecorator(UpdatedMarketPlaceOfferSpritesAction()),
            IsCurrentViewStateDecorator(TileObjectViewState.Idle, IsEventOfTypeDecorator(Focused, SendOpenMarketPlaceAction()))));

    private static Decorator IsMarketPlaceOfferHolderChangedDecorator(Composite<object> child) =>
        new(context => context is ScenicMarketPlaceOfferChangeBehaviour, child);

    private TreeAction SendOpenMarketPlaceAction() => new(_ => View.SendNotification(new ScenicOpenMarketPlaceNotification()));

    private TreeAction UpdatedMarketPlaceOfferSpritesAction() => new(context =>
    {
        // The cast holds because this action stands under the decorator that checks the context
        // for this type.
        var stalls = ((ScenicMarketPlaceOfferChangeBehaviour)context).MarketPlaceOfferHolders;
        var shown = Facade.RepresentationManager;
        if (shown.ContainsItemRepresentation(Item))
            ShowStalls(shown.GetItemRepresentation(Item), stalls);
        else
            shown.RegisterRepresentationAddCallback(Item, (_, displayObject) => ShowStalls(displayObject, stalls));
    });

    private void ShowStalls(IDisplayObject? displayObject, IReadOnlyList<ViewMarketPlaceOfferHolder> stalls)
    {
        if (displayObject is not TileObjectDisplayObject market)
            return;

        Show("offers-available", true);
        // Each tag is set every time, so no old mark remains: with two stalls in the list,
        // offer03-ok to offer06-ok are switched off.
        for (int i = 0; i < Stalls; i++)
            Show($"offer{i + 1:00}-ok", i < stalls.Count && stalls[i].GetState(Facade.ItemManager.CurrentTick) == OfferState.OK);

        void Show(string tag, bool state)
        {
            foreach (var part in market.GetTransformsByTag(tag))
                part.Object.SetActive(state);
        }
    }
}

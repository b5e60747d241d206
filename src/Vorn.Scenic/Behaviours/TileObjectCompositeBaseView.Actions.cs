using Common.Tree;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>Here: what a tile object opens, and what it asks the rules to do.</remarks>
public partial class TileObjectCompositeBaseView
{
    /// <param name="id">For which state the window is made, such as "producing".</param>
    protected Node OpenPopupAction(string id, string asset) => new TreeAction(_ =>
    {
        PlaySelectTween();
        View.SendNotification(new ScenicOpenPopupTileObjectNotification { Identifier = id, Item = Item, Asset = asset });
    });

    /// <summary>Opens a window with the given texts in place of its usual ones.</summary>
    protected Node OpenPopupAdvancedAction(string id, string asset, string i18nTitle, string i18nMessage) =>
        new TreeAction(_ => View.SendNotification(new ScenicOpenPopupTileObjectNotification
        {
            Identifier = id,
            Item = Item,
            Asset = asset,
            I18nPlaceholders = new()
            {
                ["title"] = Facade.I18nManager.GetFormatted(i18nTitle),
                ["message"] = Facade.I18nManager.GetFormatted(i18nMessage),
            },
        }));

    protected Node OpenOptionAction(ViewEventAction action) =>
        new TreeAction(_ => View.SendNotification(new ScenicTileObjectOptionOpenNotification { Item = Item, Action = action }));

    /// <summary>Says what is missing for the first of the created offers.</summary>
    protected Node OpenDeficienciesPromptAction(string asset, string icon) => new TreeAction(context =>
    {
        if (GetCreatedOffers(context)?.OfferItems is [var offer, ..])
        {
            View.SendNotification(new ScenicOpenPromptNotification(
                new ScenicPromptChargeDeficienciesViewComponent(Facade, asset, icon, offer), Item, [offer]));
        }
    });

    protected Node NotifySelectedAction() =>
        new TreeAction(_ => View.SendNotification(new ScenicTileObjectSelectedNotification { Item = Item }));

    /// <param name="options">What the player may do to it; what has no offer to tear it down stays.</param>
    protected Node StartEditItemAction(ViewEventAction[] options) =>
        new TreeAction(_ => View.SendNotification(new ScenicTileObjectEditSetItemNotification
        {
            Item = Item,
            Options = Item.Definition.GetOwningOffersByFamily(Family.OfferDestruct).IsEmpty
            ? [.. options.Where(option => option != ViewEventAction.Destruct)]
            : options,
        }));

    protected Node EndEditItemAction() =>
        new TreeAction(_ => View.SendNotification(new ScenicTileObjectEditItemFinishedNotification { Item = Item }));

    protected Node HarvestAction() => SendEventAction(new ApplyEvent());

    protected Node RepairAction() => SendEventAction(new ApplyEvent());

    /// <summary>Tells its rules.</summary>
    protected Node SendEventAction(IBehaviourTreeEvent evt) => new TreeAction(_ => Fire(Item, evt));

    protected Node RequestRemoveItemAction() =>
        new TreeAction(_ => Controller.ExecuteCommand(new PlayfieldTileObjectRemoveNotification { TileObjectItem = Item }));

    /// <summary>Puts it where the player wants it.</summary>
    protected Node UpdateItemAction() => new TreeAction(context =>
    {
        if (context is TileObjectPlaceEvent place)
            Place(place.PlayfieldItem, place.PositionTileX, place.PositionTileZ, place.Rotation);
    });

    /// <summary>Puts it back where it stood before the player moved it.</summary>
    protected Node ResetItemAction() =>
        new TreeAction(_ => Place(Facade.ItemManager.Playfields.First, Item.PositionTileX, Item.PositionTileZ, Item.Rotation));

    /// <summary>Pays for the demolition, and begins it.</summary>
    protected Node DestructItemAction() => new TreeAction(context =>
    {
        if (context is not ViewDestructEvent destruct)
            return;

        var item = Item;
        Controller.ExecuteCommand(new OfferExecuteNotification
        {
            OfferItem = destruct.Offer,
            Callback = (isExecuted, _) =>
            {
                if (isExecuted)
                    Fire(item, new RemoveEvent());
            },
        });
    });

    /// <summary>The answer comes back into the tree.</summary>
    protected Node CreateOfferItemsWithFamilyAction(Family offersFamily) => new TreeAction(_ =>
    {
        if (Item.Definition.GetOwningOffersByFamily(offersFamily) is { IsEmpty: false } offers)
            Controller.ExecuteCommand(new OfferCreateListNotification { Definitions = offers, Owner = Item, TradeIns = [Item] });
    });

    /// <summary>Builds the next step, if the first offer that can be had is one.</summary>
    protected Node ExecuteCreatedOfferItemAction() => new TreeAction(context =>
    {
        var offer = GetCreatedOffers(context)?.OfferItems.FirstOrDefault(offer => offer.State == OfferState.OK);
        if (offer?.Definition.Family != Family.OfferConstruct)
            return;

        // The rules answer a place that they refuse with an exception, which would end the game.
        if (offer.Definition.OfferedDefinition is TileObjectDefinition next
            && !next.CheckIsTileObjectPlaceable(ActivePlayfield, Item.PositionTileX, Item.PositionTileZ, Item))
        {
            return;
        }

        Controller.ExecuteCommand(new PlayfieldTileObjectReplaceOfferNotification
        {
            OfferItem = offer,
            PlayfieldItem = ActivePlayfield,
            ReplaceTileObjectItem = Item,
        });
    });

    private void Fire(TileObjectItem item, IBehaviourTreeEvent evt) =>
        Controller.ExecuteCommand(new BehaviourFireEventRegisteredNotification { BehaviourActor = item, BehaviourTreeEvent = evt });

    private void Place(PlayfieldItem? playfield, int x, int z, byte rotation) =>
        Controller.ExecuteCommand(new PlayfieldTileObjectPlaceNotification
        {
            TileObjectItem = Item,
            PlayfieldItem = playfield,
            PositionTileX = x,
            PositionTileZ = z,
            Rotation = rotation,
        });
}

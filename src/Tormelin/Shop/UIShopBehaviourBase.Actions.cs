using Common.Tree;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

public abstract partial class UIShopBehaviourBase
{
    private OfferDefinition[]? highlightOffers;

    protected Node OpenOverviewAction(string asset) => new TreeAction(_ => Mediator.OpenShopOverview(
        [.. Facade.DefinitionManager.Categories.Entries.Where(category => !category.HasParent())], ShopDefinition, asset));

    protected Node OpenCategoryAction(string asset) => With(Notified<OfferCreatedNotification>, created => Mediator.OpenShopCategory(
        ActiveCategoryDefinition, Mediator.CurrentCategories.GetValueOrDefault(ShopDefinition, []), created.OfferItems, ShopDefinition,
        asset, highlightOffers));

    protected Node OpenItemAction(string asset) => WithSelected<OfferItem>(offer => Mediator.OpenShopItem(offer, ShopDefinition, asset));

    protected Node SetActiveCategoryAction() => new TreeAction(context =>
    {
        ActiveCategoryDefinition = Selected<CategoryDefinition>(context) ?? ActiveCategoryDefinition;
        highlightOffers = Selected<OfferDefinition[]>(context, 1);
    });

    protected Node CreateOfferListAction() => WithSelected<CategoryDefinition>(CreateOfferList);

    protected Node CreateParentOfferListAction() =>
        WithSelected<CategoryDefinition>(category => CreateOfferList(category.GetParents().First()));

    protected Node UpdateOfferItemAction() => WithSelected<OfferItem>(offer =>
        Mediator.Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = offer, Owner = ShopDefinition }));

    protected Node CheckUpdatedOfferAction() =>
        With(Notified<OfferUpdatedNotification>, updated => Mediator.CheckExceedsLimit(updated.OfferItem, updated.Owner));

    /// <summary>Fails if the rules refuse the offer, so that nobody is thanked for what he did not get.</summary>
    protected Node ExecuteViewEventOfferAction() => new Condition(context =>
    {
        bool isExecuted = false;
        Mediator.Controller.ExecuteCommand(
            new OfferExecuteNotification { OfferItem = Bought(context)!, Owner = Mediator, Callback = (done, _) => isExecuted = done });
        if (isExecuted)
            Facade.AudioManager.Play("coin_drop");
        return isExecuted;
    });

    /// <summary>The player waits until the placing has begun: what he opened meanwhile would lie over it.</summary>
    protected Node PlaceOfferStartAction() => new TreeAction(_ =>
    {
        Facade.WindowManager.AddPendingLoad(ScenicTileObjectPlaceOfferEnableNotification.ID);
        View.SendNotification(new ScenicTileObjectPlaceOfferEnableNotification());
    });

    protected Node PlaceOfferSetItemAction() =>
        With(Bought, offer => View.SendNotification(new ScenicTileObjectPlaceOfferSetItemNotification { OfferItem = offer }));

    protected Node BackAction() => new TreeAction(_ => Mediator.Back(ShopDefinition));

    protected Node CloseAction() => new TreeAction(_ => Mediator.Close(ShopDefinition));

    protected Node OpenUpdatedOfferDeficienciesPromptAction(string asset, string icon) =>
        With(Notified<OfferUpdatedNotification>, updated => ShowDeficiencies(updated.OfferItem, asset, icon));

    protected Node OpenViewEventOfferDeficienciesPromptAction(string asset, string icon) =>
        With(Bought, offer => ShowDeficiencies(offer, asset, icon));

    protected Node OpenResourceBoughtSuccessAction() => new TreeAction(_ => View.SendNotification(new ScenicOpenPromptNotification(
        new ScenicPromptGenericAlertViewComponent(Facade, "ui_prompt_payment_successful_title", "ui_prompt_payment_successful_info",
            "ui_button_close", "popup_prompt_generic_alert_default", "Icons/citizen_score_happy"),
        Mediator)));

    protected Node OpenPurchasePromptAction(string asset, string icon) => With(Notified<OfferUpdatedNotification>, updated =>
        OpenPrompt(new ScenicPromptOfferItemViewComponent(Facade, asset, updated.OfferItem, icon), updated.OfferItem));

    protected Node SendSelectedPaymentProductAction() =>
        WithSelected<OfferItem>(offer => View.SendNotification(new ScenicShopOfferItemSelectedNotification { OfferItem = offer }));

    private static TreeAction WithSelected<T>(Action<T> action)
        where T : class => With(context => Selected<T>(context), action);

    private static TreeAction With<T>(Func<object, T?> find, Action<T> action)
        where T : class => new(context =>
        {
            if (find(context) is { } found)
                action(found);
        });

    private void ShowDeficiencies(OfferItem offer, string asset, string icon) =>
        OpenPrompt(new ScenicPromptChargeDeficienciesViewComponent(Facade, asset, icon, offer), offer);

    private void OpenPrompt(ScenicPromptViewComponentBase prompt, OfferItem offer) =>
        View.SendNotification(new ScenicOpenPromptNotification(prompt, ShopDefinition, [offer]));

    private void CreateOfferList(CategoryDefinition selected)
    {
        var open = selected.GetOffersRecursively(ShopDefinition)
            .Where(shelf => shelf.Key.FulfilsAllRequirements(Facade.ItemManager) && (shelf.Value.Any() || !shelf.Key.HasParent())).ToList();
        if (open.TrueForAll(shelf => shelf.Key.HasParent()))
            return;

        Mediator.CurrentCategories[ShopDefinition] = [.. open.Select(shelf => shelf.Key)];
        Mediator.Controller.ExecuteCommand(new OfferCreateListNotification
        {
            Definitions = [.. open.SelectMany(shelf => shelf.Value).Distinct().OrderBy(offer => offer.GetRequiredLevel())],
            Owner = ShopDefinition,
        });
    }
}

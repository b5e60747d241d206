using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>The shop: from the overview by way of a shelf to an offer, which is then bought, placed, or explained to be too dear.</summary>
public sealed class DefaultUIShopMarketBehaviour : UIShopBehaviourBase
{
    private const string OfferWindow = "popup_shop_market_offer";

    private static readonly uint[] resourceBoughtSuccessIds =
    [
        8283, 8286, 8287, 8288, 8298, 8299, 8300, 8301, 8302, 8440, 8441, 8442, 8443, 8444, 8445, 8446, 8447, 8645, 8646, 8647, 8648,
        8792, 8793, 8794, 8795, 8796, 9827, 9847, 9852, 9853, 9854, 10293, 10292, 10302, 10318, 10319, 10320, 10294, 10295, 10296,
        10297, 10291, 10298, 10299, 10300, 10301, 10289, 10290, 6517, 8003, 8004, 8005, 8006, 8007, 8009, 8011,
    ];

    /// <summary>After these offers the player is thanked and is back at the shelf; others close the shop.</summary>
    public static IReadOnlyList<uint> ThankedOffers => resourceBoughtSuccessIds;

    public override Node Composite => new PrioritySelector(
        IsShopEventDecorator(ViewEventAction.SelectOverview, OpenOverviewAction("popup_shop_market_overview")),
        IsOfferCreatedOwnerDecorator(HasMultipleCategoriesChoice(
            OpenCategoryAction("popup_shop_market_category_multi"), OpenCategoryAction("popup_shop_market_category"))),
        IsOfferUpdatedOwnerDecorator(new PrioritySelector(
            IsUpdatedOfferStateDecorator(OfferState.OK, CheckUpdatedOfferAction()),
            IsUpdatedOfferStateDecorator(OfferState.NoChargeBalance, CheckUpdatedOfferAction()),
            IsUpdatedOfferStateDecorator(OfferState.LimitExceeded,
                OpenUpdatedOfferDeficienciesPromptAction("popup_prompt_limit_exceeded", "Icons/limit_exceeded")))),
        IsShopEventDecorator(ViewEventAction.Buy, new PrioritySelector(
            IsViewEventOfferStateDecorator(OfferState.OK, Buy()),
            IsViewEventOfferStateDecorator(OfferState.NoChargeBalance, ExplainLack()))),
        IsShopEventDecorator(ViewEventAction.SelectCategory, new Sequence(
            SetActiveCategoryAction(),
            new PrioritySelector(
                HasSubCategoryCondition(CreateOfferListAction()),
                IsSubCategoryCondition(CreateParentOfferListAction()),
                CreateOfferListAction()))),
        IsShopEventDecorator(ViewEventAction.SelectItem, OpenOffer()),
        IsShopEventDecorator(ViewEventAction.Apply, UpdateOfferItemAction()),
        IsShopEventDecorator(ViewEventAction.Back, BackAction()),
        IsShopEventDecorator(ViewEventAction.Close, CloseAction()));

    private PrioritySelector Buy() => new(
        // It is paid for when the player has chosen its place.
        IsViewEventOfferTileObjectDecorator(new Sequence(CloseAction(), PlaceOfferStartAction(), PlaceOfferSetItemAction())),
        new Sequence(
            ExecuteViewEventOfferAction(),
            new PrioritySelector(
                IsViewEventOfferDefinitionIdDecorator(resourceBoughtSuccessIds, Thank()),
                HasViewEventOfferOwnerDefinitionIdDecorator(KnownIds.Gundo, Thank()),
                CloseAction())));

    private Sequence Thank() => new(OpenResourceBoughtSuccessAction(), BackAction());

    private PrioritySelector ExplainLack() => new(
        HasOfferedDefinitionExchangeOfferDecorator(
            OpenViewEventOfferDeficienciesPromptAction("popup_prompt_deficiency", "Icons/deficiency_default")),
        Lacks("workforce", "Icons/deficiency_workforce"),
        Lacks("workforce_goblin", "Icons/deficiency_workforce_goblin"),
        Lacks("marketlicense", "Tiles/Objects/merchant_house01_level1_thumbnail"),
        OpenViewEventOfferDeficienciesPromptAction("popup_prompt_deficiency_default", "Icons/error"));

    private Node Lacks(string resource, string icon) => ViewEventOfferContainsDeficienciesDecorator(
        [resource], OpenViewEventOfferDeficienciesPromptAction($"popup_prompt_deficiency_{resource}", icon));

    private PrioritySelector OpenOffer() => new(
        IsSelectedOfferItemStateDecorator(OfferState.NoOfferedRequirements, new PrioritySelector(
            IsSelectedOfferNpcRequirementDecorator(Open("_vip_unavailable")),
            IsSelectedItemDefinitionIdDecorator(KnownIds.MerchantHouseOffer, Open("_merchant_guild_unavailable")),
            IsSelectedItemDefinitionIdDecorator(KnownIds.LanternArchOffer, Open("_halloween_statue_unavailable")))),
        IsSelectedOfferedItemFamilyDecorator(Family.IdleBuildingPatch, Open("_patch")),
        IsSelectedOfferedItemTileObjectDecorator(Open("")),
        IsSelectedOfferedIdDecorator(KnownIds.RepairKit, Open("_auto_repair")),
        IsSelectedOfferAssetNameDecorator("land_certificate_real", Open("_certificate_real")),
        IsSelectedOfferAssetNameDecorator("land_certificate_fake", Open("_certificate_fake")),
        IsSelectedOfferAssetNameDecorator("package_pearls01", Open("_pearls")),
        IsSelectedItemDefinitionIdDecorator(KnownIds.OfferWall, SendSelectedPaymentProductAction()),
        IsSelectedItemDefinitionIdDecorator(KnownIds.SecondOfferWall, SendSelectedPaymentProductAction()),
        HasSelectedItemOwnerDefinitionIdDecorator(KnownIds.Gundo, Open("_resource03")),
        IsSelectedOfferedItemResourceDecorator(Open("_resource")),
        // Presents sell only the mark that they were taken.
        Open("_present"));

    private Node Open(string kind) => OpenItemAction(OfferWindow + kind);
}

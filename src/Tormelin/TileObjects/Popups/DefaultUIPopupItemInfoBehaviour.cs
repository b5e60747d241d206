using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>One window at a time; its buttons buy, or tell what is lacking.</summary>
public sealed class DefaultUIPopupItemInfoBehaviour : UIPopupItemInfoBehaviourBase
{
    private const int MostBirds = 3;

    public override Node Composite => new PrioritySelector(
        IsOpenPopupItemInfoNotificationDecorator(HasNoOpenPopupsDecorator(new Sequence(CloseAllAction(), OpenAction()))),
        IsCreateOfferItemsEvent(
            new PrioritySelector(IsCreateOfferItemsEmptyDecorator(CreateZeroOfferItemsAction()), SendCreateEventOfferItems())),
        IsOfferCreatedNotificationDecorator(IsOfferCreatedOwnerDecorator(HandleOfferCreatedAction())),
        IsOfferExecutedNotificationDecorator(HandleOfferExecutedAction()),
        IsExecuteOfferEvent(new PrioritySelector(
            IsExecuteOfferEventStateDecorator(OfferState.OK, Pay()),
            IsExecuteOfferEventStateDecorator(OfferState.NoChargeBalance, TellLack()))),
        IsViewStateChangedNotificationDecorator(CloseDependingViewStateAction()),
        // A price may lead to the shop, and what is bought there needs the land.
        Notifies<ScenicTileObjectPlaceOfferEnableNotification>(CloseAllAction()),
        IsScenicEventArgumentAction(ViewEventAction.Apply, new PrioritySelector(
            IsViewEventStringParameterAction("RemoveWidget", RemoveWidgetAction()),
            IsViewEventStringParameterAction("AdvertisementBoost", AdvertisementBoostAction()),
            ApplyEventAction())),
        IsScenicEventArgumentAction(ViewEventAction.Boost, new Sequence(BoostEventAction(), UpdateBoostEventOfferAction())),
        IsScenicEventArgumentAction(ViewEventAction.Open,
            IsViewEventStringParameterAction("CurrencyInfo", OpenResourceInfoAction("popup_prompt_info_resource"))),
        IsScenicEventArgumentAction(ViewEventAction.Close, CloseActionLast()));

    private PrioritySelector Pay() => new(
        IsExecuteOfferEventUpgradeOfferDecorator(new Sequence(ExecuteUpgradeOfferAction(), CloseAllAction())),
        IsExecuteOfferEventProduceOfferDecorator(new Sequence(ExecuteProduceOfferAction(), CloseAllAction())),
        IsExecuteOfferEventWidgetOfferChoice(IsWidgetOfferValidDecorator(MostBirds, ExecuteWidgetOfferAction()), ExecuteOfferAction()));

    private PrioritySelector TellLack() => new(
        Lacks(["workforce"], "popup_prompt_deficiency_workforce", "Icons/deficiency_workforce"),
        Lacks(["workforce_goblin"], "popup_prompt_deficiency_workforce_goblin", "Icons/deficiency_workforce_goblin"),
        Lacks(["gems_emerald", "gems_opal", "gems_ruby"], "popup_prompt_deficiency_gems", "Icons/deficiency_workforce"),
        Lacks(["marketlicense"], "popup_prompt_deficiency_marketlicense", "Tiles/Objects/merchant_house01_level1_thumbnail"),
        OpenDeficienciesPromptAction("popup_prompt_deficiency", "Icons/deficiency_default"));

    private Node Lacks(string[] resources, string prompt, string icon) =>
        ExecuteOfferEventContainsDeficienciesDecorator(resources, OpenDeficienciesPromptAction(prompt, icon));
}

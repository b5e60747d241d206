using Common.Tree;
using static Vorn.Model.TileObjectViewState;
using static Vorn.Scenic.GeneralComposites;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>Something that is built in steps. A tap builds the next one, or tells what it takes.</summary>
public abstract class ScenicDefaultBuildingSiteBaseComposite : TileObjectCompositeBaseView
{
    private const string Unfinished = "ui_popup_tileobject_quest_text_unfinished_default01";

    public override Node Composite => new Sequence(
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        SelectedEffectDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        ConstructingSpritesDecoratorContinue(),
        new DecoratorContinue(IsRepresentationLoadedOrViewStateChangedEventDecorator(IconsSelector())),
        new PrioritySelector(
            RemoveEventDecorator(),
            IsCurrentViewStateDecorator(Idle, new PrioritySelector(
                IsEventOfTypeDecorator(Focused, CreateOfferItemsWithFamilyAction(Family.OfferConstruct)),
                IsOfferCreatedNotificationDecorator(IsCreatedOfferItemsParentDecorator(BuildSelector())))),
            IsRepresentationLoadedEventDecorator(new PrioritySelector(
                IsCurrentViewStateDecorator(Constructing, ShowWork(true)),
                ShowWork(false))),
            ConstructLoopDecorator("popup_info_crafting_construction"),
            DestructingLoopDecorator(),
            DestructedLoopDecorator(),
            EditLoopDecorator(EventActions)));

    /// <summary>What the player may do while he moves it.</summary>
    protected abstract ViewEventAction[] EventActions { get; }

    private Node BuildSelector() => new PrioritySelector(
        HaveCreatedOfferItemsNoBailmentChargesDecorator(new PrioritySelector(
            IsAssetNameDecorator(["giant_tower01"],
                OpenPopupAdvancedAction("general", "popup_info_upgrade_small_advanced", "", Unfinished)),
            OpenPopupAdvancedAction("general", "popup_info_upgrade_small", "", Unfinished))),
        IsCreatedOfferStateDecorator(OfferState.OK, ExecuteCreatedOfferItemAction()),
        OpenDeficienciesPromptAction("popup_prompt_deficiency_workforce", "Icons/deficiency_workforce"));

    /// <summary>Tells which step comes next. It hangs lower over what is not built yet.</summary>
    private Node IconsSelector() => IsCurrentViewStateDecorator(Idle, new PrioritySelector(
        // The hill keeps quiet until its quest is told.
        IsDefinitionId(KnownIds.MossSite, HasUpgradeOfferCondition([OfferState.NoOfferedRequirements], RemoveIngameIconAction())),
        HasNoneBuildingSiteOffersDecorator(new PrioritySelector(
            IsDefinitionId(KnownIds.LighthouseLastStorey, SetIngameIconAction("Sprites/iteration_idle_last", -1.15f)),
            IsDefinitionId(KnownIds.LighthouseFirstStorey, SetIngameIconAction("Sprites/iteration_idle_last", -1.4f)),
            SetIngameIconAction("Sprites/iteration_idle_last", -1.8f))),
        HasUpgradeFromItemsMinDecorator(1, SetIngameIconAction("Sprites/iteration_idle_step01", -1.8f)),
        IsDefinitionId(KnownIds.LighthouseFoundation, SetIngameIconAction("Sprites/iteration_idle_first", -1.8f)),
        SetIngameIconAction("Sprites/iteration_idle_first", -0.9f)));

    private Node ShowWork(bool isConstructing) => new Sequence(
        EnableLayerObjectsAction("TileObjectSprite", isConstructing),
        EnableTaggedSpritesAction("idle", !isConstructing));
}

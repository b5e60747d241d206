/*
 * Shows an order and follows it through the bridge that SetCustomData hands in. SetupContent needs
 * loaded content, an active window and a bridge, and returns early while one is missing. It
 * rebuilds lines, rewards, placeholders and animator values and clears the selection. Afterwards
 * the events of the bridge drive the window: a reset or a change of state sets it up again, an
 * executed line plays its effects, and a selection fills the side panel. Unload lets go of the
 * bridge.
 */
using static Vorn.Model.RewardDefinition;

namespace Tormelin;

/// <summary>
/// The griffin's basket: the order's lines, its rewards, "timer_seconds" until it begins or ends, and "res_level" and
/// "requirement.level.min" for a player who is too early. Its animator hears "Demand.ViewState" and "ExecutedOffers".
/// </summary>
public sealed class DialogueTradingPost : DialogueBase
{
    public const string BridgeKey = "bridge";

    /// <summary>
    /// Added to the panel depth found above the effects' parent: a depth of 5 there gives an effect
    /// 15.
    /// </summary>
    private const int RewardEffectDepth = 10;

    /// <summary>One for each line, with an <see cref="AnimatorTaskQueue"/> that hears "Offer.ViewState" and "Offer.Executed".</summary>
    public DialogueOfferItemContainer[] OfferItemContainers = [];

    public DialogueContainerTradingPostOffer SelectedOfferItemContainer = null!;

    public DialogueOfferItemContainer CancelOfferItemContainer = null!, BoostOfferItemContainer = null!;

    /// <summary>Flies out of a served line. The second layer of its animator spreads several of them.</summary>
    public SceneObject OfferRewardEffectBlueprint = null!;

    /// <summary>Is only hidden, and may be absent.</summary>
    public SceneObject? RewardUnhiddedEffectBlueprint;

    public SpriteTradingPostUnhideEffect RewardUnhideEffect = null!;

    public DialogueContainerReward PublicRewardBlueprint = null!;

    public DialogueContainerReward[] HiddenRewardContainers = [];

    /// <summary>
    /// Holds just the lines that got a cell in the last set-up; a line that isn't found here is not
    /// on show, and its animations are skipped.
    /// </summary>
    private readonly Dictionary<DemandOfferItem, DialogueOfferItemContainer> offerContainerByItem = [];
    /// <summary>
    /// Effects still in flight. Each takes itself out when it ends.
    /// </summary>
    private readonly List<ConditionTimedDestruction> timedDestructors = [];
    private RewardCells? publicRewards;
    private SceneObject? offerRewardEffectParent;
    private TradingPostBridge? bridge;
    private DemandOfferItem? selected;
    private bool isLoaded;

    /// <summary>
    /// Of several hidden rewards the first one counts; no bridge or an empty list gives null.
    /// </summary>
    private RewardStruct? HiddenReward => bridge?.HiddenRewards is [var first, ..] ? first : null;

    public override void SetCustomData(ViewCustomDataSet data)
    {
        // Data without the key leaves the present bridge in place, whereas a key whose value is no
        // TradingPostBridge detaches it.
        if (!data.Contains(BridgeKey))
            return;

        SetBridge(data[BridgeKey] as TradingPostBridge);
        Refresh();
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        publicRewards ??= new(PublicRewardBlueprint);
        offerRewardEffectParent ??= OfferRewardEffectBlueprint.Parent;
        RewardUnhideEffect.Object.SetActive(false);
        ScenicUIHelper.HideBlueprints(OfferRewardEffectBlueprint, RewardUnhiddedEffectBlueprint);
        PendingLoadContent.AddRange(OfferItemContainers);
        PendingLoadContent.AddRange([SelectedOfferItemContainer, CancelOfferItemContainer, BoostOfferItemContainer]);
        LoadContent();
    }

    public override void Unload()
    {
        // Ends the subscriptions, so that the bridge no longer calls into an unloaded window.
        SetBridge(null);
        isLoaded = false;
        base.Unload();
    }

    public override void Refresh()
    {
        foreach (var label in Object.GetAllBelow<WidgetLabel>(inactive: true).Where(label => label.ParentContent == this))
            label.UpdateLabelContent();
        base.Refresh();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        // Has to be set before SetupContent, which does nothing while it is false.
        isLoaded = true;
        SetupContent();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    protected override void OnEnable()
    {
        SetupContent();
        foreach (var effect in timedDestructors)
            effect.Object.Destroy();
        timedDestructors.Clear();
        base.OnEnable();
    }

    private void SetBridge(TradingPostBridge? next)
    {
        // The handlers leave the old bridge before they join the next, so setting the same bridge
        // twice doesn't make them run twice. Null just detaches.
        bridge?.OnViewStateChangedEvent -= HandleViewStateChangedEvent;
        bridge?.OnOfferExecutedEvent -= HandleOfferExecutedEvent;
        bridge?.OnResetEvent -= SetupContent;
        bridge?.OnSelectedOfferChangedEvent -= SetSelectedItem;
        bridge = next;
        bridge?.OnViewStateChangedEvent += HandleViewStateChangedEvent;
        bridge?.OnOfferExecutedEvent += HandleOfferExecutedEvent;
        bridge?.OnResetEvent += SetupContent;
        bridge?.OnSelectedOfferChangedEvent += SetSelectedItem;
    }

    private void HandleViewStateChangedEvent(DemandItem demand, DemandViewState previous)
    {
        SetupContent();
        // The animation starts from this event alone. A window opened on a demand that is already
        // complete gets ResetFinished from SetupContent instead.
        if (isLoaded && demand.ViewState == DemandViewState.Complete && HiddenReward != null)
            RewardUnhideEffect.StartPlay(HiddenReward);
    }

    private void HandleOfferExecutedEvent(DemandOfferItem line, IReadOnlyList<TradingPostBridge.Reward> rewards)
    {
        if (!Running || !offerContainerByItem.TryGetValue(line, out var cell))
            return;

        // The selection comes first because it plays "Select" on the same cell, and PlayOnCell
        // resets the queue each time; in the other order "Execute" would be lost.
        SetSelectedItem(line);
        PlayOnCell(line, "Execute");
        PlayStart(bridge!.DemandItem);
        SpawnOfferRewards(cell, rewards);
    }

    /// <remarks>A hidden window waits: it is set up when it is shown.</remarks>
    private void SetupContent()
    {
        if (!isLoaded || !Object.Active || bridge is not { DemandItem: var demand })
            return;

        AddLevelPlaceholders(demand.Definition);
        RewardUnhideEffect.StopPlay();
        RewardUnhideEffect.Object.SetActive(demand.ViewState == DemandViewState.Complete && HiddenReward != null);
        // In other states the lines and the timer keep what they had.
        if (demand.ViewState is DemandViewState.Waiting or DemandViewState.Running or DemandViewState.Complete)
        {
            bool waits = demand.ViewState == DemandViewState.Waiting;
            // A waiting demand shows no lines, and its timer runs to the start instead of the
            // finish.
            UpdateOfferContainers(waits ? [] : demand.DemandOffers);
            // The tick is read whenever the placeholder is evaluated, so the time can run down
            // without another set-up.
            I18nPlaceholders["timer_seconds"] = demand.ToI18nPlaceholder(
                _ => GameTime.GetWholeSeconds((waits ? demand.DemandTimeStart : demand.DemandTimeFinish) - Facade.ItemManager.CurrentTick));
        }

        if (demand.ViewState == DemandViewState.Complete)
            RewardUnhideEffect.ResetFinished(HiddenReward);
        Bind(CancelOfferItemContainer, bridge.CancelOffer);
        Bind(BoostOfferItemContainer, bridge.BoostOffer);
        PlayStart(demand);
        SetupRewards(bridge);
        // Comes last because it also calls Refresh, which brings the new placeholders into the
        // labels.
        SetSelectedItem(null);

        static void Bind(DialogueOfferItemContainer cell, OfferItem? offer)
        {
            cell.Object.SetActive(offer != null);
            if (offer != null)
                cell.SetOfferItem(offer);
        }
    }

    private void AddLevelPlaceholders(DemandDefinition definition)
    {
        I18nPlaceholders["res_level"] = Facade.DefinitionManager.Roots[KnownIds.PlayerLevel]?.LocalizationTag.ToI18nPlaceholder();
        // The first requirement that observes the player level gives the minimum; without one the
        // placeholder is null.
        I18nPlaceholders["requirement.level.min"] = definition.Requirements
            .FirstOrDefault(needed => needed.ObserveDefinitions.Any(observed => observed.Id == KnownIds.PlayerLevel))?.ObserveMinimumAmount;
    }

    private void UpdateOfferContainers(IEnumerable<DemandOfferItem> lines)
    {
        offerContainerByItem.Clear();
        // Lines without an offer are dropped before the pairing and so leave no gap. Zip ends with
        // the shorter side: of four lines and three cells the fourth line gets none, and of two
        // lines and three cells the third cell is hidden below.
        foreach (var (line, cell) in lines.Where(line => line.DemandOfferOfferItem != null).Zip(OfferItemContainers))
        {
            cell.SetOfferItem(line.DemandOfferOfferItem!);
            // Must precede PlayOnCell, which finds the cell through this entry.
            offerContainerByItem[line] = cell;
            PlayOnCell(line, "Start");
        }

        foreach (var cell in OfferItemContainers)
            cell.Object.SetActive(offerContainerByItem.ContainsValue(cell));
    }

    private void SetupRewards(TradingPostBridge from)
    {
        publicRewards!.Show(Facade, [.. from.PublicRewards.Select((reward, i) => ($"{i}", Filler(reward)))]);
        // Each of these cells gets the same reward, or null if there is none.
        foreach (var cell in HiddenRewardContainers)
        {
            cell.SetReward(HiddenReward);
            cell.Load(Facade);
        }

        static Action<DialogueContainerReward> Filler(RewardStruct reward) => cell => cell.SetReward(reward);
    }

    private void SetSelectedItem(DemandOfferItem? line)
    {
        // The former cell returns to "Start" before the new one plays, so choosing the same line
        // again still ends in "Select".
        if (selected != null)
            PlayOnCell(selected, "Start");
        selected = line;
        var panel = SelectedOfferItemContainer;
        if (line?.DemandOfferOfferItem is { } offer)
        {
            panel.SetDemandOfferItem(line);
            // DemandOfferExecuted can be null, which hides the panel just as true does.
            panel.Object.SetActive(offer.State < OfferState.Booked && line.DemandOfferExecuted == false);
            var animator = panel.GetProcessor<Animator>();
            animator.Set("Offer.ViewState", (int)offer.State);
            if (animator.Running)
                animator.Play("Select");
            PlayOnCell(line, "Select");
        }
        else
        {
            panel.Object.SetActive(false);
        }

        Refresh();
    }

    private void PlayOnCell(DemandOfferItem line, string state)
    {
        if (!offerContainerByItem.TryGetValue(line, out var cell))
            return;

        var tasks = cell.GetProcessor<AnimatorTaskQueue>();
        tasks.Reset();
        // The offer can't be missing here, as UpdateOfferContainers maps only lines that have one.
        tasks.SetInteger("Offer.ViewState", (int)line.DemandOfferOfferItem!.State);
        tasks.SetBool("Offer.Executed", line.DemandOfferExecuted == true);
        tasks.Play(state);
    }

    private void PlayStart(DemandItem demand)
    {
        var animator = GetProcessor<Animator>();
        animator.Set("Demand.ViewState", (int)demand.ViewState);
        // Counts the lines whose flag is true; null counts as not executed.
        animator.Set("ExecutedOffers", demand.DemandOffers.Count(line => line.DemandOfferExecuted == true));
        animator.Play("Start");
    }

    private void SpawnOfferRewards(DialogueOfferItemContainer cell, IReadOnlyList<TradingPostBridge.Reward> rewards)
    {
        foreach (var (i, (definition, amount)) in rewards.Index())
        {
            var effect = ScenicUIHelper.CreateChild(offerRewardEffectParent!, OfferRewardEffectBlueprint);
            effect.Transform.Position = cell.Transform.Position;
            effect.GetBelow<UiLabel>(inactive: true)!.Text = $"+{amount}";
            effect.GetBelow<WidgetSprite>(inactive: true)!.SetContent(definition.Asset);
            // Spreads the effects evenly from 0 to 1: three rewards get 0, 0.5 and 1. A single one
            // gets 0, since Max keeps the divisor at 1 or more.
            effect.Get<Animator>()!.SetWeight(1, i / Math.Max(1f, rewards.Count - 1));
            effect.Get<UiPanel>()!.Depth = offerRewardEffectParent!.GetAbove<UiPanel>()!.Depth + RewardEffectDepth;
            var destruction = effect.Get<ConditionTimedDestruction>()!;
            // Listed before it starts, so that the callback finds it when the effect ends.
            timedDestructors.Add(destruction);
            destruction.StartManually(destruct: true, ended => timedDestructors.Remove(ended));
        }
    }
}

using Common.Tree;

namespace Tormelin;

/// <remarks>What the player does in the window.</remarks>
public sealed partial class TradingPostMediator
{
    private void OpenWindow(TradingPostBridge bridge)
    {
        if (viewComponent == null)
        {
            viewComponent = new(Facade, "popup_trading_post_overview", new(Callback: HandleCustomEvent));
            viewComponent.SendCustomDataSet(new() { { DialogueTradingPost.BridgeKey, bridge } });
            viewComponent.Load();
        }

        viewComponent.SetActive(true);
        UpdateViewComponent();
    }

    private void UpdateViewComponent()
    {
        foreach (var line in Bridge!.DemandItem.DemandOffers)
        {
            if (line is { DemandOfferExecuted: false, DemandOfferOfferItem: { } offer })
            {
                Controller.ExecuteCommand(
                    new OfferUpdateSingleNotification { OfferItem = offer, Count = line.DemandOfferCount, Share = line.DemandOfferShare });
            }
        }

        Bridge.Reset();
    }

    private void HandleCustomEvent(object? sender, ViewEventArguments arguments)
    {
        if (arguments.Event is ViewEventAction.Close or ViewEventAction.Back)
        {
            viewComponent!.SetActive(false);
            return;
        }

        var demand = Bridge!.DemandItem;
        // The window is a frame behind the clock: nothing is paid for what the rules would no longer do.
        long now = Facade.ItemManager.CurrentTick;
        switch (arguments.StringParameter, arguments.ObjectParameter)
        {
            case ("SelectOffer", var offer):
                Bridge.SetSelectedOffer(GetDemandOfferItem(offer as OfferItem));
                break;
            case ("BuyOffer", OfferItem offer) when GetDemandOfferItem(offer) is { } line:
                FireEvent(new ExecuteEvent { Item = line });
                break;
            case ("Execute", _):
                FireEvent(new ApplyEvent());
                break;
            case ("Delete", OfferItem offer) when demand.DemandTimeStart <= now && now < demand.DemandTimeFinish:
                PayAndFire(offer, new CancelEvent());
                break;
            case ("Boost", OfferItem { Definition.OfferedDefinition: BoosterDefinition booster } offer) when now < demand.DemandTimeStart:
                // A clock that was set back makes the wait longer than one absence, and the price is for all of it.
                float absences = MathF.Ceiling((float)(demand.DemandTimeStart - now) / Math.Max(1, demand.DemandAbsenceDuration));
                PayAndFire(offer, new BoostEvent { BoostFactor = booster.BoostFactor * absences });
                break;
            case ("CurrencyInfo", RootDefinition definition):
                View.SendNotification(new ScenicOpenPromptNotification(
                    new ScenicPromptCurrencyInfoViewComponent(Facade, Controller, "popup_prompt_info_resource", "", definition), this));
                break;
        }
    }

    private void FireEvent(IBehaviourTreeEvent treeEvent)
    {
        Run(treeEvent);
        // The order's new state comes with the next turn of its rules, which takes seconds in a large castle on a slow computer.
        Run(new InitializeEvent());

        void Run(IBehaviourTreeEvent sent) => Controller.ExecuteCommand(
            new BehaviourFireEventRegisteredNotification { BehaviourActor = Bridge!.DemandItem, BehaviourTreeEvent = sent });
    }

    private void PayAndFire(OfferItem offer, IBehaviourTreeEvent treeEvent)
    {
        if (ExecuteOffer(offer))
            FireEvent(treeEvent);
        else
            ShowDeficiency(offer);
    }

    private bool ExecuteOffer(OfferItem offer)
    {
        bool isPaid = false;
        Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = offer });
        if (offer.State == OfferState.OK)
        {
            Controller.ExecuteCommand(
                new OfferExecuteNotification { OfferItem = offer, Owner = Bridge!.DemandItem, Callback = (paid, _) => isPaid = paid });
        }

        return isPaid;
    }

    private void ShowDeficiency(OfferItem offer) => View.SendNotification(new ScenicOpenPromptNotification(
        new ScenicPromptChargeDeficienciesViewComponent(Facade, "popup_prompt_deficiency", "Icons/deficiency_default", offer),
        this, arguments: [offer]));
}

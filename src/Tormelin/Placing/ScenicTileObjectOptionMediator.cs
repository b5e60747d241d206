namespace Tormelin;

/// <summary>Asks before something is taken down.</summary>
public sealed class ScenicTileObjectOptionMediator : ScenicMediator<ScenicTileObjectOptionMediator>
{
    public override void OnRegister() => View.RegisterObserver(this, [ScenicTileObjectOptionOpenNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ScenicTileObjectOptionOpenNotification { Action: ViewEventAction.Destruct } option)
            OnDestruct(option.Item);
        else if (notification is ScenicTileObjectOptionOpenNotification { Action: ViewEventAction.Inventory })
            Open(new ScenicPromptSimpleViewComponent(Facade, "popup_prompt_inventory_insert", "Icons/inventory_insert"));
    }

    private void OnDestruct(TileObjectItem item)
    {
        if (item.Definition.GetOwningOffersByFamily(Family.OfferDestruct) is not [var definition, ..])
            return;
        Controller.ExecuteCommand(new OfferCreateSingleNotification
        {
            Definition = definition,
            Callback = offer => Open(
                offer.State == OfferState.OK
                    ? CreateQuestion(item, offer)
                    : new ScenicPromptChargeDeficienciesViewComponent(Facade, "popup_prompt_deficiency", "Icons/deficiency_default", offer),
                definition),
        });
    }

    private ScenicPromptDestructingViewComponent CreateQuestion(TileObjectItem item, OfferItem offer)
    {
        var prompt = new ScenicPromptDestructingViewComponent(Facade, "popup_prompt_destructing", "Icons/destruct", item, offer, Answer);
        prompt.AppendI18nPlaceholders(new() { ["name"] = Facade.I18nManager.GetText(item.Definition.LocalizationTag) });
        return prompt;

        void Answer(object? sender, ViewEventArguments args)
        {
            if (args.Event != ViewEventAction.Apply)
                return;
            View.SendNotification(
                new ScenicTileObjectFireEventNotification { Item = item, BehaviourTreeEvent = new ViewDestructEvent(offer) });
        }
    }

    private void Open(ScenicPromptViewComponentBase prompt, params object[] arguments) =>
        View.SendNotification(new ScenicOpenPromptNotification(prompt, this, arguments));
}

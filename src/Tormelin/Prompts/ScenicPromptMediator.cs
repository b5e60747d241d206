namespace Tormelin;

/// <summary>
/// Opens the prompts of the whole game. What the player answers goes to the caller, as a
/// <see cref="ScenicDefaultCustomEventNotification"/>; some buttons lead to a building. Every answer closes the prompt.
/// </summary>
public sealed class ScenicPromptMediator : ScenicPromptMediatorBase<ScenicPromptMediator>
{
    protected override void HandleCustomEvent(ScenicPromptViewComponentBase sender, ViewEventArguments args, CurrentData data)
    {
        if (args.Event == ViewEventAction.TakeMeThere)
        {
            Focus(args.StringParameter switch
            {
                "goblins" => "tribe_shaman_tent01",
                "marketlicense" => "merchant_house01",
                _ => "castle01",
            });
        }
        else
        {
            View.SendNotification(new ScenicDefaultCustomEventNotification
            {
                Event = args.Event,
                Parameter = args.StringParameter,
                ObjectParameters = data.Arguments,
                Owner = data.Owner,
            });
        }

        UnloadViewComponent(sender);
    }

    private void Focus(string building)
    {
        if (Facade.ItemManager.IdleBuildings.GetSnapshot().FirstOrDefault(item => item.Definition.Asset == building) is { } found)
            Controller.ExecuteCommand(new PlayfieldChangeFocusListNotification { Items = [found] });
    }
}

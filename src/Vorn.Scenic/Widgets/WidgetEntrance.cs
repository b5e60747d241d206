namespace Vorn.Scenic;

/// <summary>An entrance that may be heard with each child.</summary>
public sealed class WidgetEntrance : UiEntrance
{
    public string AudioGroupID = "";

    protected override void OnTurn()
    {
        if (AudioGroupID.Length > 0 && Object.GetAbove<DialogueBase>() is { HasFacade: true } dialogue)
            dialogue.Facade.AudioManager.Play(AudioGroupID);
    }
}

namespace Tormelin;

/// <summary>Drives the window that asks how the player likes the game.</summary>
public sealed class RatingPollViewComponent(ScenicViewProxy facade, string asset) : ScenicPromptViewComponentBase(facade, asset)
{
    public DialogueRatingPoll Dialogue => Window.GetProcessor<DialogueRatingPoll>();

    public string FeedbackText => WindowElement is null ? "" : Dialogue.FeedbackValue;

    public string EMailAddress => WindowElement is null ? "" : Dialogue.EMailAddress;
}

namespace Tormelin;

/// <summary>A choice among answers, then a field to write in.</summary>
public sealed class DialoguePoll : DialoguePanelsBase
{
    public SceneObject? WindowPoll, WindowFeedback;

    protected override SceneObject?[] Panels => [WindowPoll, WindowFeedback];

    public void DisplayFeedback()
    {
        Show(WindowFeedback);
        UiInput.Focused = WindowFeedback?.GetBelow<UiInput>();
    }
}

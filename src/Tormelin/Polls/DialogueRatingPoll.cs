namespace Tormelin;

/// <summary>Three answers, and a page for each of the two lesser ones.</summary>
public sealed class DialogueRatingPoll : DialoguePanelsBase
{
    public SceneObject? WindowPoll, WindowFeedbackNeutral, WindowFeedbackNegative;

    /// <summary>Holds the two fields, which both feedback pages share.</summary>
    public SceneObject? Form;

    public UiInput? FeedbackInput, EMailInput;

    public string FeedbackValue => FeedbackInput!.Text;

    public string EMailAddress => EMailInput!.Text;

    protected override SceneObject?[] Panels => [WindowPoll, WindowFeedbackNeutral, WindowFeedbackNegative];

    public void DisplayPoll() => Show(WindowPoll);

    public void DisplayFeedbackNeutral() => Show(WindowFeedbackNeutral);

    public void DisplayFeedbackNegative() => Show(WindowFeedbackNegative);

    public override void Unload()
    {
        FeedbackInput!.Text = EMailInput!.Text = "";
        base.Unload();
    }

    protected override void Show(SceneObject? shown)
    {
        base.Show(shown);
        Form?.SetActive(shown != WindowPoll);
        if (shown != WindowPoll)
            UiInput.Focused = FeedbackInput;
    }
}

namespace Tormelin;

/// <summary>Keeps a <see cref="PollData"/> in step with what the player chooses and types.</summary>
public sealed class BridgePollData : SceneScript
{
    public WidgetToggleGroup? PollToggle;
    public UiInput? FeedbackLabel;

    private PollData? data;

    public void SetData(PollData pollData)
    {
        data = pollData;
        // The text that was typed: what the label shows may be a hint.
        data.UpdateFeedbackValue(FeedbackLabel!.Text);
        data.UpdatePollValue(PollToggle!.Value);
    }

    protected override void OnCreate()
    {
        PollToggle!.StateChangeEvent += (_, value) => data?.UpdatePollValue(value);
        FeedbackLabel!.Changed.Add(() => data?.UpdateFeedbackValue(FeedbackLabel.Text));
    }
}

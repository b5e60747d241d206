namespace Tormelin;

/// <summary>The answer to a poll, while it is being given.</summary>
public sealed class PollData(string name)
{
    public string Name => name;

    /// <summary>The index of the chosen answer; -1 if the player has chosen none.</summary>
    public int PollValue { get; private set; }

    public string? FeedbackValue { get; private set; }

    public void UpdatePollValue(int value) => PollValue = value;

    public void UpdateFeedbackValue(string value) => FeedbackValue = value;
}

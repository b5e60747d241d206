namespace Tormelin;

/// <summary>Asks once what the player likes, and what he would change.</summary>
public sealed class PollMediator() : PollMediatorBase<PollMediator, PollViewComponent>(triggerLimitXp: 1025)
{
    private const string Key = "poll_feedback01", Name = "PollFeedback01";

    private readonly PollData pollData = new(Name);

    public override void OnRegister()
    {
        if (Preferences.Get(Key, 0) == 0)
            AwaitExperience();
    }

    protected override void OnExperienceReached()
    {
        Preferences.Set(Key, 1);
        Preferences.Save();
        Open(new(Facade, pollData, "popup_poll01"));
    }

    protected override void HandleEvent(PollViewComponent window, ViewEventArguments arguments)
    {
        if (arguments.Event == ViewEventAction.Continue)
        {
            window.Dialogue.DisplayFeedback();
        }
        else if (arguments.Event == ViewEventAction.Apply)
        {
            SendAnswer(pollData.Name, pollData.PollValue, pollData.FeedbackValue);
            Close();
        }
    }
}

using System.Globalization;

namespace Tormelin;

/// <summary>One of the well's days, with the gift that it adds to a spin.</summary>
public sealed class FortuneWheelProgressItem : SceneScript
{
    public SceneObject? ProgressReachedView;
    public UiLabel? DayLabel;
    public FortuneWheelResourceReward? Reward;

    public void SetUp(bool progressReached, string dayString, RewardDefinition? reward)
    {
        ProgressReachedView?.SetActive(progressReached);
        DayLabel?.Text = dayString;
        Reward?.Object.SetActive(reward != null);
        if (reward != null)
            Reward?.SetUp(reward.GainAmount.ToString(CultureInfo.InvariantCulture), reward.GainDefinition?.Asset ?? "");
    }
}

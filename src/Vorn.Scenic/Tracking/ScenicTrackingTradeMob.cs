namespace Vorn.Scenic;

/// <summary>Reports the start of the game and actions, if there is a kit that works.</summary>
public sealed class ScenicTrackingTradeMob
{
    private readonly ITradeMobKit? tracker;

    public ScenicTrackingTradeMob(ITradeMobKit? kit)
    {
        tracker = kit?.Initialise() == true ? kit : null;
        tracker?.TrackAppload();
    }

    public void TrackActionOnce(string action, int value, string subId) => tracker?.TrackActionOnce(action, value, subId);

    public void TrackActionAlways(string action, int value, string subId) => tracker?.TrackActionAlways(action, value, subId);
}

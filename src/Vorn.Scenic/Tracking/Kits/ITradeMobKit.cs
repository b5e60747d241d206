namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicTrackingTradeMob"/> needs of its service.</summary>
public interface ITradeMobKit
{
    /// <returns>False if the kit can't work.</returns>
    bool Initialise();

    void TrackAppload();

    void TrackActionOnce(string action, int value, string subId);

    void TrackActionAlways(string action, int value, string subId);
}

namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicTrackingAdjustIo"/> needs of its service.</summary>
public interface IAdjustKit
{
    void OnResume(string appToken);

    void OnPause();

    void TrackEvent(string token);
}

namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicAdvertisementGan"/> needs of its service. Events arrive on the main thread.</summary>
public interface IGanKit
{
    event Action? WillShow;

    event Action? PrefetchingDidComplete;

    event Action? NotAvailable;

    event Action? IsReadyToPlay;

    /// <summary>"firstQuartile", "midpoint", "thirdQuartile" or "complete".</summary>
    event Action<string>? EventTracked;

    event Action? FailedToLoad;

    event Action? DidHide;

    event Action? Clicked;

    event Action? SetupFailed;

    event Action? SetupFinished;

    void Register(string publisherId);

    void Prefetch();

    void Play();

    void ClearCache();
}

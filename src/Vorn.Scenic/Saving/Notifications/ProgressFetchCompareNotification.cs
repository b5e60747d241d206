namespace Vorn.Scenic;

/// <summary>Compares the save being played with those of a store.</summary>
public sealed class ProgressFetchCompareNotification : CustomControllerNotification<ProgressFetchCompareNotification>
{
    /// <summary>Told whether the store holds a save that is further on, and which it is.</summary>
    public required Action<bool, ProgressMeta?> Callback;

    public ProgressSource Source;

    /// <summary>Called in place of the callback when the store fails or does not answer.</summary>
    public Action? Failed;
}

namespace Vorn.Scenic;

/// <summary>Looks for the saves in all stores.</summary>
public sealed class ProgressFetchNotification : CustomControllerNotification<ProgressFetchNotification>
{
    /// <summary>Told whether the saves are known now.</summary>
    public required Action<bool> Callback;
}

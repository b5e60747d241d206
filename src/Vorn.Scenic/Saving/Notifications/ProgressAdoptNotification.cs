namespace Vorn.Scenic;

/// <summary>Loads the best save into the world.</summary>
public sealed class ProgressAdoptNotification : CustomControllerNotification<ProgressAdoptNotification>
{
    /// <summary>Told whether there is a world now, and if not, why.</summary>
    public required Action<bool, Exception?> Callback;
}

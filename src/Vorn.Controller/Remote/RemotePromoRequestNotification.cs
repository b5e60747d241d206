namespace Vorn.Controller;

/// <summary>Fetches and books what the back end gives away at present.</summary>
public sealed class RemotePromoRequestNotification : CustomControllerNotification<RemotePromoRequestNotification>
{
    /// <summary>Again and again; only the first interval given counts.</summary>
    public float? IntervalInSeconds;
}

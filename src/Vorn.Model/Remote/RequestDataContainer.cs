/*
 * RemoteClient fills it, turns it into JSON and puts that text, with its CRC32, into a
 * RequestAsset.
 */
namespace Vorn.Model;

/// <summary>The inside of an envelope.</summary>
public sealed class RequestDataContainer
{
    /// <summary>
    /// Goes up by one with each envelope a client builds, from 1, and wraps to negative past
    /// int.MaxValue.
    /// </summary>
    [Property("i")] public int Index;
    [Property("t")] public int TimeStamp;
    [Property("aid")] public string? AccountId;
    [Property("uid")] public string? UniqueDeviceId;
    [Property("sid")] public string? SessionId;
    [Property("data")] public IRequestData[]? Data;

    /// <summary>
    /// A shallow copy: both containers share one Data array.
    /// </summary>
    public RequestDataContainer Clone() => (RequestDataContainer)MemberwiseClone();
}

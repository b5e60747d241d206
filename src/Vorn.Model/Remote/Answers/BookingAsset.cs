using Common.Utility;

namespace Vorn.Model;

/// <summary>A gift of the back end.</summary>
public sealed class BookingAsset
{
    /// <summary>A world books each id once; 0 is booked every time.</summary>
    [Property("tid")] public long TransactionId;

    [Property("tc")] public string? TransactionContent;

    /// <summary>Each is booked once in a run of the game.</summary>
    [Property("nc")] public string? Nonce;

    [Property("ex")] public int ExpireUnixTimeStamp;

    /// <summary>In ticks of the game's clock; 0 for never.</summary>
    public long Expire => ExpireUnixTimeStamp < 1 ? 0 : DateTimeHelper.GetDateTimeFromUnixTimeStamp(ExpireUnixTimeStamp).Ticks;
}

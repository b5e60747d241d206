/*
 * The answer to the start of a session, which RemoteSessionRequestedNotification takes to the
 * views. Standing is Good until something sets it, as that is the enum's 0.
 */
namespace Vorn.Model;

public sealed class SessionAsset
{
    [Property("s")] public UserStanding Standing;
    [Property("b")] public int Bucket;
    [Property("cvc")] public int CurrentVersionCode;
    [Property("suri")] public string? StoreUri;
    [Property("furi")] public string? FAQUri;
    [Property("cid")] public string? ContactId;
    [Property("cc")] public string? GeoCountryCode;
}

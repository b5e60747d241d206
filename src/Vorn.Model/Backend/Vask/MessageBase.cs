/*
 * Gives a signed message its path, its action and the time of its creation. The two placeholders
 * of the template take the values of BackendVask.Sign: the JSON, then its hash.
 */
using Common.Utility;

namespace Vorn.Model.Backend.Vask;

public abstract class MessageBase(string relativeUri, string action)
{
    public string RelativeUri => relativeUri;

    [Property("action")] public string Action { get; set; } = action;

    /// <summary>Milliseconds since 1970.</summary>
    [Property("ts")] public long Timestamp { get; set; } = DateTimeHelper.GetUnixTimeStampMilliseconds();

    public virtual string GetUriTemplate() => RelativeUri + "?container={container}&h={hash}";
}

using Common.Mvc;

namespace Vorn.Model;

/// <summary>The answer to the start of a session.</summary>
public sealed class RemoteSessionRequestedNotification : CustomViewNotification<RemoteSessionRequestedNotification>
{
    public SessionAsset? Session;

    public RemoteResult Result;
}

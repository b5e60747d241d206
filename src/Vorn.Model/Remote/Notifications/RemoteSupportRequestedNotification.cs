using Common.Mvc;

namespace Vorn.Model;

/// <summary>Whether a support code has brought something.</summary>
public sealed class RemoteSupportRequestedNotification : CustomViewNotification<RemoteSupportRequestedNotification>
{
    public required string Code;

    public RemoteResult Result;
}

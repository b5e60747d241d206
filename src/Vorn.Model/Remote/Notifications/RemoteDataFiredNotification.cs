using Common.Mvc;

namespace Vorn.Model;

/// <summary>A batch of queued records was sent, or could not be.</summary>
public sealed class RemoteDataFiredNotification : CustomViewNotification<RemoteDataFiredNotification>
{
    public string RawBody = "";

    public RemoteResult Result;
}

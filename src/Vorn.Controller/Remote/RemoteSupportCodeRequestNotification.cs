namespace Vorn.Controller;

/// <summary>Redeems a code for gifts.</summary>
public sealed class RemoteSupportCodeRequestNotification : CustomControllerNotification<RemoteSupportCodeRequestNotification>
{
    public required string Code;
}

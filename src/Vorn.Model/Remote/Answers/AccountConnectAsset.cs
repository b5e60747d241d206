/*
 * The back end's answer about a login, which RemoteAccountConnectedNotification takes to the
 * views; each text may be absent.
 */
namespace Vorn.Model;

public sealed class AccountConnectAsset
{
    [Property("res")] public bool Result;
    [Property("nw")] public string? Network;
    [Property("aid")] public string? AccountId;
    [Property("cid")] public string? ContactId;
    [Property("act")] public string? Action;
}

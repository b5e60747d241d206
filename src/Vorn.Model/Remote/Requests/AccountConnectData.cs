/*
 * Asks the back end to connect a login, given by its network and token.
 */
namespace Vorn.Model;

public sealed class AccountConnectData : IRequestData
{
    [Property("nw")] public string? Network;
    [Property("tok")] public string? Token;
    [Property("act")] public string? Action;

    public string Uri => "/account/connect";
}

namespace Common.Network.Http;

/// <summary>The request headers that only the game and its back end know.</summary>
public static class HttpCustomHeaders
{
    public const string HttpHeaderApiVersion = "X-Application-Apiversion";
    public const string HttpHeaderPackage = "X-Application-Package";
    public const string HttpHeaderPublicKey = "X-Application-Publickey";
}

using Common.Network.Http;

namespace Tormelin.Service;

/// <param name="Address">Where it comes from; wrong codes are counted for each address.</param>
public sealed record ServiceRequest(string Method, string Path, HttpHeaders Headers, byte[] Body, string Address)
{
    /// <summary>The most bytes of a body; a grown castle has a fiftieth of it.</summary>
    public const int MaxBodyLength = 16 << 20;
}

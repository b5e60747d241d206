using Common.Network.Http.Client;
using Common.Network.Rest;

namespace Vorn.Model;

/// <summary>Where the back end is and how requests get there: over a socket, or to the service inside the game.</summary>
public sealed record BackEnd(Uri BaseUri, RequestFactoryMaker CreateFactory)
{
    /// <summary>For requests without envelope and key.</summary>
    public RestClient CreateClient(int timeout) => new(CreateFactory(timeout), BaseUri);
}

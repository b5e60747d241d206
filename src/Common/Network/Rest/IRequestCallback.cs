using Common.Network.Http.Client;

namespace Common.Network.Rest.Client;

/// <summary>Prepares a request before it runs.</summary>
public interface IRequestCallback
{
    void DoWithRequest(IClientHttpRequest request);
}

namespace Common.Network.Http.Client;

/// <summary>Sees every request of a client when its headers and body are set.</summary>
public interface IClientHttpRequestBeforeInterceptor
{
    void BeforeExecute(IClientHttpRequest request);
}

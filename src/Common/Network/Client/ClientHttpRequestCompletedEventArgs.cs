using System.ComponentModel;

namespace Common.Network.Http.Client;

public sealed class ClientHttpRequestCompletedEventArgs(IClientHttpResponse? response, Exception? error, bool cancelled, object? userState)
    : AsyncCompletedEventArgs(error, cancelled, userState)
{
    public IClientHttpResponse? Response => response;
}

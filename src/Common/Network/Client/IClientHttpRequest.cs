namespace Common.Network.Http.Client;

/// <summary>One exchange; it runs once.</summary>
public interface IClientHttpRequest : IHttpOutputMessage
{
    HttpMethod Method { get; }

    Uri Uri { get; }

    /// <returns>None if no answer came.</returns>
    IClientHttpResponse? Execute();

    /// <summary>Returns at once; <paramref name="executeCompleted"/> is called later, exactly once.</summary>
    void ExecuteAsync(object? state, Action<ClientHttpRequestCompletedEventArgs>? executeCompleted);

    void CancelAsync();
}

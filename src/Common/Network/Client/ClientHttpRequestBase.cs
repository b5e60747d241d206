using Common.Logging;

namespace Common.Network.Http.Client;

/// <summary>What every way to a server does alike: a request runs once, on this thread or beside it, and can be cancelled.</summary>
public abstract class ClientHttpRequestBase(Uri uri, HttpMethod method) : IClientHttpRequest
{
    /// <summary>The context of all that requests log. Reporting such an entry to a server would cause the next one.</summary>
    public const string LogContext = "Http";

    private Action<Stream>? body;
    private int isExecuted;
    private volatile bool isCancelled;

    public HttpMethod Method { get; set; } = method;

    public Uri Uri { get; set; } = uri;

    public HttpHeaders Headers { get; } = [];

    public Action<Stream> Body { set => body = value; }

    /// <summary>In milliseconds; 0 is no limit.</summary>
    public int SendTimeout { get; set; }

    /// <inheritdoc cref="SendTimeout"/>
    public int ReceiveTimeout { get; set; }

    protected bool IsCancelled => isCancelled;

    public IClientHttpResponse? Execute()
    {
        MarkExecuted();
        return DoExecute(Prepare());
    }

    public void ExecuteAsync(object? state, Action<ClientHttpRequestCompletedEventArgs>? executeCompleted)
    {
        MarkExecuted();
        var context = CaptureContext();
        // A thread of its own: a silent server must not use up the pool, on which saves are written.
        new Thread(() =>
        {
            IClientHttpResponse? response = null;
            Exception? error = null;
            try
            {
                response = DoExecuteAsync(Prepare());
            }
            catch (Exception failure)
            {
                error = failure;
            }

            var result = new ClientHttpRequestCompletedEventArgs(response, error, isCancelled, state);
            context.Post(_ => Complete(executeCompleted, result), null);
        })
        { IsBackground = true, Name = "Http" }.Start();
    }

    public void CancelAsync()
    {
        isCancelled = true;
        try
        {
            Abort();
        }
        catch (Exception)
        {
            // The exchange ended in this moment.
        }
    }

    protected abstract IClientHttpResponse? DoExecute(byte[] body);

    /// <summary>Runs beside the caller; what it throws goes to the completion.</summary>
    protected virtual IClientHttpResponse? DoExecuteAsync(byte[] body) => DoExecute(body);

    /// <summary>Breaks off the exchange in progress; called on any thread.</summary>
    protected virtual void Abort() { }

    /// <summary>Where the completion runs: on a pool thread, unless a transport says otherwise.</summary>
    protected virtual SynchronizationContext CaptureContext() => new();

    private static void Complete(Action<ClientHttpRequestCompletedEventArgs>? completed, ClientHttpRequestCompletedEventArgs result)
    {
        try
        {
            completed?.Invoke(result);
        }
        catch (Exception failure)
        {
            // On a pool thread it would end the process.
            Log.Error(LogContext, failure);
        }
    }

    private void MarkExecuted()
    {
        if (Interlocked.Exchange(ref isExecuted, 1) != 0)
            throw new InvalidOperationException("Client HTTP request already executed or is currently executing.");
    }

    /// <returns>The body.</returns>
    private byte[] Prepare()
    {
        using var bytes = new MemoryStream();
        body?.Invoke(bytes);
        byte[] content = bytes.ToArray();
        Headers.ContentLength = content.Length;
        // A line end would let a value add headers of its own, or a second request.
        if (Headers.Select(name => name + Headers[name]).Append(Method.ToString()).Any(line => line.AsSpan().ContainsAny('\r', '\n')))
            throw new InvalidOperationException("The head of an HTTP request must not hold line ends.");
        return content;
    }
}

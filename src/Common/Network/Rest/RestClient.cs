/*
 * Turns an address, a verb and an optional callback into a request and its outcome into a message.
 * The verbs call DoExecute, which has Prepare create the request, run the callback and then the
 * interceptors, and executes it. DoExecuteAsync prepares in the same way, but the outcome arrives
 * in ResponseReceived, which finds the converters and the caller's action in the state object. The
 * settable properties are read anew for each request, so a change takes effect from the next one
 * on.
 */
using System.Diagnostics.CodeAnalysis;
using Common.Network.Http;
using Common.Network.Http.Client;
using Common.Network.Http.Message;
using Common.Network.Rest.Client;
using Common.Utility;

namespace Common.Network.Rest;

/// <summary>
/// Makes requests from a verb, an address and a body. What fails on the way comes back in the <see cref="RestResponseMessage"/>;
/// only a request that cannot be built throws.
/// </summary>
/// <remarks>An address is a <see cref="UriTemplate"/> with its values in order or by name, or a finished URI.</remarks>
public sealed partial class RestClient(IClientHttpRequestFactory requestFactory)
{
    /// <summary>
    /// Run in the order of registration. Adding one while Prepare goes through the list makes the
    /// enumeration throw, so register before requests run on other threads.
    /// </summary>
    private readonly List<IClientHttpRequestBeforeInterceptor> interceptors = new(1);

    public RestClient(IClientHttpRequestFactory requestFactory, Uri baseAddress) : this(requestFactory) => BaseAddress = baseAddress;

    public RestClient(IClientHttpRequestFactory requestFactory, string baseAddress)
        : this(requestFactory, new Uri(baseAddress, UriKind.Absolute)) { }

    [DisallowNull]
    public Uri? BaseAddress
    {
        get;
        set
        {
            // Null only until first set: it cannot be set back, and a relative address is refused
            // because others are resolved against it.
            Assertion.ArgumentNotNull(value, nameof(BaseAddress));
            field = value.IsAbsoluteUri ? value : throw NotAbsolute(value, nameof(BaseAddress));
        }
    }

    public IClientHttpRequestFactory RequestFactory { get; set; } = requestFactory;

    /// <summary>
    /// Order matters: GetBody takes the first converter that can read the type. Messages hold this
    /// very list, so changing it also affects answers not yet read, while assigning a new list does
    /// not.
    /// </summary>
    public IList<IHttpMessageConverter> MessageConverters { get; set; } =
        [new ByteArrayHttpMessageConverter(), new StringHttpMessageConverter(), new FormHttpMessageConverter()];

    public void RegisterInteceptor(IClientHttpRequestBeforeInterceptor interceptor) => interceptors.Add(interceptor);

    private static ArgumentException NotAbsolute(Uri uri, string name) => new($"'{uri}' is not an absolute URI", name);

    /// <summary>
    /// Static, so all it needs of the client travels in UserState, which must be the
    /// RestAsyncOperationState that DoExecuteAsync passed.
    /// </summary>
    private static void ResponseReceived(ClientHttpRequestCompletedEventArgs result)
    {
        var state = (RestAsyncOperationState)result.UserState!;
        var message = new RestResponseMessage(result.Response, result.Error, state.MessageConverters);
        state.MethodCompleted?.Invoke(new RestAsyncCompletedEventArgs(message, result.Error, result.Cancelled, null));
    }

    /// <summary>
    /// The trimmed slash lets the address bring its own: a base path "/api/" and "/friends/{id}"
    /// with 7 give "/api/friends/7".
    /// </summary>
    private Uri BuildUri(string url, object?[] values) => BaseAddress is null
        ? new Uri(url, UriKind.RelativeOrAbsolute)
        : new UriTemplate(BaseAddress.AbsoluteUri.TrimEnd('/') + url).Expand(values);

    private Uri BuildUri(string url, IDictionary<string, object?> values) => BaseAddress is null
        ? new Uri(url, UriKind.RelativeOrAbsolute)
        : new UriTemplate(BaseAddress.AbsoluteUri + url).Expand(values);

    /// <summary>
    /// Resolves instead of appending: on a base path "/api/", "friends/7" gives "/api/friends/7"
    /// but "/friends/7" replaces the whole path.
    /// </summary>
    private Uri BuildUri(Uri uri) => uri.IsAbsoluteUri ? uri : new Uri(BaseAddress ?? throw NotAbsolute(uri, nameof(uri)), uri);

    private AcceptHeaderRequestCallback Accepting<T>() => new(typeof(T), MessageConverters);

    private HttpEntityRequestCallback Sending(object? body, Type? responseType = null) => new(body, responseType, MessageConverters);

    private IClientHttpRequest Prepare(Uri uri, HttpMethod method, IRequestCallback? callback, HttpHeaders? headers)
    {
        var request = RequestFactory.CreateRequest(BuildUri(uri), method, headers);
        callback?.DoWithRequest(request);
        // Last, so that interceptors see the request as the callback left it.
        foreach (var interceptor in interceptors)
            interceptor.BeforeExecute(request);
        return request;
    }

    private RestResponseMessage DoExecute(Uri uri, HttpMethod method, IRequestCallback? callback, HttpHeaders? headers = null)
    {
        // Outside the try, so that a bad address or a failing callback or interceptor throws,
        // while a failure of Execute becomes the message's error.
        var request = Prepare(uri, method, callback, headers);
        try
        {
            return new RestResponseMessage(request.Execute(), null, MessageConverters);
        }
        catch (Exception failure)
        {
            return new RestResponseMessage(null, failure, MessageConverters);
        }
    }

    private RestRequestCanceler DoExecuteAsync(
        Uri uri, HttpMethod method, IRequestCallback? callback, Action<RestAsyncCompletedEventArgs>? completed)
    {
        // Failures here are thrown to the caller at once and do not reach the completed action.
        var request = Prepare(uri, method, callback, null);
        request.ExecuteAsync(new RestAsyncOperationState(request.Uri, method, completed, MessageConverters), ResponseReceived);
        return new RestRequestCanceler(request.Uri, method, request);
    }
}

/*
 * Offers the HTTP verbs with a completion in place of a return value; each call yields a
 * RestRequestCanceler. A verb that takes a string builds the address with BuildUri and passes it
 * to its Uri overload, which chooses the method and the request callback and calls DoExecuteAsync.
 * The address is built on the caller's thread, so an exception from BuildUri reaches the caller
 * and not the completion. A type argument names only the expected answer; the completion's own
 * signature does not depend on it.
 */
using Common.Network.Http;
using Common.Network.Rest.Client;
using Completed = System.Action<Common.Network.Rest.RestAsyncCompletedEventArgs>;
using Values = System.Collections.Generic.IDictionary<string, object?>;

namespace Common.Network.Rest;

// The verbs that return at once; the completion runs on a thread of the transport.
public sealed partial class RestClient
{
    /// <summary>
    /// A dictionary from string to string also lands here, as one positional value, since only one
    /// with object values fits the overload below.
    /// </summary>
    public RestRequestCanceler GetAsync<T>(string url, Completed? completed, params object?[] values) =>
        GetAsync<T>(BuildUri(url, values), completed);

    public RestRequestCanceler GetAsync<T>(string url, Completed? completed, Values values) =>
        GetAsync<T>(BuildUri(url, values), completed);

    /// <summary>
    /// T reaches the request only through the callback that Accepting makes; no body is passed
    /// along.
    /// </summary>
    public RestRequestCanceler GetAsync<T>(Uri url, Completed? completed) => DoExecuteAsync(url, HttpMethod.GET, Accepting<T>(), completed);

    public RestRequestCanceler HeadAsync(string url, Completed? completed, params object?[] values) =>
        HeadAsync(BuildUri(url, values), completed);

    public RestRequestCanceler HeadAsync(string url, Completed? completed, Values values) => HeadAsync(BuildUri(url, values), completed);

    /// <summary>
    /// Passes no callback, so a caller who needs extra headers has to use ExchangeAsync or
    /// ExecuteAsync.
    /// </summary>
    public RestRequestCanceler HeadAsync(Uri url, Completed? completed) => DoExecuteAsync(url, HttpMethod.HEAD, null, completed);

    public RestRequestCanceler PostAsync(string url, object? body, Completed? completed, params object?[] values) =>
        PostAsync(BuildUri(url, values), body, completed);

    public RestRequestCanceler PostAsync(string url, object? body, Completed? completed, Values values) =>
        PostAsync(BuildUri(url, values), body, completed);

    public RestRequestCanceler PostAsync(Uri url, object? body, Completed? completed) =>
        DoExecuteAsync(url, HttpMethod.POST, Sending(body), completed);

    public RestRequestCanceler PostAsync<T>(string url, object? body, Completed? completed, params object?[] values) =>
        PostAsync<T>(BuildUri(url, values), body, completed);

    public RestRequestCanceler PostAsync<T>(string url, object? body, Completed? completed, Values values) =>
        PostAsync<T>(BuildUri(url, values), body, completed);

    /// <summary>
    /// Differs from the plain form only in the answer type given to Sending. The compiler cannot
    /// infer T, so a call that leaves it out silently picks the plain form.
    /// </summary>
    public RestRequestCanceler PostAsync<T>(Uri url, object? body, Completed? completed) =>
        DoExecuteAsync(url, HttpMethod.POST, Sending(body, typeof(T)), completed);

    public RestRequestCanceler PutAsync(string url, object? body, Completed? completed, params object?[] values) =>
        PutAsync(BuildUri(url, values), body, completed);

    public RestRequestCanceler PutAsync(string url, object? body, Completed? completed, Values values) =>
        PutAsync(BuildUri(url, values), body, completed);

    /// <summary>
    /// To state an answer type for a PUT, use the generic ExchangeAsync.
    /// </summary>
    public RestRequestCanceler PutAsync(Uri url, object? body, Completed? completed) =>
        DoExecuteAsync(url, HttpMethod.PUT, Sending(body), completed);

    public RestRequestCanceler DeleteAsync(string url, Completed? completed, params object?[] values) =>
        DeleteAsync(BuildUri(url, values), completed);

    public RestRequestCanceler DeleteAsync(string url, Completed? completed, Values values) =>
        DeleteAsync(BuildUri(url, values), completed);

    /// <summary>
    /// Takes no body, since no callback is passed; a DELETE with one goes through ExchangeAsync.
    /// </summary>
    public RestRequestCanceler DeleteAsync(Uri url, Completed? completed) => DoExecuteAsync(url, HttpMethod.DELETE, null, completed);

    public RestRequestCanceler OptionsAsync(string url, Completed? completed, params object?[] values) =>
        OptionsAsync(BuildUri(url, values), completed);

    public RestRequestCanceler OptionsAsync(string url, Completed? completed, Values values) =>
        OptionsAsync(BuildUri(url, values), completed);

    /// <summary>
    /// The answer to OPTIONS usually lies in its Allow header, which HttpHeaders.Allow turns into
    /// HttpMethod values.
    /// </summary>
    public RestRequestCanceler OptionsAsync(Uri url, Completed? completed) => DoExecuteAsync(url, HttpMethod.OPTIONS, null, completed);

    public RestRequestCanceler ExchangeAsync(
        string url, HttpMethod method, HttpEntity? entity, Completed? completed, params object?[] values) =>
        ExchangeAsync(BuildUri(url, values), method, entity, completed);

    public RestRequestCanceler ExchangeAsync(string url, HttpMethod method, HttpEntity? entity, Completed? completed, Values values) =>
        ExchangeAsync(BuildUri(url, values), method, entity, completed);

    /// <summary>
    /// The entity brings its own headers along with the body, and both it and its body may be null.
    /// </summary>
    public RestRequestCanceler ExchangeAsync(Uri url, HttpMethod method, HttpEntity? entity, Completed? completed) =>
        DoExecuteAsync(url, method, Sending(entity), completed);

    public RestRequestCanceler ExchangeAsync<T>(
        string url, HttpMethod method, HttpEntity? entity, Completed? completed, params object?[] values) =>
        ExchangeAsync<T>(BuildUri(url, values), method, entity, completed);

    public RestRequestCanceler ExchangeAsync<T>(string url, HttpMethod method, HttpEntity? entity, Completed? completed, Values values) =>
        ExchangeAsync<T>(BuildUri(url, values), method, entity, completed);

    /// <summary>
    /// Adds the answer type to Sending, which makes this the widest form short of a custom
    /// callback: method, headers, body and type are all free.
    /// </summary>
    public RestRequestCanceler ExchangeAsync<T>(Uri url, HttpMethod method, HttpEntity? entity, Completed? completed) =>
        DoExecuteAsync(url, method, Sending(entity, typeof(T)), completed);

    public RestRequestCanceler ExecuteAsync(
        string url, HttpMethod method, IRequestCallback? callback, Completed? completed, params object?[] values) =>
        ExecuteAsync(BuildUri(url, values), method, callback, completed);

    public RestRequestCanceler ExecuteAsync(
        string url, HttpMethod method, IRequestCallback? callback, Completed? completed, Values values) =>
        ExecuteAsync(BuildUri(url, values), method, callback, completed);

    /// <summary>
    /// The caller's callback is passed on unchanged, in place of one from Accepting or Sending, so
    /// headers and body are up to it.
    /// </summary>
    public RestRequestCanceler ExecuteAsync(Uri url, HttpMethod method, IRequestCallback? callback, Completed? completed) =>
        DoExecuteAsync(url, method, callback, completed);
}

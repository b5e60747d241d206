/*
 * Offers the blocking HTTP verbs as thin entry points over DoExecute. A string address goes
 * through BuildUri, with values by position or by name, and on to the overload that takes a Uri;
 * the overloads with headers call DoExecute directly, since the Uri ones take none. The callback
 * that prepares the request is Accepting for a typed GET, Sending for a body or entity, none for
 * HEAD, DELETE and OPTIONS, and the caller's own in Execute. T goes only into that callback: the
 * message is not typed, so the caller names the type again in GetBody, and disposes of the
 * message.
 */
using Common.Network.Http;
using Common.Network.Rest.Client;
using Values = System.Collections.Generic.IDictionary<string, object?>;

namespace Common.Network.Rest;

// The verbs that wait for the answer. T is the type as which it will be read.
public sealed partial class RestClient
{
    /// <summary>
    /// The second argument is the body even when it was meant as a value: Get("/friends/{id}", 7)
    /// sends 7 as the body and leaves {id} without a value, whereas Get&lt;T&gt;("/friends/{id}",
    /// 7) fills it.
    /// </summary>
    public RestResponseMessage Get(string url, object? body, params object?[] values) => Get(BuildUri(url, values), body);

    /// <summary>
    /// Chosen only if the argument's static type converts to IDictionary&lt;string, object?&gt;; a
    /// Dictionary&lt;string, string&gt; lands in the params overload as one positional value.
    /// </summary>
    public RestResponseMessage Get(string url, object? body, Values values) => Get(BuildUri(url, values), body);

    public RestResponseMessage Get(Uri url, object? body) => DoExecute(url, HttpMethod.GET, Sending(body));

    public RestResponseMessage Get<T>(string url, params object?[] values) => Get<T>(BuildUri(url, values));

    public RestResponseMessage Get<T>(string url, Values values) => Get<T>(BuildUri(url, values));

    public RestResponseMessage Get<T>(Uri url) => DoExecute(url, HttpMethod.GET, Accepting<T>());

    /// <summary>
    /// An argument typed as HttpHeaders binds here and is never counted as a value for the
    /// template.
    /// </summary>
    public RestResponseMessage Get<T>(string url, HttpHeaders? headers, params object?[] values) =>
        DoExecute(BuildUri(url, values), HttpMethod.GET, Accepting<T>(), headers);

    public RestResponseMessage Head(string url, params object?[] values) => Head(BuildUri(url, values));

    public RestResponseMessage Head(string url, Values values) => Head(BuildUri(url, values));

    public RestResponseMessage Head(Uri url) => DoExecute(url, HttpMethod.HEAD, null);

    public RestResponseMessage Post(string url, object? body, params object?[] values) => Post(BuildUri(url, values), body);

    public RestResponseMessage Post(string url, object? body, Values values) => Post(BuildUri(url, values), body);

    public RestResponseMessage Post(Uri url, object? body) => DoExecute(url, HttpMethod.POST, Sending(body));

    public RestResponseMessage Post<T>(string url, object? body, params object?[] values) => Post<T>(BuildUri(url, values), body);

    public RestResponseMessage Post<T>(string url, object? body, Values values) => Post<T>(BuildUri(url, values), body);

    public RestResponseMessage Post<T>(Uri url, object? body) => DoExecute(url, HttpMethod.POST, Sending(body, typeof(T)));

    public RestResponseMessage Put(string url, object? body, params object?[] values) => Put(BuildUri(url, values), body);

    public RestResponseMessage Put(string url, object? body, Values values) => Put(BuildUri(url, values), body);

    public RestResponseMessage Put(Uri url, object? body) => DoExecute(url, HttpMethod.PUT, Sending(body));

    public void Delete(string url, params object?[] values) => Delete(BuildUri(url, values));

    public void Delete(string url, Values values) => Delete(BuildUri(url, values));

    /// <summary>
    /// The answer is disposed of unread, so neither an error status nor a failed sending reaches
    /// the caller; Exchange with HttpMethod.DELETE returns the message instead.
    /// </summary>
    public void Delete(Uri url) => DoExecute(url, HttpMethod.DELETE, null).Dispose();

    public RestResponseMessage Options(string url, params object?[] values) => Options(BuildUri(url, values));

    public RestResponseMessage Options(string url, Values values) => Options(BuildUri(url, values));

    public RestResponseMessage Options(Uri url) => DoExecute(url, HttpMethod.OPTIONS, null);

    public RestResponseMessage Exchange(string url, HttpMethod method, HttpEntity? entity, params object?[] values) =>
        Exchange(BuildUri(url, values), method, entity);

    public RestResponseMessage Exchange(string url, HttpMethod method, HttpEntity? entity, Values values) =>
        Exchange(BuildUri(url, values), method, entity);

    /// <summary>
    /// The entity is handed on whole as the body. A null entity still gets a callback, unlike a
    /// null callback in Execute.
    /// </summary>
    public RestResponseMessage Exchange(Uri url, HttpMethod method, HttpEntity? entity) => DoExecute(url, method, Sending(entity));

    public RestResponseMessage Exchange<T>(string url, HttpMethod method, HttpEntity? entity, params object?[] values) =>
        Exchange<T>(BuildUri(url, values), method, entity);

    public RestResponseMessage Exchange<T>(string url, HttpMethod method, HttpEntity? entity, Values values) =>
        Exchange<T>(BuildUri(url, values), method, entity);

    public RestResponseMessage Exchange<T>(Uri url, HttpMethod method, HttpEntity? entity) =>
        DoExecute(url, method, Sending(entity, typeof(T)));

    public RestResponseMessage Execute(string url, HttpMethod method, IRequestCallback? callback, params object?[] values) =>
        Execute(BuildUri(url, values), method, callback);

    public RestResponseMessage Execute(string url, HttpMethod method, IRequestCallback? callback, Values values) =>
        Execute(BuildUri(url, values), method, callback);

    /// <summary>
    /// With a null callback only the factory and the interceptors shape the request. The converters
    /// still go into the message, so GetBody works as for the other verbs.
    /// </summary>
    public RestResponseMessage Execute(Uri url, HttpMethod method, IRequestCallback? callback) => DoExecute(url, method, callback);

    /// <summary>
    /// The headers go to the factory when the request is created, so the callback runs on a request
    /// made with them.
    /// </summary>
    public RestResponseMessage Execute(
        string url, HttpMethod method, IRequestCallback? callback, HttpHeaders? headers, params object?[] values) =>
        DoExecute(BuildUri(url, values), method, callback, headers);
}

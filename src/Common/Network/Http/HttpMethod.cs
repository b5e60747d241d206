/*
 * Wraps a request method's name so that methods compare without regard to letter case; the
 * constants cover common names, and the constructor accepts others. The operators, Equals and the
 * hash rest on the same comparison, so "get" and GET are one key in a dictionary.
 */
using Common.Utility;

namespace Common.Network.Http;

/// <summary>The name of a request method; letter case does not count.</summary>
public sealed class HttpMethod : IEquatable<HttpMethod>
{
    public static readonly HttpMethod OPTIONS = new("OPTIONS");
    public static readonly HttpMethod GET = new("GET");
    public static readonly HttpMethod HEAD = new("HEAD");
    public static readonly HttpMethod POST = new("POST");
    public static readonly HttpMethod PUT = new("PUT");
    public static readonly HttpMethod DELETE = new("DELETE");
    public static readonly HttpMethod TRACE = new("TRACE");
    public static readonly HttpMethod CONNECT = new("CONNECT");
    public static readonly HttpMethod PATCH = new("PATCH");

    private readonly string method;

    public HttpMethod(string method)
    {
        Assertion.ArgumentNotNull(method, nameof(method));
        this.method = method;
    }

    /// <summary>
    /// Binds to object.Equals, which copes with null on either side before it calls the override.
    /// </summary>
    public static bool operator ==(HttpMethod? left, HttpMethod? right) => Equals(left, right);

    public static bool operator !=(HttpMethod? left, HttpMethod? right) => !Equals(left, right);

    public bool Equals(HttpMethod? other) => method.Equals(other?.method, StringComparison.OrdinalIgnoreCase);

    public override bool Equals(object? obj) => Equals(obj as HttpMethod);

    public override int GetHashCode() => method.GetHashCode(StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Keeps the spelling given to the constructor.
    /// </summary>
    public override string ToString() => method;
}

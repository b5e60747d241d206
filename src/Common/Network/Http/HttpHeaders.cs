/*
 * Keeps HTTP headers as text and converts them to typed values when a property is read or set.
 * List headers go through GetMultiValues and AddEach, single ones through GetSingleValue or Get
 * and Set, and dates through GetDate and SetDate. Typed values are not cached, so malformed text
 * shows up only when its property is read. Enumerating yields names, not values; SetAll and
 * ToString build on that and look the values up by name.
 */
using System.Collections;
using System.Collections.Specialized;
using System.Globalization;

namespace Common.Network.Http;

/// <summary>Header names with their values, in the order of adding. Letter case of the names does not count.</summary>
#pragma warning disable CA1707, CA1708, CA1710 // a header has a constant in capitals and a typed accessor; the name is the usual one
public sealed class HttpHeaders() : NameValueCollection(8, StringComparer.OrdinalIgnoreCase), IReadOnlyCollection<string>
{
    public const string ACCEPT = "Accept";
    public const string ACCEPT_CHARSET = "Accept-Charset";
    public const string ACCEPT_ENCODING = "Accept-Encoding";
    public const string ALLOW = "Allow";
    public const string CACHE_CONTROL = "Cache-Control";
    public const string CONTENT_LENGTH = "Content-Length";
    public const string CONTENT_TYPE = "Content-Type";
    public const string DATE = "Date";
    public const string ETAG = "ETag";
    public const string EXPIRES = "Expires";
    public const string IF_MODIFIED_SINCE = "If-Modified-Since";
    public const string IF_NONE_MATCH = "If-None-Match";
    public const string LAST_MODIFIED = "Last-Modified";
    public const string LOCATION = "Location";
    public const string PRAGMA = "Pragma";
#pragma warning restore CA1707, CA1708, CA1710

    /// <remarks>Setting a list adds to the values that are there.</remarks>
    public MediaType[] Accept
    {
        // Empty pieces, for which Parse gives null, drop out: "text/html,,text/xml" gives two
        // types.
        get => [.. GetMultiValues(ACCEPT).Select(MediaType.Parse).OfType<MediaType>()];
        set => AddEach(ACCEPT, value.Select(type => type.ToString()));
    }

    /// <inheritdoc cref="Accept"/>
    public HttpMethod[] Allow
    {
        get => [.. GetMultiValues(ALLOW).Select(name => new HttpMethod(name.Trim()))];
        set => AddEach(ALLOW, value.Select(method => method.ToString()));
    }

    /// <inheritdoc cref="Accept"/>
    public string[] AcceptEncoding
    {
        get => [.. GetMultiValues(ACCEPT_ENCODING).Select(coding => coding.Trim())];
        set => AddEach(ACCEPT_ENCODING, value);
    }

    /// <inheritdoc cref="Accept"/>
    public string[] IfNoneMatch
    {
        get => [.. GetMultiValues(IF_NONE_MATCH).Select(tag => Unquote(tag.Trim())!)];
        set => AddEach(IF_NONE_MATCH, value.Select(Quote));
    }

    public string? CacheControl { get => Get(CACHE_CONTROL); set => Set(CACHE_CONTROL, value); }

    public string? Expires { get => Get(EXPIRES); set => Set(EXPIRES, value); }

    public string? Pragma { get => Get(PRAGMA); set => Set(PRAGMA, value); }

    /// <summary>-1 without the header.</summary>
    public long ContentLength
    {
        // HttpEntityRequestCallback relies on -1 to tell a missing header from a length of 0.
        get => GetSingleValue(CONTENT_LENGTH) is { } text ? long.Parse(text, CultureInfo.InvariantCulture) : -1;
        set => Set(CONTENT_LENGTH, value.ToString(CultureInfo.InvariantCulture));
    }

    public MediaType? ContentType
    {
        get => MediaType.Parse(GetSingleValue(CONTENT_TYPE));
        set
        {
            if (value is { IsWildcardType: true } or { IsWildcardSubtype: true })
            {
                string part = value.IsWildcardType ? "type" : "subtype";
#pragma warning disable CA2208 // the argument is the header
                throw new ArgumentException($"'Content-Type' header cannot contain wildcard {part} '*'", CONTENT_TYPE);
#pragma warning restore CA2208
            }

            Set(CONTENT_TYPE, value?.ToString());
        }
    }

    public DateTime? Date { get => GetDate(DATE); set => SetDate(DATE, value); }

    public DateTime? IfModifiedSince { get => GetDate(IF_MODIFIED_SINCE); set => SetDate(IF_MODIFIED_SINCE, value); }

    public DateTime? LastModified { get => GetDate(LAST_MODIFIED); set => SetDate(LAST_MODIFIED, value); }

    /// <summary>
    /// The tag abc is stored as "abc" with its quotes and read back without them; W/"abc" already
    /// ends in a quote and passes both ways unchanged.
    /// </summary>
    public string? ETag { get => Unquote(Get(ETAG)); set => Set(ETAG, Quote(value)); }

    public Uri? Location
    {
        get => GetSingleValue(LOCATION) is { } text ? new Uri(text, UriKind.RelativeOrAbsolute) : null;
        set => Set(LOCATION, value?.ToString());
    }

    /// <summary>"content-type" becomes "Content-Type", "ETag" becomes "Etag".</summary>
    public static string FormatHeaderName(string name) => string.Concat(
        name.Select((letter, i) => i == 0 || name[i - 1] == '-' ? char.ToUpperInvariant(letter) : char.ToLowerInvariant(letter)));

    public static string? Quote(string? text) => text is null || text.StartsWith('"') || text.EndsWith('"') ? text : $"\"{text}\"";

    /// <summary>
    /// The pattern needs two characters, so a lone quote stays as it is, while a pair of quotes
    /// gives an empty text.
    /// </summary>
    public static string? Unquote(string? text) => text is ['"', .., '"'] ? text[1..^1] : text;

    /// <summary>
    /// Counts the values as they were added: two calls of Add make this throw, but one added text
    /// "a,b" is a single value and is returned whole.
    /// </summary>
    public string? GetSingleValue(string name) => GetValues(name) switch
    {
        null or [] => null,
        [string value] => value,
        _ => throw new NotSupportedException($"Multiple values not supported for header '{name}'"),
    };

    /// <summary>
    /// Get joins separately added values with commas, so these and one comma-separated text split
    /// alike. Pieces keep their spaces, which is why callers trim them.
    /// </summary>
    public string[] GetMultiValues(string name) => Get(name)?.Split(',') ?? [];

    /// <summary>Takes over every header of the other, in place of one with the same name.</summary>
    public void SetAll(HttpHeaders other)
    {
        // The indexer joins several values with commas, so they arrive here as one value. The
        // names are reformatted, but lookup ignores letter case.
        foreach (string name in other)
            Set(name, other[name]);
    }

    /// <summary>The names, as <see cref="FormatHeaderName"/> spells them.</summary>
    public override IEnumerator GetEnumerator() => Names();

    IEnumerator<string> IEnumerable<string>.GetEnumerator() => Names();

    public override string ToString() => string.Concat(this.Select(name => $"{name}: {string.Join(", ", GetValues(name) ?? [])}\n"));

    private IEnumerator<string> Names()
    {
        // AllKeys is an array taken when the enumeration starts, so headers may be changed during
        // the loop.
        foreach (string? name in AllKeys)
            yield return FormatHeaderName(name ?? "");
    }

    private void AddEach(string name, IEnumerable<string?> values)
    {
        foreach (string? value in values)
            Add(name, value);
    }

    /// <summary>
    /// Text without a zone counts as UTC and other zones are converted, so the result is in UTC.
    /// </summary>
    private DateTime? GetDate(string name) => GetSingleValue(name) is { } text
        ? DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal)
        : null;

    private void SetDate(string name, DateTime? date)
    {
        // The "R" format appends GMT without converting, so the conversion has to come first:
        // 12:00 at UTC+2 is written as 10:00:00 GMT. A null date removes the header.
        if (date is { } value)
            Set(name, value.ToUniversalTime().ToString("R", CultureInfo.InvariantCulture));
        else
            Remove(name);
    }
}

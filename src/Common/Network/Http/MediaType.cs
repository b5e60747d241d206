/*
 * Holds a type, a subtype and named parameters, and matches, compares, parses and prints them. The
 * constructors all end in the one that takes pairs, which lowercases type and subtype so that
 * later comparisons can be plain. Includes and IsCompatibleWith look at type and subtype alone,
 * while Equals also weighs the parameters. CharSet and QualityValue interpret a parameter's text
 * on each read, so a bad value fails there and not at construction. After construction only the
 * sort index changes, when a Sort method writes it.
 */
using System.Globalization;
using System.Text;
using Common.Utility;

namespace Common.Network.Http;

/// <summary>A media type with its parameters, such as "text/plain;charset=UTF-8".</summary>
#pragma warning disable CA1036, CA1707 // ordered only for sorting; the constants are named after the types they stand for
public sealed partial class MediaType : IEquatable<MediaType>, IComparable<MediaType>
{
    public const string WILDCARD_TYPE = "*";
    public const string PARAM_QUALITY_FACTOR = "q";
    public const string PARAM_CHARSET = "charset";

    public static readonly MediaType ALL = new("*", "*");
    public static readonly MediaType APPLICATION_ATOM_XML = new("application", "atom+xml");
    public static readonly MediaType APPLICATION_FORM_URLENCODED = new("application", "x-www-form-urlencoded");
    public static readonly MediaType APPLICATION_JSON = new("application", "json");
    public static readonly MediaType APPLICATION_OCTET_STREAM = new("application", "octet-stream");
    public static readonly MediaType APPLICATION_XHTML_XML = new("application", "xhtml+xml");
    public static readonly MediaType APPLICATION_XML = new("application", "xml");
    public static readonly MediaType IMAGE_GIF = new("image", "gif");
    public static readonly MediaType IMAGE_JPEG = new("image", "jpeg");
    public static readonly MediaType IMAGE_PNG = new("image", "png");
    public static readonly MediaType MULTIPART_FORM_DATA = new("multipart", "form-data");
    public static readonly MediaType TEXT_HTML = new("text", "html");
    public static readonly MediaType TEXT_PLAIN = new("text", "plain");
    public static readonly MediaType TEXT_XML = new("text", "xml");

    public static readonly IComparer<MediaType> SPECIFICITY_COMPARER = Comparer<MediaType>.Create(CompareSpecificity);
    public static readonly IComparer<MediaType> QUALITY_VALUE_COMPARER = Comparer<MediaType>.Create(CompareQualityValue);
#pragma warning restore CA1036, CA1707

    /// <summary>
    /// Ordered, so that ToString repeats the parameters as they were given; their names ignore
    /// letter case.
    /// </summary>
    private readonly OrderedDictionary<string, string> parameters;

    public MediaType(string type) : this(type, WILDCARD_TYPE) { }

    public MediaType(string type, string subtype) : this(type, subtype, []) { }

    public MediaType(string type, string subtype, string charSet) : this(type, subtype, [new(PARAM_CHARSET, charSet)]) { }

    public MediaType(string type, string subtype, Encoding charSet) : this(type, subtype, charSet.WebName) { }

    /// <summary>
    /// The invariant culture gives "q=0.5" with a dot, which QualityValue can read back, whatever
    /// the system's locale.
    /// </summary>
    public MediaType(string type, string subtype, double qualityValue)
        : this(type, subtype, [new(PARAM_QUALITY_FACTOR, qualityValue.ToString(CultureInfo.InvariantCulture))]) { }

    /// <summary>
    /// Takes only type and subtype from the other; its parameters are left out unless passed in.
    /// </summary>
    public MediaType(MediaType other, IEnumerable<KeyValuePair<string, string>> parameters)
        : this(other.Type, other.Subtype, parameters) { }

    public MediaType(string type, string subtype, IEnumerable<KeyValuePair<string, string>> parameters)
    {
        Assertion.HasText(type, nameof(type));
        Assertion.HasText(subtype, nameof(subtype));
        Type = type.ToLowerInvariant();
        Subtype = subtype.ToLowerInvariant();
        // Throws on a repeated name, and "q" and "Q" count as the same one.
        this.parameters = new(parameters, StringComparer.OrdinalIgnoreCase);
    }

    public string Type { get; }

    public string Subtype { get; }

    public IReadOnlyDictionary<string, string> Parameters => parameters;

    public bool IsWildcardType => Type == WILDCARD_TYPE;

    public bool IsWildcardSubtype => Subtype == WILDCARD_TYPE;

    public Encoding? CharSet => parameters.TryGetValue(PARAM_CHARSET, out string? name) ? Encoding.GetEncoding(name) : null;

    public double QualityValue => parameters.TryGetValue(PARAM_QUALITY_FACTOR, out string? quality)
        ? double.Parse(quality, NumberStyles.Float, CultureInfo.InvariantCulture)
        : 1;

    public static bool operator ==(MediaType? left, MediaType? right) => Equals(left, right);

    public static bool operator !=(MediaType? left, MediaType? right) => !Equals(left, right);

    /// <returns>None for an empty text.</returns>
    public static MediaType? Parse(string? mediaType)
    {
        if (string.IsNullOrEmpty(mediaType))
            return null;

        string[] pieces = mediaType.Split(';', StringSplitOptions.TrimEntries);
        string[] full = (pieces[0] == WILDCARD_TYPE ? "*/*" : pieces[0]).Split('/', 2);
        if (full.Length < 2)
            throw new ArgumentException($"'{mediaType}' does not contain '/'", nameof(mediaType));
        if (full[1].Length == 0)
            throw new ArgumentException($"'{mediaType}' does not contain subtype after '/'", nameof(mediaType));

        // Pieces without "=" are dropped, as after a trailing semicolon, and only the first "="
        // splits: "a=b=c" gives a the value "b=c".
        var pairs = pieces.Skip(1).Select(piece => piece.Split('=', 2)).Where(pair => pair.Length == 2);
        return new MediaType(full[0], full[1], pairs.Select(pair => KeyValuePair.Create(pair[0], pair[1])));
    }

    public static string ToString(IEnumerable<MediaType> mediaTypes) => string.Join(',', mediaTypes);

    /// <summary>
    /// Throws a KeyNotFoundException if the parameter is absent; Parameters allows a test first.
    /// </summary>
    public string GetParameter(string name) => parameters[name];

    /// <summary>Whether this denotes every type that the other denotes: "text/*" includes "text/plain".</summary>
    public bool Includes(MediaType? other)
    {
        if (other is null)
            return false;
        if (IsWildcardType)
            return true;
        if (Type != other.Type)
            return false;
        return IsWildcardSubtype || Subtype == other.Subtype
            || (Subtype.Split('+', 2) is [WILDCARD_TYPE, string suffix] && other.Subtype.Split('+', 2) is [_, string its] && suffix == its);
    }

    public bool IsCompatibleWith(MediaType? other) => other is not null && (Includes(other) || other.Includes(this));

    /// <summary>
    /// With equal counts and unique names, finding each own pair in the other is enough. Values
    /// ignore letter case, so "charset=utf-8" equals "charset=UTF-8"; a missing name gives null,
    /// which matches nothing.
    /// </summary>
    public bool Equals(MediaType? other) =>
        other is not null && Type == other.Type && Subtype == other.Subtype && parameters.Count == other.parameters.Count
        && parameters.All(pair => pair.Value.Equals(other.parameters.GetValueOrDefault(pair.Key), StringComparison.OrdinalIgnoreCase));

    public override bool Equals(object? obj) => Equals(obj as MediaType);

    // Equal types may list their parameters in different orders, so only their number counts here.
    public override int GetHashCode() => HashCode.Combine(Type, Subtype, parameters.Count);

    public override string ToString() => $"{Type}/{Subtype}{string.Concat(parameters.Select(pair => $";{pair.Key}={pair.Value}"))}";
}

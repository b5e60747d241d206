namespace Common.Serialization;

/// <summary>JSON with default options, for any object.</summary>
public static class Extensions
{
    private static readonly JsonHandler Handler = new();

    public static string ToJson(this object? obj) => Handler.ToJson(obj);

    public static JsonDictionary? FromJson(this string text) => Handler.ToDictionary(text);

    public static T? FromJson<T>(this string text) => Handler.ToObject<T>(text);
}

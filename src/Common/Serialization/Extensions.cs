namespace Common.Serialization;

/// <summary>JSON with default options, for any object.</summary>
public static class Extensions
{
    private static readonly JsonHandler handler = new();

    public static string ToJson(this object? obj) => handler.ToJson(obj);

    public static JsonDictionary? FromJson(this string text) => handler.ToDictionary(text);

    public static T? FromJson<T>(this string text) => handler.ToObject<T>(text);
}

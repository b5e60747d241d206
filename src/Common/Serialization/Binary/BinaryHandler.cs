using System.Globalization;

namespace Common.Serialization.Binary;

/// <summary>Compact bytes without names: both sides must know the same types.</summary>
public static class BinaryHandler
{
    public static byte[] ToBinary(object o)
    {
        using var stream = new MemoryStream();
        using var serializer = new BinarySerializer(stream);
        serializer.Serialize(o);
        return stream.ToArray();
    }

    public static string ToBase64(object o) => Convert.ToBase64String(ToBinary(o));

    public static object? ToObject(byte[] bytes, Type type)
    {
        using var deserializer = new BinaryDeserializer(new MemoryStream(bytes));
        object? value = deserializer.Deserialize(type);
        return type.IsInstanceOfType(value) ? value : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }

    public static object? ToObject(string base64, Type type) => ToObject(Convert.FromBase64String(base64), type);

    public static T? ToObject<T>(byte[] bytes) => (T?)ToObject(bytes, typeof(T));

    public static T? ToObject<T>(string base64) => (T?)ToObject(base64, typeof(T));
}

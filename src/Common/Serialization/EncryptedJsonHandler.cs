using System.Reflection;
using Common.Cryptography;

namespace Common.Serialization;

/// <summary>
/// Writes JSON that only the holder of the key can read. Types marked with <see cref="UnencryptedAttribute"/> stay plain.
/// </summary>
public sealed class EncryptedJsonHandler(JsonHandler jsonHandler, Encryption encryption, string? keyId = null)
{
    public string ToJson<T>(T obj)
    {
        string plain = jsonHandler.ToJson(obj);
        return IsPlain<T>()
            ? plain
            : jsonHandler.ToJson(new EncryptedJsonData { EncryptedJson = encryption.EncryptWithSymmetricKey(plain, keyId) });
    }

    public T? ToObject<T>(string json)
    {
        if (IsPlain<T>())
            return jsonHandler.ToObject<T>(json);

        string closed = jsonHandler.ToObject<EncryptedJsonData>(json)?.EncryptedJson
            ?? throw new ParseException("The JSON holds no encrypted data.");
        return jsonHandler.ToObject<T>(encryption.DecryptWithSymmetricKey(closed, keyId));
    }

    private static bool IsPlain<T>() => typeof(T).IsDefined(typeof(UnencryptedAttribute));
}

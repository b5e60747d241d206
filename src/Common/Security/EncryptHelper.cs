using System.Security.Cryptography;
using System.Text;

namespace Common.Utility;

/// <summary>
/// AES of bytes and streams, with keys or with pass phrases. Phrases, salts and keys come from settings, never from code.
/// </summary>
public static class EncryptHelper
{
    /// <summary>Rounds of key derivation that the configuration is written with.</summary>
    public const int RijndaelIterations = 1000;

    private const int DerivedLength = 16;

    /// <summary>Makes a key or an initialisation vector of a pass phrase.</summary>
    public static byte[] Derive(string phrase, byte[] salt, int iterations) =>
        Rfc2898DeriveBytes.Pbkdf2(phrase, salt, iterations, HashAlgorithmName.SHA1, DerivedLength);

    public static byte[] EncryptToByteArray(
        byte[] plainData, string key, string iv, string saltKey, string saltIv, int iterations) =>
        EncryptToByteArray(
            plainData, key, iv, Encoding.UTF8.GetBytes(saltKey), Encoding.UTF8.GetBytes(saltIv), iterations);

    public static byte[] EncryptToByteArray(
        byte[] plainData, string key, string iv, byte[] saltKey, byte[] saltIv, int iterations) =>
        EncryptRijndael(plainData, Derive(key, saltKey, iterations), Derive(iv, saltIv, iterations));

    public static byte[] EncryptToByteArray(byte[] plainData, byte[] key, byte[] iv) =>
        EncryptRijndael(plainData, key, iv);

    public static byte[] EncryptToByteArray(Stream inputStream, byte[] key, byte[] iv) =>
        EncryptRijndael(StreamHelper.ToByteArray(inputStream), key, iv);

    public static MemoryStream EncryptToMemoryStream(Stream inputStream, byte[] key, byte[] iv) =>
        new(EncryptToByteArray(inputStream, key, iv));

    /// <summary>CBC with PKCS#7 padding; the length of the key decides its strength.</summary>
    public static byte[] EncryptRijndael(byte[] plainData, byte[] key, byte[] iv)
    {
        using var cipher = Aes.Create();
        cipher.Key = key;
        return cipher.EncryptCbc(plainData, iv);
    }

    /// <summary>Damaged data and a wrong key fail.</summary>
    public static byte[] DecryptRijndael(byte[] encryptedData, byte[] key, byte[] iv)
    {
        using var cipher = Aes.Create();
        cipher.Key = key;
        return cipher.DecryptCbc(encryptedData, iv);
    }

    public static MemoryStream DecryptToMemoryStream(
        Stream encryptedStream, string key, string iv, byte[] saltKey, byte[] saltIv, int iterations) =>
        DecryptToMemoryStream(encryptedStream, Derive(key, saltKey, iterations), Derive(iv, saltIv, iterations));

    /// <summary>Deciphers the rest of the stream.</summary>
    public static MemoryStream DecryptToMemoryStream(Stream encryptedStream, byte[] key, byte[] iv)
    {
        using var rest = new MemoryStream();
        encryptedStream.CopyTo(rest);
        return new MemoryStream(DecryptRijndael(rest.ToArray(), key, iv));
    }

    public static string DecryptToString(
        byte[] bytes, string key, string iv, byte[] saltKeyBytes, byte[] saltIvBytes, int iterations) =>
        StreamHelper.ReadString(new MemoryStream(
            DecryptRijndael(bytes, Derive(key, saltKeyBytes, iterations), Derive(iv, saltIvBytes, iterations))));

#pragma warning disable CA1707 // the names tell the one procedure that is meant
    /// <param name="publicKey">In the X.509 form, with 2048 bits.</param>
    public static RSAParameters GetRsaParameters_2048_Bit_PKCS1_v1_5(byte[] publicKey)
    {
        using var rsa = ImportPublicKey(publicKey);
        return rsa.ExportParameters(includePrivateParameters: false);
    }

    /// <summary>Whether the signature of the data's SHA-1 digest was made with the key's private half.</summary>
    public static bool VerifySignature_2048_Bit_PKCS1_v1_5(byte[] data, byte[] signature, byte[] publicKey)
    {
        using var rsa = ImportPublicKey(publicKey);
        return rsa.VerifyData(data, signature, HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1);
    }
#pragma warning restore CA1707

    private static RSA ImportPublicKey(byte[] publicKey)
    {
        var rsa = RSA.Create();
        rsa.ImportSubjectPublicKeyInfo(publicKey, out _);
        return rsa.KeySize == 2048 ? rsa : throw new CryptographicException($"The key has {rsa.KeySize} bits, not 2048.");
    }
}

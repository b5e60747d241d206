/*
 * Turns texts into Base64 cipher text and back, fetching the transform or RSA pair from the key
 * store by name on each call; a null or empty name means the store's own key. The symmetric
 * methods take plain text as UTF-8, the asymmetric ones Base64 of raw bytes. RSA with this padding
 * takes at most 11 bytes less than the key's length, so 245 bytes for 2048 bits.
 */
using System.Security.Cryptography;
using System.Text;

namespace Common.Cryptography;

/// <summary>Encrypts texts with the keys of a store; the result is Base64.</summary>
public class Encryption(KeyStore keyStore)
{
    public Encryption(CipherMode cipherMode, int encryptionBlockSize, int symmetricKeySize)
        : this(new KeyStore(cipherMode, encryptionBlockSize, symmetricKeySize)) { }

    public KeyStore KeyStore { get; set; } = keyStore;

    public string EncryptWithSymmetricKey(string message, string? keyId = null)
    {
        // Made anew for each message and disposed here, so no cipher state passes from one message
        // to the next.
        using var transform = KeyStore.GetSymmetricEncryptor(keyId);
        return Convert.ToBase64String(Transform(transform, Encoding.UTF8.GetBytes(message)));
    }

    public string DecryptWithSymmetricKey(string message, string? keyId = null)
    {
        using var transform = KeyStore.GetSymmetricDecryptor(keyId);
        return Encoding.UTF8.GetString(Transform(transform, Convert.FromBase64String(message)));
    }

    /// <param name="message">Base64 of what is to be encrypted.</param>
    public string EncryptWithAsymmetricKey(string message, string? keyId = null) =>
        Convert.ToBase64String(KeyStore.GetAsymmetricKeyPair(keyId)
            .Encrypt(Convert.FromBase64String(message), RSAEncryptionPadding.Pkcs1));

    /// <returns>Base64 of what had been encrypted.</returns>
    public string DecryptWithAsymmetricKey(string message, string? keyId = null) =>
        Convert.ToBase64String(KeyStore.GetAsymmetricKeyPair(keyId)
            .Decrypt(Convert.FromBase64String(message), RSAEncryptionPadding.Pkcs1));

    /// <summary>
    /// The whole message is in memory, so the final block call alone does everything, padding
    /// included.
    /// </summary>
    private static byte[] Transform(ICryptoTransform transform, byte[] input) =>
        transform.TransformFinalBlock(input, 0, input.Length);
}

/*
 * Keeps symmetric keys and RSA pairs by name, beside one of each that belongs to the store and
 * answers a null or empty name. One AES provider supplies the mode and padding for all symmetric
 * keys, while key and vector are passed in anew for each transform. The store owns its RSA pairs
 * and disposes them with itself.
 */
using System.Security.Cryptography;

namespace Common.Cryptography;

/// <summary>Named keys. A new store has fresh random ones of its own, which serve where no name is given.</summary>
public sealed class KeyStore : IDisposable
{
    private readonly Aes symmetricProvider = Aes.Create();
    private readonly Dictionary<string, SymmetricKey> symmetricKeys = [];
    private readonly Dictionary<string, RSA> asymmetricKeys = [];
    private readonly RSA asymmetricKey = RSA.Create();
    private readonly SymmetricKey symmetricKey;

    public KeyStore(CipherMode cipherMode, int encryptionBlockSize, int symmetricKeySize)
    {
        symmetricProvider.Mode = cipherMode;
        symmetricProvider.BlockSize = encryptionBlockSize;
        symmetricProvider.KeySize = symmetricKeySize;
        // Must follow the sizes: setting them drops what was there, and reading Key and IV then
        // makes random values that fit. A key size of 256 gives 32 bytes, a block of 128 gives a
        // vector of 16.
        symmetricKey = new SymmetricKey(symmetricProvider.Key, symmetricProvider.IV);
    }

    /// <param name="keyXml">An RSAKeyValue element.</param>
    public void AddAsymmetricKeyPair(string keyId, string keyXml)
    {
        var pair = RSA.Create();
        // Parsed before the earlier pair is removed, so bad XML throws and leaves that pair in
        // use.
        pair.FromXmlString(keyXml);
        // A caller that still holds the replaced pair cannot use it after this.
        if (asymmetricKeys.Remove(keyId, out var earlier))
            earlier.Dispose();
        asymmetricKeys.Add(keyId, pair);
    }

    /// <summary>Replaces the store's own pair.</summary>
    public void SetAsymmetricKeyPair(string keyXml) => asymmetricKey.FromXmlString(keyXml);

    /// <summary>
    /// A key of the same name is replaced. Bad Base64 throws here, but a wrong length only shows
    /// when a transform is made.
    /// </summary>
    public void AddSymmetricKey(string keyId, string keyBase64, string initializationVectorBase64) =>
        symmetricKeys[keyId] = new SymmetricKey(
            Convert.FromBase64String(keyBase64), Convert.FromBase64String(initializationVectorBase64));

    /// <summary>
    /// The pair stays the store's property, so callers must not dispose it.
    /// </summary>
    public RSA GetAsymmetricKeyPair(string? keyId = null) =>
        string.IsNullOrEmpty(keyId) ? asymmetricKey : asymmetricKeys[keyId];

    public ICryptoTransform GetSymmetricEncryptor(string? keyId = null)
    {
        var key = FindSymmetric(keyId);
        return symmetricProvider.CreateEncryptor(key.Key, key.IV);
    }

    public ICryptoTransform GetSymmetricDecryptor(string? keyId = null)
    {
        var key = FindSymmetric(keyId);
        return symmetricProvider.CreateDecryptor(key.Key, key.IV);
    }

    /// <summary>The store's own key, to be kept for later.</summary>
    public string GetSymmetricKey() => Convert.ToBase64String(symmetricKey.Key);

    public string GetSymmetricKeyInitializationVector() => Convert.ToBase64String(symmetricKey.IV);

    public void Dispose()
    {
        symmetricProvider.Dispose();
        asymmetricKey.Dispose();
        foreach (var pair in asymmetricKeys.Values)
            pair.Dispose();
    }

    /// <summary>
    /// An unknown name throws KeyNotFoundException and does not fall back to the store's own key.
    /// </summary>
    private SymmetricKey FindSymmetric(string? keyId) => string.IsNullOrEmpty(keyId) ? symmetricKey : symmetricKeys[keyId];
}

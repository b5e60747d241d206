using System.Security.Cryptography;
using System.Text;
using Common.Cryptography;
using Common.Utility;

namespace Common.Tests;

public sealed class SecurityTest
{
    private static readonly byte[] text = Encoding.UTF8.GetBytes("wörds");

    [Test]
    public void DigestsAreThoseOfTheStandards()
    {
        using var stream = new MemoryStream("abc"u8.ToArray()) { Position = 2 };

        Assert.That(HashHelper.GetCrc32Hash("abc"), Is.EqualTo(0x352441C2));
        Assert.That(HashHelper.GetCrc32Hash(""), Is.Zero);
        Assert.That(HashHelper.GetMd5Hash("abc"), Is.EqualTo("900150983cd24fb0d6963f7d28e17f72"));
        Assert.That(HashHelper.GetSha1Hash(stream), Is.EqualTo("a9993e364706816aba3e25717850c26c9cd0d89d"));
        Assert.That(stream.Position, Is.EqualTo(2));
        Assert.That(
            Convert.ToHexStringLower(HashHelper.GetHmacSha1Hash("what do ya want for nothing?"u8.ToArray(), "Jefe")),
            Is.EqualTo("effcdf6ae5eb2fa2d27416d5f184df9c259a7c79"));
        Assert.That(HashHelper.VerifyHash("AB", "ab"), Is.True);
        Assert.That(HashHelper.VerifyHash("", ""), Is.False);
    }

    [Test]
    public void PhrasesOpenWhatTheyClosed()
    {
        byte[] closed = EncryptHelper.EncryptToByteArray(text, "key", "iv", "salt of key", "salt of iv", 1000);

        Assert.That(Open("key", "iv"), Is.EqualTo("wörds"));
        Assert.That(() => Open("other", "iv"), Throws.InstanceOf<CryptographicException>());
        Assert.That(
            EncryptHelper.EncryptToByteArray(text, "iv", "key", "salt of key", "salt of iv", 1000), Is.Not.EqualTo(closed));

        string Open(string key, string iv) => EncryptHelper.DecryptToString(
            closed, key, iv, "salt of key"u8.ToArray(), "salt of iv"u8.ToArray(), 1000);
    }

    [Test]
    public void TheCipherIsAesInChains()
    {
        // First block of the standard's CBC example for 128 bits.
        byte[] key = Convert.FromHexString("2b7e151628aed2a6abf7158809cf4f3c");
        byte[] vector = Convert.FromHexString("000102030405060708090a0b0c0d0e0f");
        byte[] plain = Convert.FromHexString("6bc1bee22e409f96e93d7e117393172a");

        byte[] closed = EncryptHelper.EncryptRijndael(plain, key, vector);

        Assert.That(Convert.ToHexStringLower(closed[..16]), Is.EqualTo("7649abac8119b246cee98e9b12e9197d"));
        Assert.That(EncryptHelper.EncryptRijndael([], key, vector), Has.Length.EqualTo(16));
        using var opened = EncryptHelper.DecryptToMemoryStream(new MemoryStream(closed), key, vector);
        Assert.That(opened.ToArray(), Is.EqualTo(plain));
    }

    [Test]
    public void SignaturesAreCheckedAgainstTheWholeKey()
    {
        using var rsa = RSA.Create(2048);
        byte[] publicKey = rsa.ExportSubjectPublicKeyInfo();
        byte[] signature = rsa.SignData(text, HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1);

        Assert.That(EncryptHelper.VerifySignature_2048_Bit_PKCS1_v1_5(text, signature, publicKey), Is.True);
        Assert.That(EncryptHelper.VerifySignature_2048_Bit_PKCS1_v1_5([1], signature, publicKey), Is.False);
        Assert.That(
            () => EncryptHelper.VerifySignature_2048_Bit_PKCS1_v1_5(text, signature, publicKey[..293]),
            Throws.InstanceOf<CryptographicException>());
    }

    [Test]
    public void KeysAreFoundByName()
    {
        using var keys = new KeyStore(CipherMode.CBC, 128, 256);
        using var others = new KeyStore(CipherMode.CBC, 128, 256);
        others.AddSymmetricKey("first", keys.GetSymmetricKey(), keys.GetSymmetricKeyInitializationVector());
        others.AddAsymmetricKeyPair("pair", keys.GetAsymmetricKeyPair().ToXmlString(includePrivateParameters: true));
        var sender = new Encryption(keys);
        var receiver = new Encryption(others);

        Assert.That(receiver.DecryptWithSymmetricKey(sender.EncryptWithSymmetricKey("wörds"), "first"), Is.EqualTo("wörds"));
        Assert.That(receiver.DecryptWithAsymmetricKey(sender.EncryptWithAsymmetricKey("AQID"), "pair"), Is.EqualTo("AQID"));
        Assert.That(() => receiver.EncryptWithSymmetricKey("a", "unknown"), Throws.TypeOf<KeyNotFoundException>());
    }

    [Test]
    public void TheSameSeedGivesTheSameNumbers()
    {
        var random = new Cryptography.Random(0);
        Assert.That((random.JKiss(), random.JKiss()), Is.EqualTo((1557129256u, 3607227500u)));

        random = new Cryptography.Random(0);
        byte[] bytes = new byte[6];
        Assert.That((random.Next(0), random.Next(5, 5), random.Next(5, 6)), Is.EqualTo((0, 5, 5)));
        random.NextBytes(bytes);
        Assert.That(Convert.ToHexString(bytes), Is.EqualTo("5CCFE8286CEC"));
        Assert.That(new Cryptography.Random(0).Next(10), Is.EqualTo(6));
        Assert.That(new Cryptography.Random(0).NextDouble(), Is.InRange(0.3625, 0.3626));
        Assert.That(() => random.Next(2, 1), Throws.TypeOf<ArgumentOutOfRangeException>());
    }
}

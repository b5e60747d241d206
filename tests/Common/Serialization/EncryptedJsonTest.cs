using System.Security.Cryptography;
using Common.Cryptography;
using Common.Serialization;

namespace Common.Tests.Serialization;

public sealed class EncryptedJsonTest
{
    [Test]
    public void OnlyMarkedTypesStayReadable()
    {
        using var keys = new KeyStore(CipherMode.CBC, 128, 128);
        var handler = new EncryptedJsonHandler(new JsonHandler(), new Encryption(keys));

        string closed = handler.ToJson(new Secret { Text = "gold" });

        Assert.That(closed, Does.StartWith("{\"data\":\"").And.Not.Contain("gold"));
        Assert.That(handler.ToObject<Secret>(closed)!.Text, Is.EqualTo("gold"));
        Assert.That(handler.ToJson(new Notice { Text = "gold" }), Is.EqualTo("""{"text":"gold"}"""));
        Assert.That(handler.ToObject<Notice>("""{"text":"gold"}""")!.Text, Is.EqualTo("gold"));
    }

    public sealed class Secret
    {
        [Property("text")] public string? Text;
    }

    [Unencrypted]
    public sealed class Notice
    {
        [Property("text")] public string? Text;
    }
}

namespace Vorn.Scenic.Tests;

public sealed class ConfigTest
{
    [Test]
    public void FillsNestedSectionsWhateverTheCase()
    {
        var config = Config.Parse("""
            [RESOURCES]
            Resolutions = "80,, 160"
            [Online]
            Analytics.Host = 127.0.0.1
            analytics.port = 5080
            [google]
            gameservices.storage.enabled = yes
            """);
        Assert.That(config.Resources.Resolutions, Is.EqualTo([80, 160]));
        Assert.That((config.Online.Analytics.Host, config.Online.Analytics.Port), Is.EqualTo(("127.0.0.1", 5080)));
        Assert.That(config.Google.GameServices.Storage.Enabled);
        Assert.That((config.Online.Analytics.Scheme, config.Progress.Encrypt), Is.EqualTo(("https", false)), "what is missing");
    }

    [TestCase("http://192.168.0.2:7480/")]
    [TestCase("https://castles.example/")]
    [TestCase("http://[::1]:7480/")]
    public void AHostReplacesThatOfTheBuild(string address)
    {
        var config = Config.Parse($"[online]\nanalytics.host = other\nanalytics.publickey = k\n{Config.ChangesForHost(new(address))}");
        Assert.That((config.Online.Analytics.BaseUri.ToString(), config.Online.Analytics.PublicKey), Is.EqualTo((address, "k")));
    }

    [Test]
    public void TheShippedFormIsUnreadableAndWhole()
    {
        const string text = "[online]\nanalytics.host = \"spiele.süd\"";
        string shipped = Config.Encipher(text);
        Assert.That(shipped, Does.Not.Contain("analytics"));
        Assert.That(Config.Decipher(shipped), Is.EqualTo(text));
    }
}

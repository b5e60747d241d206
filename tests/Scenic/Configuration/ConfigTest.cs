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

    [Test]
    public void TheShippedFormIsUnreadableAndWhole()
    {
        const string text = "[online]\nanalytics.host = \"spiele.süd\"";
        string shipped = Config.Encipher(text);
        Assert.That(shipped, Does.Not.Contain("analytics"));
        Assert.That(Config.Decipher(shipped), Is.EqualTo(text));
    }
}

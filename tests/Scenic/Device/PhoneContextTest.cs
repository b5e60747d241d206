using Common;
using Common.Logging;

namespace Vorn.Scenic.Tests;

public sealed class PhoneContextTest
{
    private readonly Phone phone = new();

    public PhoneContextTest() => Preferences.Open(null);

    [Test]
    public void KeepsToTheKindOfFolderThatItBeganWith()
    {
        Assert.That(Open(external: "").GetPersistentDataPath(), Is.EqualTo("/inner"));
        phone.Folder = "/moved";
        Assert.That(Open().GetPersistentDataPath(), Is.EqualTo("/moved"));
        Assert.That(Preferences.Get("_applicationPersistentDataPath"), Is.EqualTo("""{"s":1,"p":"/moved"}"""));
        phone.Fails = true;
        Assert.That(Open().GetPersistentDataPath(), Is.EqualTo("/moved"));

        Preferences.Set("_applicationPersistentDataPath", "{torn");
        Assert.That(() => Open(external: "").GetPersistentDataPath(), Throws.TypeOf<InvalidConfigurationException>());
        Assert.That(Open().GetPersistentDataPath(), Is.EqualTo("/card"));
    }

    [Test]
    public void AnswersEvenIfThePhoneFails()
    {
        Assert.That(Describe(Open()), Is.EqualTo("Android Castle de-AT 7 ad"));
        (phone.IsLimited, phone.IsAmazon) = (true, true);
        Assert.That(Describe(Open()), Is.EqualTo("KindleOs Castle de-AT 7 "));
        phone.Fails = true;
        Assert.That(Describe(Open()), Is.EqualTo("Android  en-US 0 "));
        Assert.That(Describe(new ScenicAndroidContext("/card", null)), Is.EqualTo("Android  en-US 190 "));
        Assert.That(Describe(new ScenicDefaultContext("/card")), Is.EqualTo($"Android MyApplication en-US 190 {Open().GetUniqueId()}"));

        static string Describe(IApplicationContext context) =>
            $"{context.OperatingSystem} {context.GetApplicationLabel()} {context.GetLocale("en-US")} {context.GetVersion().Code} "
            + context.GetAdvertiserId();
    }

    [TestCase(false, "market://details?id=a.castle&referrer=x%26y")]
    [TestCase(true, "amzn://apps/android?p=a.castle")]
    public void OpensItsOwnStore(bool isAmazon, string address)
    {
        phone.IsAmazon = isAmazon;
        Open().OpenMarket("x&y");
        Open().DoNativeLog("opened", Level.Warn, DateTime.UnixEpoch);
        Assert.That(phone.Told, Is.EqualTo([$"android.intent.action.VIEW {address}", "opened"]));
    }

    private IApplicationContext Open(string external = "/card") =>
        ScenicApplicationFactory.GetContext(external, "unused", new("unused", 1, "", ""), phone);

    private sealed class Phone : IAndroidBridge
    {
        public string Folder = "/inner";
        public bool Fails, IsLimited, IsAmazon;

        public List<string> Told { get; } = [];

        public string FilesFolder => Answer(Folder);

        public string PackageName => Answer("a.castle");

        public string PackageCodePath => Answer("/app");

        public string Label => Answer("Castle");

        public (string Name, int Code) Version => Answer(("1.7", 7));

        public (string Language, string Country) Locale => Answer(("de", "AT"));

        public (string Id, bool IsTrackingLimited) Advertising => Answer(("ad", IsLimited));

        public bool HasAmazonStore => Answer(IsAmazon);

        public void Log(Level level, string message) => Told.Add(message);

        public void StartActivity(string action, string address) => Told.Add($"{action} {address}");

        private T Answer<T>(T answer) => Fails ? throw new InvalidOperationException() : answer;
    }
}

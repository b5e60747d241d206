namespace Vorn.Scenic.Tests;

public sealed class NetworksTest
{
    private readonly Kit kit = new();

    [Test]
    public void APostFallsBackOnTheGamesLinkAndPicture()
    {
        var network = new ScenicFacebookSocialNetwork(kit, "app", "link", "icon");
        List<SocialResult> results = [];
        network.PublishMessage(results.Add, new("Hello", "Castle"));
        network.OpenInviteDialogue(results.Add, new("Castle", "Come"));
        Assert.That(kit.Calls, Is.EqualTo(["link Castle Hello icon", "link Castle Come icon"]));
        Assert.That(results, Is.EqualTo([SocialResult.Success, SocialResult.Success]));
        Assert.That(() => network.PublishMessage(null, new("Hello", null!)), Throws.ArgumentException);
    }

    [Test]
    public void OnlyWholeProfilesAreRemembered()
    {
        var network = new ScenicFacebookSocialNetwork(kit, "app", "", "");
        List<string> answers = [];
        foreach (int size in new[] { 0, 0, 8, 8 })
            network.RequestProfile((result, profile) => answers.Add($"{result} {profile!.FirstName}"), "a/b", new(size, size));

        const string Picture = "/a%2Fb/picture?g&width=8&height=8";
        Assert.That(kit.Calls, Is.EqualTo(["a%2Fb", "a%2Fb", Picture, "a%2Fb", Picture]));
        Assert.That(answers, Is.EqualTo(["Success Pip", "Success Pip", "Failure Pip", "Failure Pip"]));
    }

    [Test]
    public void TheStubKnowsOnePersonOnce()
    {
        var network = new NullSocialNetwork();
        List<string> answers = [];
        network.Login((result, token) => answers.Add($"{result} {token} {network.IsLoggedIn}"));
        for (int i = 0; i < 2; i++)
            network.RequestProfile((result, profile) => answers.Add($"{result} {profile?.NetworkId}"), "", default);
        Assert.That(answers, Is.EqualTo(["Success QXTLMW True", "Success 123456789", "Failure "]));
    }

    /// <summary>It knows everybody as Pip, and has no pictures.</summary>
    private sealed class Kit : IFacebookClient
    {
        public List<string> Calls { get; } = [];

        public bool IsLoggedIn => false;

        public void Init(string appId, Action<bool> visibilityChanged)
        {
        }

        public void LogIn(string[] permissions, Action<string?> callback) => callback(null);

        public void LogOut()
        {
        }

        public void ShareLink(string link, string title, string description, string pictureLink, Action<bool> callback)
        {
            Calls.Add($"{link} {title} {description} {pictureLink}");
            callback(true);
        }

        public void Get(string path, Action<IReadOnlyDictionary<string, string>?> callback)
        {
            Calls.Add(path);
            callback(new Dictionary<string, string> { ["name"] = "Pip" });
        }

        public void GetPicture(string path, Action<Texture?> callback)
        {
            Calls.Add(path);
            callback(null);
        }
    }
}

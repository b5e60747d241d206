namespace Tormelin.Tests;

public sealed class IronSourceTest
{
    [Test]
    public void TheKitIsStartedOnceAndAskedForCreditsAfterTheWallAndEveryFiveMinutes()
    {
        var (loop, kit) = (new Loop(new HeadlessBackend()), new Kit());
        var adapter = new ScenicAdvertisementIronSource("key", "user", kit);
        adapter.OfferWallClosed += () => kit.Calls.Add("closed");
        adapter.Start();
        adapter.Start();
        kit.CloseWall();
        Assert.That(kit.Calls, Is.EqualTo(["user", "key RewardedVideo", "key OfferWall", "credits", "credits", "closed"]));

        kit.Calls.Clear();
        Assert.That((Pass(299), Pass(2)), Is.EqualTo((0, 1)));
        adapter.Dispose();
        Assert.That(Pass(301), Is.EqualTo(1));

        int Pass(int seconds)
        {
            for (int frame = 0; frame < seconds * 10; frame++)
                loop.Step(0.1f);
            return kit.Calls.Count;
        }
    }

    [Test]
    public void OnlyPositiveCreditsInATextCountAndACappedPlacementFails()
    {
        _ = new Loop(new HeadlessBackend());
        var kit = new Kit();
        using var adapter = new ScenicAdvertisementIronSource("", null, kit);
        List<object?> heard = [];
        adapter.OfferWallRewarded += reward => heard.Add(reward.Amount);
        adapter.RewardedVideoFailed += heard.Add;
        adapter.Start();
        foreach (object credits in new object[] { "0", "-3", "abc", 7, "25" })
            kit.Credit("credits", credits);
        kit.Credit("total", "9");
        adapter.ShowRewardedVideo("capped");
        adapter.ShowRewardedVideo("");
        Assert.That(heard, Is.EqualTo(new object?[] { 25L, null, "Code: 5, ErrorCode: 5, Description: default" }));
    }

    /// <summary>All its placements are capped, and its videos fail.</summary>
    private sealed class Kit : IIronSourceKit
    {
#pragma warning disable CS0067 // it has no cause for most of them
        public event Action<bool>? RewardedVideoAvailabilityChanged, OfferWallAvailable;

        public event Action? RewardedVideoOpened, RewardedVideoClosed, OfferWallOpened, OfferWallClosed, OfferWallShowFailed;

        public event Action<string, int>? RewardedVideoRewarded;
#pragma warning restore CS0067

        public event Action<int, string>? RewardedVideoShowFailed;

        public event Action<IReadOnlyDictionary<string, object>>? OfferWallCredited;

        public List<string?> Calls { get; } = [];

        public bool IsRewardedVideoAvailable => true;

        public bool IsOfferWallAvailable => true;

        public void CloseWall() => OfferWallClosed?.Invoke();

        public void Credit(string key, object value) => OfferWallCredited?.Invoke(new Dictionary<string, object> { [key] = value });

        public void EnableClientSideCallbacks(bool enabled) => Assert.That(enabled);

        public void SetUserId(string? userId) => Calls.Add(userId);

        public void Init(string appKey, params IIronSourceKit.AdUnit[] adUnits) => Calls.Add($"{appKey} {adUnits.Single()}");

        public bool IsRewardedVideoPlacementCapped(string placementName) => true;

        public void ShowRewardedVideo(string? placementName) => RewardedVideoShowFailed?.Invoke(5, placementName ?? "default");

        public void ShowOfferWall() => Calls.Add("wall");

        public void RequestOfferWallCredits() => Calls.Add("credits");

        public void OnApplicationPause(bool paused) => Calls.Add("pause");
    }
}

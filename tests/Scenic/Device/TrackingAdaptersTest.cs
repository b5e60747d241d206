using Common.Logging;

namespace Vorn.Scenic.Tests;

public sealed class TrackingAdaptersTest : IAppender
{
    private readonly LoggingTrackingKit kit = new();
    private readonly List<string> calls = [];

    public string Name => nameof(TrackingAdaptersTest);

    public bool HasLevel(Level level) => level == Level.Info;

    public void Append(LogEntry logEntry)
    {
        if ($"{logEntry}".Split("Tracking ", 2) is [_, var call])
            calls.Add(call.Split(": ", 2)[1]);
    }

    [SetUp]
    public void Listen()
    {
        calls.Clear();
        Log.RegisterAppenders(this);
    }

    [TearDown]
    public void StopListening() => Log.Logger.RemoveAppender(this);

    [TestCase("token", new[] { "resume", "event", "pause" })]
    [TestCase("", new[] { "event", "event" })]
    public void AttributionWorksBetweenResumeAndDisposeOrWithoutAToken(string token, string[] expected)
    {
        var adjust = new ScenicTrackingAdjustIo(kit, token);
        Action[] steps = [adjust.OnPause, Track, adjust.OnResume, Track, adjust.OnPause, adjust.Dispose, adjust.OnResume, Track];
        Array.ForEach(steps, step => step());
        Assert.That(calls, Is.EqualTo(expected));

        void Track() => adjust.TrackEvent("abc123");
    }

    [Test]
    public void WhatIsSwitchedOffOrNotMappedIsDropped()
    {
        var flurry = new ScenicTrackingFlurry(kit, "key", trackEvents: false, trackErrors: false);
        flurry.StartSession(0);
        flurry.LogEvent("Quest");
        flurry.LogError("error_Roof", "", "Roof");
        flurry.CloseSession();
        var conversion = new ScenicTrackingGoogleConversion(kit, "account", new Dictionary<string, string> { ["known"] = "id" }, "install");
        conversion.TrackEvent("unknown", 1);
        conversion.TrackEvent("known", 1.5);
        conversion.EnableAutomatedUsageReporting(false);
        Assert.That(calls, Is.EqualTo(["own log False", "start session", "end session", "report 1.5 repeatable", "usage reporting off"]));
    }

    [Test]
    public void ActionsAndHitsReachTheirKits()
    {
        var installs = new ScenicTrackingMobileAppTracking(kit, "id", "key", "site");
        var analytics = new ScenicTrackingGoogleAnalytics(kit, "id", "Tormelin", "tormelin", "1.0");
        _ = new ScenicTrackingCrashReports(new("https://host.example"), "key", "user", "hash", "1.0", 1);
        calls.Clear();
        installs.SetMapping(new Dictionary<string, int> { ["level_achieved"] = 7 });
        installs.TrackLevelAchieved(3, "ref");
        analytics.LogEvent("Quest", "Started", "first", 2, new Dictionary<int, string> { [4] = "de" });
        analytics.LogSocial("hills", "wave", "Ondina");
        analytics.LogException("A tile fell", isFatal: false);
        var trade = new ScenicTrackingTradeMob(kit);
        trade.TrackActionOnce("first", 1, "a");
        trade.TrackActionAlways("again", 2, "b");
        Assert.That(calls, Is.EqualTo(
        [
            "attribute 3", "action 7 ref", "event category=Quest action=Started label=first value=2 4=de",
            "social network=hills action=wave target=Ondina", "exception description=A tile fell fatal=False", "initialise", "load",
            "once first 1 a", "always again 2 b",
        ]));
    }
}

/*
 * Tests that the advertisement module turns each event of an ad service into one view
 * notification, with its values and in the same order. The test's own service raises its events
 * inside the two Show calls, so the messages are complete when Execute returns. They are compared
 * as text, which Describe makes from the type name and the fields.
 */
namespace Vorn.Controller.Tests;

public class AdvertisementTest
{
    [Test]
    public void EachReportOfTheServiceReachesTheViewsInOrderWithWhatItSays()
    {
        var (game, service) = (new TestGame(), new Service());
        using var module = new AdvertisementModule(game.Mvc, PlayerProxy.ID, service);
        // Drops what setting up the game and the module may have sent.
        game.TakeSent();

        game.Execute(new AdvertisementShowRewardedVideoNotification { PlacementName = "harvest" });
        game.Execute(new AdvertisementShowOfferWallNotification());

        Assert.That(game.TakeSent().Select(Describe), Is.EqualTo(
        [
            "RewardedVideoAvailabilityChanged True", "RewardedVideoStarted", "RewardedVideoFinished", "RewardedVideoFailed torn",
            "RewardedVideoRewarded " + new AdvertisementReward(1, "", "harvest"),
            "OfferWallAvailabilityChanged True", "OfferWallOpened", "OfferWallClosed", "OfferWallOpenFailed shut",
            "OfferWallRewarded " + new AdvertisementReward(2, "7", null),
        ]));

        // AdvertisementOfferWallOpenedNotification becomes "OfferWallOpened". The values of the
        // public fields follow, read by reflection, so a value that gets lost on the way shows up
        // in the comparison.
        static string Describe(IViewNotification sent) => string.Join(' ', sent.GetType().GetFields()
            .Select(member => member.GetValue(sent)).Prepend(sent.GetType().Name["Advertisement".Length..^"Notification".Length]));
    }

    /// <summary>Reports all that it can, at once.</summary>
    private sealed class Service : IAdvertisementImplementor
    {
        public event Action<bool>? RewardedVideoAvailabilityChanged, OfferWallAvailabilityChanged;

        public event Action? RewardedVideoStarted, RewardedVideoFinished, OfferWallOpened, OfferWallClosed;

        public event Action<string?>? RewardedVideoFailed, OfferWallFailed;

        public event Action<AdvertisementReward>? RewardedVideoRewarded, OfferWallRewarded;

        public void ShowRewardedVideo(string? placementName)
        {
            // The events are raised without a null check: if the module has not subscribed to one
            // of them, the test ends with an exception.
            RewardedVideoAvailabilityChanged!(true);
            RewardedVideoStarted!();
            RewardedVideoFinished!();
            RewardedVideoFailed!("torn");
            // Hands the placement back, so "harvest" in the result proves that the name reached
            // the service.
            RewardedVideoRewarded!(new(1, "", placementName));
        }

        public void ShowOfferWall()
        {
            OfferWallAvailabilityChanged!(true);
            OfferWallOpened!();
            OfferWallClosed!();
            OfferWallFailed!("shut");
            OfferWallRewarded!(new(2, "7", null));
        }

        public bool IsRewardedVideoAvailable(string? placementName) => true;

        public bool IsOfferWallAvailable() => true;

        public void Start() { }

        public void ShowInterstitial() { }

        public void RequestOfferWallRewards() { }

        public void Dispose() { }
    }
}

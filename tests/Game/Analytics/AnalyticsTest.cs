/*
 * Starts a headless game with analytics switched on in its configuration and checks what the
 * mediators make of game notifications. Several tests intercept RemoteEnqueueRequestNotification
 * and read the request data from the list that Intercept returns; those with a TestHost read the
 * records that reached the host, and the one for the tracking kits reads the game's log. A
 * notification is either sent through the game or handed straight to one mediator, which keeps the
 * other listeners out of it. Item makes the loose items for such notifications, and Events pulls
 * the event texts out of the intercepted requests.
 */
using static Tormelin.Tests.TileObjectPages;

namespace Tormelin.Tests;

public sealed class AnalyticsTest
{
    /// <summary>
    /// Each key, token and id in here contains the word "secret", so a single search of the log for
    /// that word covers them all. A key added without it would escape the check.
    /// </summary>
    private const string AllKits = """
        [plugins]
        flurry.enabled = yes
        flurry.key = "secret1"
        flurry.trackevents = yes
        flurry.trackerrors = yes
        adjustio.enabled = yes
        adjustio.apptoken = "secret2"
        adjustio.eventtokens = "User_LevelReached_015:secret, User_LevelReached_011:secret, User_Tutorial01Finished:secret"
        googleanalytics.enabled = yes
        googleanalytics.trackingid = "secret3"
        mobileapptracking.enabled = yes
        mobileapptracking.advertiserkey = "secret4"
        [google]
        adwords.tracking.enabled = yes
        adwords.accountid = "secret5"
        """;

    [Test]
    public void EachStartOpensASessionAndOnlyTheFirstOrACodeTellsOfTheDevice()
    {
        using var host = new TestHost();
        using var game = HeadlessGame.Start(host.Setup("analytics.trackdevice = yes"));
        game.RunUntil(() => host.Records("/devices/update").Count == 1 && host.Records("/sessions/create").Count == 1, seconds: 0);
        var device = host.Records("/devices/update")[0];
        // The resolution is compared exactly, but the memory only has to be positive, as it
        // differs between machines.
        Assert.That(($"{device["ext"]!["res"]}", (int)device["mem"]! > 0), Is.EqualTo(("1280x720", true)));
        // The coins are changed before the restart so that the second session must report the
        // stock of that moment, 777. The advertising id has to survive the same restart unchanged.
        game.SetStock("coins", 777);
        game.Restart();
        game.RunUntil(() => host.Records("/sessions/create").Count == 2, seconds: 0);
        var sessions = host.Records("/sessions/create");
        Assert.That((long)sessions[1]["sc"]!, Is.EqualTo(777));
        Assert.That($"{sessions[1]["adid"]}", Is.EqualTo($"{sessions[0]["adid"]}").And.Not.Empty);

        // Interception begins after the second start. None of the next three notifications may
        // lead to a request: a started view, a support request that failed, and a new level.
        var sent = game.Intercept<RemoteEnqueueRequestNotification>();
        game.Send(new ViewStartedNotification());
        game.Send(new RemoteSupportRequestedNotification { Result = RemoteResult.Error, Code = "" });
        game.Send(new UserLeveledUpNotification { Level = 2 });
        game.Run(0.1);
        Assert.That(sent, Is.Empty);
        // Only Result differs from the support request above, so it is the successful answer that
        // brings the device data, and brings it once.
        game.Send(new RemoteSupportRequestedNotification { Result = RemoteResult.OK, Code = "" });
        game.Run(0.1);
        Assert.That(sent.Select(request => request.RequestData).OfType<AnalyticsDeviceData>().Count(), Is.EqualTo(1));
    }

    [Test]
    public void EventsHaveTheirNamesAndValues()
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = "[online]\nanalytics.trackevents = yes" });
        var sent = game.Intercept<RemoteEnqueueRequestNotification>();
        // Two loose demands, because the mediator names its events after the owner: FortuneWheel
        // for the first, Demand for the second.
        var (wheel, order) = (Item<DemandItem>(game.Definition<DemandDefinition>("wishing_well")), Item<DemandItem>(
            game.World.Definitions.Demands.Entries.First(demand => demand.Id != KnownIds.FortuneWheel)));
        // The coins come first on purpose: the Demand:Rewarded event below is expected to describe
        // the red glass, rewards[1], and not simply the first reward.
        RewardDefinition.RewardStruct[] rewards =
            [new(game.Definition<RootDefinition>("coins"), 9), new(game.Definition<RootDefinition>("red_glass"), 2)];
        var cart = game.Offer("timber_cart");
        // The wheel's events carry the stock of wheel_meter, read here once. It holds for the
        // whole test because nothing below changes that stock.
        string orderId = $"id_is_{order.DefinitionId}", logins = $"id_is_9594:logins_is_{game.Stock("wheel_meter")}";

        Expect(new UserLeveledUpNotification { Level = 1 }, "User:LevelReached:001");
        Expect(new SocialPublishedNotification { Result = SocialResult.Success }, "Social:Published:Facebook");
        // With no event texts given, Expect demands that nothing at all is sent.
        Expect(new SocialPublishedNotification { Result = SocialResult.Cancel });
        Expect(
            new OfferExecutedNotification { OfferItem = cart },
            $"Offer:Executed:{cart.Definition.LocalizationTag}:id_is_8003:count_is_1");
        // The same wheel gives two events for a boosted production and none for a boosted
        // construction, while the construction offer on the order gives one. Family and owner
        // therefore have to be judged together.
        Expect(Executed(Family.OfferBoostProduce, wheel), $"FortuneWheel:Boosted:{logins}", $"FortuneWheel:Executed:{logins}");
        Expect(Executed(Family.OfferBoostConstruct, wheel));
        Expect(Executed(Family.OfferBoostConstruct, order), $"Demand:Boosted:{orderId}");
        Expect(new DemandExecutedIncreasedNotification { DemandItem = order }, $"Demand:Executed:{orderId}:count_is_0");
        // Without a ParentItem there is no demand to credit, and the rewards go unreported.
        Expect(new UserRewardedNotification { Rewarded = rewards });
        Expect(
            new UserRewardedNotification { Rewarded = rewards, ParentItem = order },
            $"Demand:Rewarded:{orderId}:{rewards[1].Definition.Asset}:rewarded_id_is_9435:rewarded_count_is_2");
        Expect(
            new PlayfieldTileObjectPlacedNotification
            {
                PlayfieldItem = game.World.Playfields.First!,
                TileObjectItem = Item<TileObjectItem>(game.Definition<TileObjectDefinition>("orrery01")),
            },
            $"TileObject:Add:{game.Definition<TileObjectDefinition>("orrery01").Asset}:id_is_113");

        // The wheel's reward is logged by a direct call, not by a notification. Expect has emptied
        // the list before, so Single finds this event alone; it names the coins, id 12 and count
        // 9, followed by the same login text as above.
        game.Game.Mvc.View.Mediator<AnalyticEventsMediator>()!.LogFortuneWheelReward(wheel, rewards[0]);
        Assert.That(Events(sent).Single(), Does.Contain($":rewarded_id_is_12:rewarded_count_is_9:{logins}"));

        // Told to this mediator alone: the others would act on the made-up items.
        void Expect(IViewNotification notification, params string[] events)
        {
            game.Game.Mvc.View.Mediator<AnalyticEventsMediator>()!.HandleNotification(notification);
            // No frame runs between the two lines, so the event has to be sent within
            // HandleNotification. The level stays 1 even after the notification of a new level,
            // because only the mediator heard of it.
            Assert.That(Events(sent), Is.EqualTo(events.Select(text => text + ":user_level_is_1")));
            // Emptied so that the next expectation sees its own events only.
            sent.Clear();
        }

        // Takes the first offer of the family, whatever it sells, as the events above depend on
        // the family and on the owner.
        OfferExecutedNotification Executed(Family family, DemandItem owner) => new()
        {
            OfferItem = Item<OfferItem>(game.World.Definitions.Offers.Entries.First(offer => offer.Family == family)),
            ParentOwner = owner,
        };
    }

    [Test]
    public void BirdsComeAndGoAsWidgets()
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = "[online]\nanalytics.trackevents = yes" });
        var sent = game.Intercept<RemoteEnqueueRequestNotification>();
        BuyBird(game);
        // Single also proves that the bird just bought is the only widget in the world.
        var (bird, player) = (game.World.Widgets.Single(), game.Game.Mvc.Model.RequireProxy<PlayerProxy>());
        // The purchase gets its frames before the bird is removed, so that adding and removing are
        // told one after the other.
        game.Run(0.1);
        player.Lock();
        player.Remove(bird);
        player.Commit();
        player.Unlock();
        game.Run(0.1);
        // Buying may send other events too, so only those that begin with Widget count. The level
        // is cut off: "Widget:Added:x:id_is_5:user_level_is_1" becomes "Widget:Added:x:id_is_5".
        Assert.That(
            Events(sent).Where(text => text.StartsWith("Widget", StringComparison.Ordinal)).Select(text => text.Split(":user_level")[0]),
            Is.EqualTo(new[] { "Added", "Removed" }.Select(what => $"Widget:{what}:{bird.Definition.Asset}:id_is_{bird.DefinitionId}")));
    }

    [Test]
    public void TheKitsWriteLinesWithoutKeys()
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = AllKits });
        var view = game.Game.Mvc.View;
        // AllKits has no setting for levels, so a mediator with trackLevels switched on is added
        // by hand, under a name of its own.
        view.RegisterMediator(new MobileAppTrackingMediator(new(new LoggingTrackingKit(), "", "", ""), trackLevels: true), "other");
        // Suspending comes before the log is measured, because "Adjust: pause" is expected among
        // the lines of the first part.
        game.Backend.Suspended = true;
        game.Run(0.1);
        // Splits the log in two: what start and pause wrote, and what the notifications below will
        // write.
        int before = game.Log().Length;
        var quest = game.World.Quests.GetEntryByDefinition(5205)!;
        // Reflection puts the quest into its final state without playing it through.
        typeof(QuestItem).GetProperty(nameof(quest.ViewState))!.SetValue(quest, QuestViewState.Completed);
        view.Mediator<AnalyticEventsMediator>()!.HandleNotification(new QuestViewStateChangedNotification { QuestItem = quest });
        view.Mediator<MobileAppTrackingMediator>()!.HandleNotification(new QuestViewStateChangedNotification { QuestItem = quest });
        // Each level takes another way: 5 is expected at Flurry and MobileAppTracking, 11 at
        // Flurry alone although it has a token in AllKits, and 15 at Flurry and Adjust. Both
        // mediators are told in turn, which fixes the order of the expected lines.
        foreach (int level in new[] { 5, 11, 15 })
        {
            view.Mediator<AnalyticEventsMediator>()!.HandleNotification(new UserLeveledUpNotification { Level = level });
            view.Mediator<MobileAppTrackingMediator>()!.HandleNotification(new UserLeveledUpNotification { Level = level });
        }

        game.ExpectedErrors = [];
        Common.Logging.Log.Error("Roof", "A tile fell");
        game.Step();
        // The start may write more than this and in another order, so only the presence of these
        // calls is checked.
        Assert.That(Calls(game.Log()[..before]), Is.SupersetOf(
        [
            "Flurry: start session", "Adjust: resume", "Conversion: report 0.0", "MobileAppTracking: session", "Adjust: pause",
            "GoogleAnalytics: configure Tormelin",
        ]));
        // Here the list is complete and in order, so a call too many fails as well as a missing
        // one.
        Assert.That(Calls(game.Log()[before..]), Is.EqualTo(
        [
            "Flurry: event Quest_Finished", "Flurry: event User_Tutorial01Finished", "Adjust: event",
            "MobileAppTracking: action tutorial_complete", "Flurry: event User_LevelReached_005", "MobileAppTracking: action Level",
            "Flurry: event User_LevelReached_011", "Flurry: event User_LevelReached_015", "Adjust: event", "Flurry: error_Roof",
        ]));
        Assert.That(game.Log(), Does.Not.Contain("secret"));

        // Keeps the lines that contain " Tracking " once, and of the text behind it the first
        // three words. A line ending in "Tracking Flurry: event Quest_Finished now" gives "Flurry:
        // event Quest_Finished". "Adjust: event" has two words because nothing follows them in the
        // log.
        static IEnumerable<string> Calls(string log) =>
            log.Split('\n').Select(line => line.TrimEnd().Split(" Tracking ")).Where(parts => parts.Length == 2)
                .Select(parts => string.Join(' ', parts[1].Split(' ').Take(3)));
    }

    [Test]
    public void MetersAreSentOnceWhenTheGameIsMinimisedAndWhenItsWindowCloses()
    {
        using var host = new TestHost();
        using var game = Rich(HeadlessGame.Start(host.Setup("analytics.trackmeters = yes\nanalytics.trackpolls = no")));
        // Two boosts before the pause must arrive as one record with the amount 2.
        Hurry();
        Hurry();
        game.Backend.Suspended = true;
        game.Run(0.1);
        game.Backend.Suspended = false;
        game.RunUntil(() => Meters().Count == 1, seconds: 0.1);
        // Counted after the first sending, this boost has to arrive as 1. A 3 would mean that the
        // meter was not reset.
        Hurry();
        game.Quit();
        // Meters is passed as a method and not called, so NUnit asks it again every 5 milliseconds
        // for up to 20 seconds. The last record may reach the host after Quit has returned.
        Assert.That(Meters, Is.EqualTo(["HCBoostConstruction 2", "HCBoostConstruction 1"]).After(20_000, 5));

        List<string> Meters() => host.Records("/meters/update").ConvertAll(record => $"{record["met"]} {record["a"]}");

        // Pays to finish a house at once and waits until it has left the state Constructing, which
        // makes one boost for the meter.
        void Hurry()
        {
            var site = game.Build("rowhouse01");
            Open(game, site);
            game.Window("popup_info_construction").Click("boost");
            game.RunUntil(() => site.ViewState != TileObjectViewState.Constructing);
        }
    }

    [Test]
    public void PurchasesFindTheirMeters()
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = "[online]\nanalytics.trackmeters = yes" });
        var (meters, sent) = (game.Game.Mvc.View.Mediator<AnalyticsMetersMediator>()!, game.Intercept<RemoteEnqueueRequestNotification>());
        (string Offer, int Index, string? Meter)[] cases =
        [
            ("new_stall", 0, "HCBoostMarketOffers"), ("new_stall", 1, null), ("pearl_pouch", 0, "HCBoughtPearlsOffers"),
            ("gems_for_pearls", 0, "HCBoughtExchangeOffers"), ("golden_deed1", 0, "HCBoughtFakeDeeds"),
            ("potato_deed1", 0, "SCBoughtRealDeeds"), ("buy rowhouse01", 0, null), ("buy singingshell01", 0, "HCBoughtPremiumBuildings"),
        ];
        // Count gives back the offer and index it was handed, with the meter it found, so a
        // failure shows which purchase went wrong. A null stands for a purchase that no meter
        // counts.
        Assert.That(cases.Select(Count).ToList(), Is.EqualTo(cases));

        (string, int, string?) Count((string Offer, int Index, string?) purchase)
        {
            var offer = Item<OfferItem>(game.Definition<OfferDefinition>(purchase.Offer));
            // Only an offer of a resource has a booked item here; for buildings and the rest it
            // stays null.
            var booked = offer.Definition.OfferedDefinition is ResourceDefinition resource ? Item<ResourceItem>(resource) : null;
            // Clearing before and flushing after ties the request to this one purchase, since a
            // meter is sent only by Flush. SingleOrDefault would throw if a purchase were counted
            // twice.
            sent.Clear();
            meters.HandleNotification(new OfferExecutedNotification { OfferItem = offer, BookedItem = booked, Index = purchase.Index });
            meters.Flush();
            return (purchase.Offer, purchase.Index, (sent.SingleOrDefault()?.RequestData as AnalyticsMeterData)?.MeterName);
        }
    }

    [Test]
    public void AHurriedOldRecipeCountsTwiceAndAFailedFlushRepeatsNothing()
    {
        using var game = Rich(HeadlessGame.Start(new GameSetup { Configuration = "[online]\nanalytics.trackmeters = yes" }));
        var bakery = Grow(game, Stand(game, "bakery01"));
        game.SetStock("wheat", 20);
        Open(game, bakery);
        game.Window("popup_info_crafting_idle").Click("tabs/000/closed");
        game.Window("popup_info_crafting_idle").Click("make");
        Open(game, bakery);
        game.Window("popup_info_crafting_production").Click("boost");
        game.Run(0.5);

        int calls = 0;
        // The two meters make two requests, and the second of them fails. Over both calls of Flush
        // each meter may still turn up only once, with the amount 1.
        var sent = game.Intercept<RemoteEnqueueRequestNotification>(fails: _ => ++calls == 2);
        game.ExpectedErrors = [];
        var meters = game.Game.Mvc.View.Mediator<AnalyticsMetersMediator>()!;
        meters.Flush();
        meters.Flush();
        game.Step();
        Assert.That(game.ExpectedErrors.Single(), Does.Contain("Sending Custom meter failed"));
        // The order of the two meters is left open.
        Assert.That(
            sent.Select(request => (AnalyticsMeterData)request.RequestData).Select(meter => $"{meter.MeterName} {meter.Amount}"),
            Is.EquivalentTo(["HCBoostProduction 1", "HCBoostSubLevelCraftingProduction 1"]));
    }

    [Test]
    public void AQuestStartsOnlyWhileTheGameRunsAndAFailingDestinationIsLogged()
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = "[online]\nanalytics.trackevents = yes" });
        var (events, quest) = (game.Game.Mvc.View.Mediator<AnalyticEventsMediator>()!, game.World.Quests.GetEntryByDefinition(4452)!);
        // Requests for level 9 fail, so the quest events go through and the last notification of
        // this test does not.
        var sent = game.Intercept<RemoteEnqueueRequestNotification>(request => request.RequestData is AnalyticsEventData { Level: 9 });
        typeof(QuestItem).GetProperty(nameof(quest.ViewState))!.SetValue(quest, QuestViewState.Running);
        // Both changes lead to Running, but only one of them may be told as a start.
        foreach (var previous in new[] { QuestViewState.Undefined, QuestViewState.Waiting })
            events.HandleNotification(new QuestViewStateChangedNotification { QuestItem = quest, PreviousViewState = previous });
        Assert.That(Events(sent), Is.EqualTo([$"Quest:Started:{quest.Definition.LocalizationTag}:id_is_4452:user_level_is_1"]));

        // Errors logged from here on are gathered in this list, so the failure can be read from it
        // below.
        game.ExpectedErrors = [];
        events.HandleNotification(new UserLeveledUpNotification { Level = 9 });
        game.Step();
        Assert.That(game.ExpectedErrors.Single(), Does.Contain("Sending Custom event failed"));
    }

    /// <summary>
    /// A value that reads as a number keeps its key, even with a thousands separator or with
    /// brackets and an exponent. Any other value stands alone after the colon, so an empty one
    /// leaves just "A:".
    /// </summary>
    [TestCase("1,000", "A:key_is_1,000")]
    [TestCase("(1e3)", "A:key_is_(1e3)")]
    [TestCase("", "A:")]
    public void OnlyNumbersKeepTheirKey(string value, string text) =>
        Assert.That(AnalyticEventsMediator.GetAnalyticsString(["A"], [new("key", value)]), Is.EqualTo(text));

    private static T Item<T>(RootDefinition definition)
        where T : RootItem
    {
        // Items outside the world are numbered through all tests, and would now and then pass for one of the castle.
        var item = ItemManager.CreateMemory<T>(definition)!;
        // Counting down from the top keeps clear of the low ids: definition 12 gives 4294967283.
        // Two items of one definition share their id.
        item.Id = uint.MaxValue - definition.Id;
        return item;
    }

    /// <summary>
    /// Keeps the order of sending and passes over requests that carry other data, such as meters.
    /// </summary>
    private static IEnumerable<string> Events(List<RemoteEnqueueRequestNotification> sent) =>
        sent.Select(request => request.RequestData).OfType<AnalyticsEventData>().Select(data => data.Event!);
}

using static Tormelin.Tests.FestivePages;

namespace Tormelin.Tests;

public sealed class CampaignsTest
{
    /// <remarks>The days lie on both sides of every beginning and end. Each is reached once with a restart and once without.</remarks>
    [Test]
    public void EveryFestiveDayComesEndsAndComesAgainAndWhatWasBoughtStays([Values(0, 1)] int firstRestart)
    {
        (string Day, string Running)[] calendar =
        [
            ("2026-01-06", "snow_days gundo"), ("2026-01-07", "gundo"), ("2026-01-08", ""), ("2026-01-15", "coin_day"), ("2026-01-17", ""),
            ("2026-01-26", "gem_day"), ("2026-02-01", "gundo"), ("2026-03-01", "gundo"), ("2026-03-31", ""),
            ("2026-04-16", "helping_basket coin_day"), ("2026-05-31", ""), ("2026-06-01", "summer_lawn gundo"),
            ("2026-08-31", "summer_lawn"), ("2026-09-01", "gundo"), ("2026-10-19", ""), ("2026-10-25", "lantern_night gem_day"),
            ("2026-11-10", "lantern_night"), ("2026-11-11", ""), ("2026-12-31", "snow_days"), ("2027-01-01", "snow_days gundo"),
            ("2027-04-10", "helping_basket"), ("2027-06-10", "summer_lawn"), ("2027-10-20", "lantern_night"), ("2027-11-20", ""),
        ];
        Dictionary<(string Day, string Festival), string> timesLeft = new()
        {
            [("2026-01-06", "snow_days")] = "11:59:",
            [("2026-01-15", "coin_day")] = "1d 11h",
            [("2026-06-01", "summer_lawn")] = "91d 11h",
            [("2026-12-31", "snow_days")] = "6d 11h",
            [("2027-10-20", "lantern_night")] = "21d 11h",
        };
        using var game = HeadlessGame.Start();
        Grow(game);
        foreach (var (index, (day, names)) in calendar.Index())
        {
            var away = DateTimeOffset.Parse($"{day}T12:00Z", null) - game.Now;
            if (index % 2 == firstRestart)
            {
                game.Restart(away);
            }
            else
            {
                game.Skip(away);
                game.Send(new ScenicFocusRegainedNotification());
            }

            game.Run(1.2);
            game.CloseWindows();
            var running = $"{names} lighthouse_days".Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Find).ToList();
            Assert.That(Festivals.Where(festival => game.IsOpen(festival.Icon)), Is.EquivalentTo(running), day);
            Assert.That(IsGundoThere, Is.EqualTo(names.Contains("gundo")), day);
            Assert.That(SceneObject.Find("drifting_sheet") != null, Is.EqualTo(names.Contains("lantern")), day);
            foreach (var festival in running)
            {
                var window = Open(game, festival);
                Assert.That(window.Has("offers") ? window["offers"].Rows.Count : 0, Is.EqualTo(festival.Offers), day);
                if (timesLeft.TryGetValue((day, festival.Name), out string? left))
                    Assert.That(window.Text("time"), Does.StartWith(left), day);
                game.CloseWindows();
            }

            if (day == "2026-06-01")
                BuyHut(game);
            Assert.That(game.Offer("buy beachhut01").State == OfferState.NoRequirements, Is.Not.EqualTo(names.Contains("summer")), day);
        }

        Assert.That(game.IsSeen(game.Building("beachhut01")));
    }

    [Test]
    public void DaysFromAClockThatWasAheadEndWithTheServicesNextAnswerAndComeAgainInTheirTime([Values] bool restarts)
    {
        using var game = Start("lantern_night");
        var present = Days();
        game.Skip(TimeSpan.FromDays(-100));
        Assert.That(Days(), Is.EqualTo(present), "without an answer");
        game.Send(new ScenicFocusRegainedNotification());
        game.Run(0.5);
        Assert.That(Days().Select(days => days.Name), Is.EquivalentTo(["lighthouse_days", "summer_lawn"]));

        if (restarts)
        {
            game.Restart(TimeSpan.FromDays(100));
        }
        else
        {
            game.Skip(TimeSpan.FromDays(100));
            game.Send(new ScenicFocusRegainedNotification());
            game.Run(0.5);
        }

        Assert.That(Days(), Is.EquivalentTo(present));
        game.Restart(TimeSpan.FromDays(365));
        game.Restart(TimeSpan.FromDays(-365));
        Assert.That(Days(), Is.EquivalentTo(present), "not those of the next year beside them");

        List<(string Name, long End)> Days() =>
            [.. game.World.Campaigns.Where(item => item is not CampaignFloatingItem).Select(item => (item.Definition.Name, item.Expired))];
    }

    [Test]
    public void DaysThatHaveBegunGoOnWhereItIsStillTheEveBefore([Values] bool wasClockAhead)
    {
        using var game = HeadlessGame.Start(new GameSetup { Date = new(2026, 11, 30, 2, 0, 0, TimeSpan.Zero) });
        foreach (int days in wasClockAhead ? new[] { 100, -100, 1 } : [1])
            Wait(days);
        game.Travel(TimeSpan.FromHours(-5));
        Wait(0);
        Assert.That(game.World.Campaigns.Select(item => item.Definition.Name), Does.Contain("snow_days"));

        void Wait(int days)
        {
            game.Skip(TimeSpan.FromDays(days));
            game.Send(new ScenicFocusRegainedNotification());
            game.Run(0.5);
        }
    }

    [TestCase(0, "1d 11h", "1d 11h")]
    [TestCase(24, "11:59:55", "11:59:45")]
    [TestCase(35, "59:55", "59:45")]
    public void TheIconCountsDownWithoutAllocating(int hours, string before, string after)
    {
        using var game = Start("coin_day");
        var icon = game.Window(Find("coin_day").Icon)["time/left"];
        var end = Find("coin_day").Setup.Date!.Value.AddHours(hours).AddSeconds(3.5);
        game.Skip(end - game.Now, seconds: 1);
        Assert.That(icon.Text(), Is.EqualTo(before));

        // In each of these long frames a new second begins; in some a passer-by may have a wish.
        long least = Enumerable.Range(0, 10).Min(_ =>
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            game.Step(1);
            return GC.GetAllocatedBytesForCurrentThread() - allocated;
        });
        Assert.That(least, Is.Zero);
        Assert.That(icon.Text(), Is.EqualTo(after));
    }

    [Test]
    public void ADayWaitsForItsLevelAlsoBehindAWindowAndTakesItsWindowWithIt()
    {
        using var game = HeadlessGame.Start(Find("gundo").Setup);
        var (begun, ended) = (game.Listen<CampaignBecameActiveNotification>(), game.Listen<CampaignBecameInactiveNotification>());
        game.Give("quiet_sunday");
        game.Run(1.2);
        Assert.That(begun, Is.Empty, "neither news nor what needs a level");

        ShopPages.Send(game, ViewEventAction.SelectOverview);
        game.Window(ShopPages.Overview);
        game.SetStock("level", 6);
        game.Run(2.2);
        game.CloseWindows();
        Assert.That(begun.Select(it => it.Campaign.Definition.Name), Is.EquivalentTo(["gundo", "quiet_sunday"]));
        var column = game.Window("hud_base")["container"].Rows;
        Assert.That(column.OrderByDescending(icon => icon.Point.Y).Select(icon => icon.Object),
            Is.EqualTo([game.Window(StarterPack).Object, game.Window(Find("gundo").Icon).Object]));

        var window = Open(game, Find("gundo"));
        Assert.That(window["offers"].Rows, Has.Count.EqualTo(1));
        Assert.That(window.Text("time"), Does.StartWith("11:59:"));
        game.Send(new CampaignOpenNotification { Campaign = begun[0].Campaign, CustomAsset = "snow_days01" });
        game.Skip(TimeSpan.FromHours(12));
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
        Assert.That(ended.Single().Campaign.DefinitionId, Is.EqualTo(game.Definition<CampaignDefinition>("gundo").Id));
    }

    [Test]
    public void ACampaignHandsOnUnknownButtonsAndEndsWithTheBuildingThatItWatches()
    {
        using var game = HeadlessGame.Start();
        var sunday = game.Definition<CampaignDefinition>("quiet_sunday");
        // Each game reads its own definitions.
        sunday.RequirementsIds = [game.Definition<RequirementDefinition>("no_cottage_stands").Id];
        var (custom, ended) = (game.Listen<ScenicDefaultCustomEventNotification>(), game.Listen<CampaignBecameInactiveNotification>());
        game.Give(sunday.Name);
        game.Run(1.2);
        game.Send(new CampaignOpenNotification { Campaign = game.World.Campaigns.GetEntryByDefinition(sunday) });
        var window = game.Window("popup_quiet_sunday01_teaser");
        var button = window.Get<ButtonCustomEvent>("close");
        (button.OnClickEvent, button.StringParameter) = (ViewEventAction.Apply, "tea");
        window.Click("close");
        Assert.That((custom.Single().Event, custom[0].Parameter, ended.Count), Is.EqualTo((ViewEventAction.Apply, "tea", 0)));

        game.Build("cottage01");
        game.Run(2);
        Assert.That((ended.Count, game.IsOpen("popup_quiet_sunday01_teaser")), Is.EqualTo((1, false)));
    }

    [Test]
    public void GundoShowsHisPocketsAndSellsAgainAndAgain()
    {
        using var game = Start("gundo");
        game.RunUntil(() => IsGundoThere);
        game.SetStock("coins", 500);
        long timber = game.Stock("timber");
        var belly = Playfield.ToWorld(-3, -11, height: 1);
        PlacingPages.StartTool(game);
        game.Tap(belly);
        game.Run(0.5);
        Assert.That(game.OpenWindows, Is.EqualTo([PlacingPages.Tool]));
        game.Press(Keys.Escape);
        game.Window("hud_base");

        game.Tap(belly);
        for (int i = 0; i < 2; i++)
        {
            game.Window("popup_resourcesbundle02")["offers"].Row("A small tree").Click("buy");
            game.Window(ShopPages.Offer + "_resource03").Click("buy");
            game.Window("popup_prompt_generic_alert_default");
            game.Press(Keys.Escape);
        }

        Assert.That((game.Stock("coins"), game.Stock("timber")), Is.EqualTo((20, timber + 120)));
        game.Window("popup_resourcesbundle02").Click("shop");
        game.Window(ShopPages.Shelf)["grid"].Row("A small tree");
        game.Press(Keys.Escape);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
    }

    [Test]
    public void GuestsFollowTheFinishedSummerThings()
    {
        Assert.That(Enumerable.Range(0, 8).Select(count => CampaignSummerEventMediator.GetCitizenAmount(count, 6)),
            Is.EqualTo([0, 2, 2, 4, 5, 7, 8, 8]));
        Assert.That(Enumerable.Range(0, 2).Select(count => CampaignSummerEventMediator.GetCitizenAmount(count, 1)), Is.EqualTo([0, 8]));

        using var game = Start("summer_lawn");
        var (come, gone) = (game.Listen<ScenicCitizenAddNotification>(), game.Listen<ScenicCitizenRemoveNotification>());
        game.Run(3);
        come.Clear();
        game.SetStock("coins", 1200);
        game.Build("beachhut01");
        game.Build("pool01");
        var slide = game.Build("slide01");
        game.RunUntil(() => game.IsSeen(slide) && come.Count == 4);
        Assert.That(come.Select(guest => guest.CharacterItem.Definition.Name), Is.All.EqualTo("summer_guest"));

        PlacingPages.StartTool(game);
        game.Tap(slide);
        game.Window(PlacingPages.Buttons).Click("destruct");
        game.Window("popup_prompt_destructing").Click("destruct");
        game.Run(2);
        Assert.That(gone.Select(guest => guest.CharacterItem), Is.EqualTo([come[3].CharacterItem, come[2].CharacterItem]));
    }

    [Test]
    public void GhostsKeepToTheStreetsAndLeaveWithLanternNight()
    {
        using var game = Start("lantern_night");
        game.SetStock("coins", 600);
        var arch = game.Build("lantern_arch01");
        game.RunUntil(() => game.IsSeen(arch));
        game.Run(1);
        var shapes = game.Listen<ScenicIngameIconOneShotItemNotification>();
        var ghost = SceneObject.Find("drifting_sheet")!.Get<IDisplayObject>()!;
        ghost.Transform.Object.Name = "first";
        Assert.That(SceneObject.Find("drifting_sheet"), Is.Not.Null, "a second one");
        var map = new NavigationMapStreet(game.World);
        HashSet<(int X, int Z)> visited = [];
        for (int i = 0; i < 62; i++)
        {
            visited.Add(((int)MathF.Round(ghost.Position.X + 0.5f), (int)MathF.Round(ghost.Position.Z - 0.5f)));
            for (int frame = 0; frame < 10; frame++)
                game.Step(0.1f);
        }

        Assert.That(visited, Has.Count.GreaterThan(3).And.All.Matches<(int X, int Z)>(tile => map.IsPaved(tile.X, tile.Z)));
        Assert.That(shapes.Count(shape => shape.Item == arch && shape.Asset == "Particles/halloween_ghost01"), Is.EqualTo(2));

        foreach (var street in game.World.Streets.GetSnapshot())
            game.Execute(new PlayerDebitSingleNotification { ItemId = street.Id });
        game.Run(1);
        Assert.That(ghost.Transform.Object.Active, Is.False);
        game.Skip(TimeSpan.FromDays(20));
        Assert.That(ghost.IsValid, Is.False);
    }

    [Test]
    public void TheFarLighthouseFollowsItsQuests()
    {
        using var game = HeadlessGame.Start();
        Assert.That(Shown(), Is.Empty);
        Grow(game);
        Assert.That(Shown(), Is.EqualTo(["giant_tower_small"]));
        var quest = game.World.Quests.GetEntryByDefinition(game.Definition<QuestDefinition>("quest up_up_up"))!;
        Change(() => quest.QuestTimeStart = game.World.CurrentTick);
        Assert.That(Shown(), Is.EqualTo(["giant_tower_final"]));
        Change(() => quest.QuestTimeFinished = game.World.CurrentTick);
        Assert.That(Shown(), Is.Empty);

        void Change(Action change)
        {
            var player = game.Game.Mvc.Model.RequireProxy<PlayerProxy>();
            player.Lock();
            change();
            player.Commit();
            player.Unlock();
        }

        List<string> Shown()
        {
            game.Send(new QuestViewStateChangedNotification { QuestItem = QuestPages.Quest(game, "up_up_up") });
            game.Run(0.1);
            var tower = SceneObject.Find("giant_tower_background01/islet/tower")!;
            return [.. tower.Children.Where(stage => stage.Active).Select(stage => stage.Name)];
        }
    }

    private static bool IsGundoThere => SceneObject.Find("character_orc01") != null;

    private static void BuyHut(HeadlessGame game)
    {
        game.SetStock("coins", 400);
        var card = Open(game, Find("summer_lawn"))["offers"].Rows[0];
        Assert.That(card.Text("name"), Is.EqualTo("Beach hut"));
        card.Click("buy");
        game.Window(ShopPages.Offer).Click("buy");
        game.Window(PlacingPages.Buttons).Click("apply");
        game.RunUntil(() => game.Stock("coins") < 400);
        game.Press(Keys.Escape);
        game.Run(0.5);
    }
}

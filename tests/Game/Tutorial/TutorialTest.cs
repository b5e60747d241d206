using static Tormelin.Tests.QuestPages;
using static Tormelin.TutorialStepBase;

namespace Tormelin.Tests;

public sealed class TutorialTest : IDisposable
{
    private readonly HeadlessGame game = HeadlessGame.Start(Newcomer.Setup);
    private readonly Newcomer player;

    public TutorialTest() => player = new(game);

    private IEnumerable<UISection> Lit => player.Markers.Select(marker => marker.Section);

    public void Dispose() => game.Dispose();

    [Test]
    public void TheCastleWaitsUntilBertolinHasSpokenAndHeUntilTheShopIsClosed()
    {
        var castle = game.Building("castle01");
        game.Tap(castle);
        game.Window("hud_base").Click("shop/button");
        game.Run(3);
        Assert.That((game.OpenWindows, player.Arrows.Count), Is.EqualTo((new[] { ShopPages.Overview }, 0)));
        game.Press(Keys.Escape);
        game.RunUntil(() => game.IsOpen(Description));
        game.Run(0.15);
        Assert.That(player.Arrows, Is.Empty, "none flashes before the ground is dimmed");
        game.Window(Description);
        Assert.That((game.Building("castle01"), player.Arrows.Count), Is.EqualTo((castle, 1)));
        game.CloseWindows();
        game.Tap(castle);
        game.Window(Outro);
    }

    [Test]
    public void TheShopStaysDarkOnceWhatWasAskedForStands()
    {
        foreach (string lesson in new[] { "roof_for_tilda", "smell_of_morning", "long_planks", "lamps_in_the_lane" })
        {
            player.PlayUntil(() => player.Runs(lesson) && player.TopWindow == PlacingPages.Buttons
                && !game.Window(PlacingPages.Buttons).Has("hint_blocked"));
            game.Window(PlacingPages.Buttons).Click("apply");
            while (player.Runs(lesson))
            {
                game.Step();
                Assert.That(Lit, Is.Empty, lesson);
            }
        }
    }

    [Test]
    public void BreadThatGotReadyDuringABreakIsPointedAt()
    {
        player.PlayUpTo("first_loaf");
        player.PlayUntil(() => game.Building("bakery01").ViewState == TileObjectViewState.Producing);
        game.CloseWindows();
        game.LookAt(Playfield.Middle(40, -20));
        var view = game.PointOf(default);
        game.Skip(TimeSpan.FromMinutes(5), seconds: 2);
        Assert.That(game.PointOf(default), Is.EqualTo(view), "the player may be busy elsewhere");

        game.Restart();
        player.AwaitCalm();
        Assert.That(player.Arrows, Has.Count.EqualTo(1));
    }

    [Test]
    public void EachThingOpensWithItsLesson()
    {
        player.PlayUpTo("one_warm_window");
        Assert.That(player.Bubbles.Concat(player.Icons("iteration_idle_first")), Is.Empty, "the old places keep quiet");
        game.Tap(game.Building("market_place01"));
        game.Window("popup_prompt_generic_alert_default").Click("close");

        player.PlayUntil(() => player.Runs("honest_coins"));
        var begun = game.Now;
        player.PlayThrough("honest_coins");
        Assert.That(game.Now - begun, Is.LessThan(TimeSpan.FromSeconds(45)), "the first rent comes with the roof");

        // Without news of the stalls the market has to open by its lesson alone.
        game.Game.Mvc.View.RemoveObserver(UserUpdateItemValueNotification.ID, game.Game.Mvc.View.Mediator<ScenicMarketPlaceMediator>()!);
        player.PlayUpTo("six_stalls");
        Assert.That(SceneObject.Find("market_place01_awnings") is { Active: true });

        // Whatever is upgraded, before the quest or in it, takes only its own arrows and its own marker away.
        game.Replace(game.Building("cottage01"), game.Definition<OfferDefinition>("build cottage01/2"));
        player.PlayUpTo("bigger_boots");
        Assert.That(player.Arrows, Has.Count.EqualTo(3), "two farms and the cistern");
        game.LookAt(Playfield.Middle(40, -20));
        var view = game.PointOf(default);
        game.Window("hud_base").Click("collect/button");
        game.Skip(TimeSpan.FromMinutes(5), seconds: 2);
        Assert.That(game.PointOf(default), Is.EqualTo(view), "harvests leave the camera alone");
        game.CloseWindows();
        game.Replace(game.Building("farm01"), game.Definition<OfferDefinition>("build farm01/2"));
        game.Window("hud_base").Click("collect/button");
        player.AwaitCalm();
        game.CloseWindows();
        Assert.That(player.Arrows, Has.Count.EqualTo(1));
        game.Tap(game.Building("cistern01"));
        game.Window("popup_info_production_plant");
        Assert.That(Lit, Is.EqualTo([UISection.InfoPopupUpgradeButton]));
    }

    [Test]
    public void LevelFourListsEachThingOnceAndAHalfHiddenBoxIsPointedAtFromItsFreeSide()
    {
        player.PlayUntil(() => game.Stock("level") == 4 && player.TopWindow == LevelUp);
        game.Run(3);
        Assert.That(game.Window(LevelUp).Texts.Count(text => text == "Matinee"), Is.EqualTo(1), "two offers have this name");

        player.PlayUpTo("eleven_boxes");
        var box = game.Building("boxtreasure04");
        var place = Playfield.Middle(box.PositionTileX, box.PositionTileZ);
        game.LookAt(place);
        var arrow = player.Arrows.MinBy(point => System.Numerics.Vector2.Distance(point, game.PointOf(place)));
        Assert.That(arrow.X, Is.LessThan(game.PointOf(place).X));

        game.Click(arrow);
        Assert.That(game.Window("popup_prompt_destructing").Texts, Does.Contain("Clear away").And.Not.Contain("Take it down?"));
    }

    /// <summary>Right after the first click the old castle is still there, a little later the new one stands in its place.</summary>
    [Test]
    public void ADoubleClickRaisesTheFirstCastleAndOpensNothing([Values(0, 5, 12)] int framesBetween)
    {
        player.PlayUpTo("one_warm_window");
        var castle = game.Facade.RepresentationManager.GetItemRepresentation(game.Building("castle01"))!;
        game.LookAt(castle.Transform.Position);
        game.Step();
        game.DoubleClick(game.PointOf(castle.Transform.Position + new System.Numerics.Vector3(0, castle.Size.Y / 3, 0)), framesBetween);
        game.Run(0.5);
        Assert.That(player.TopWindow, Is.Null);
        game.Window(Outro);
    }

    [Test]
    public void WithoutCoinsHomesOrGemsItGoesOn()
    {
        player.PlayUntil(() => player.Runs("honest_coins") && player.TopWindow == null && player.Arrows is [_]);
        TakeDown(game.Building("cottage01"));
        TakeDown(game.Building("farm01"));
        game.SetStock("coins", 0);
        game.SetStock("gems", 0);

        game.Window("hud_base").Click("shop/button");
        game.Window(ShopPages.Overview).Row("Homes").Click();
        game.Window(ShopPages.Shelf)["grid"].Row("Free").Click();
        game.Window(ShopPages.Offer).Click("buy");
        game.Window(PlacingPages.Buttons).Click("apply");
        Assert.That(game.Offer("spare_cottage").State, Is.Not.EqualTo(OfferState.OK), "one is enough");

        player.PlayUpTo("sharp_teeth");
        game.SetStock("gems", 0);
        player.PlayThrough("first_loaf");
    }

    [Test]
    public void WithEmptyPocketsAtEachLessonItGoesOn()
    {
        HashSet<string> begun = [];
        while (!begun.Contains("quest grandmas_reeds"))
        {
            player.PlayUntil(() => player.TopWindow == null && player.Running.Exists(begun.Add));
            foreach (string thing in new[] { "coins", "gems", "timber", "wheat", "water", "bread" })
                game.SetStock(thing, 0);
        }

        player.PlayThrough("grandmas_reeds");
    }

    [Test]
    public void WhatALessonNeedsAndIsTakenDownIsBoughtAgain()
    {
        (string Lesson, string Gone)[] cases =
        [
            ("honest_coins", "cottage01"), ("rolled_up_sleeves", "sawpit01"), ("sharp_teeth", "sawpit01"), ("first_loaf", "bakery01"),
            ("bigger_boots", "cottage01 farm01 cistern01"),
        ];
        foreach (var (lesson, gone) in cases)
        {
            player.PlayUntil(() => player.Runs(lesson) && player.TopWindow == null && player.Arrows is not []);
            // A site can't be taken down.
            game.Skip(TimeSpan.FromMinutes(2));
            foreach (var building in game.World.TileObjects.GetSnapshot().Where(item => gone.Split(' ').Contains(item.Definition.Name)))
                TakeDown(building);
            // An arrow may stay a moment longer than its building.
            game.Run(1);
            Assert.That(Lit, Is.EqualTo([UISection.ShopHudButton]), lesson);
            Assert.That(player.Arrows, Is.Empty, lesson);
        }

        player.PlayThrough("bigger_boots");
        Assert.That(game.World.TileObjects.Where(item => item.Definition.Name is "farm01" or "cottage01"), Is.Empty, "one of each will do");
    }

    [Test]
    public void AllSawpitsAndCottagesThatThereCanBeDoNotBlockTheirLessons()
    {
        player.PlayUpTo("bit_to_the_left");
        foreach (var thing in game.World.TileObjects.GetSnapshot().Where(IsLitter))
            TakeDown(thing);
        game.SetStock("coins", 1000);
        foreach (string name in Enumerable.Repeat("sawpit01", 3).Concat(Enumerable.Repeat("cottage01", 7)))
            game.Build(name);
        game.Skip(TimeSpan.FromMinutes(2));
        player.PlayUpTo("rolled_up_sleeves");
        TakeDown(game.Building("sawpit01"));
        player.PlayThrough("lamps_in_the_lane");
        Assert.That(game.World.TileObjects.Count(item => item.Definition.Name == "cottage01"), Is.EqualTo(8));
    }

    [Test]
    public void WhatIsDoneEarlyCountsAndAFinishedSawpitLeadsToAnother()
    {
        game.Window(Description).Click("shut");
        game.SetStock("coins", 1000);
        foreach (string name in new[] { "cottage01", "cottage01", "bakery01", "sawpit01", "path01", "path01", "path01", "path01" })
            game.Build(name);
        foreach (var thing in game.World.TileObjects.GetSnapshot().Where(IsLitter))
            TakeDown(thing);
        game.Window("hud_base").Click("news");
        game.Restart(TimeSpan.FromDays(1));

        player.PlayUntil(() => player.TopWindow != null && Quest(game, "smell_of_morning").ViewState == QuestViewState.Yield);
        Assert.That(game.Window(Description).Text("bubble"), Does.StartWith("I sleep on flour sacks"), "the wish comes before the thanks");
        game.Window(Description).Click("next");
        Assert.That(game.Window(Outro).Text("bubble"), Does.StartWith("Warm bricks"));

        player.PlayUpTo("rolled_up_sleeves");
        Assert.That((player.Arrows.Count, Lit.Single()), Is.EqualTo((0, UISection.ShopHudButton)));
        player.PlayThrough("grandmas_reeds");
        Assert.That((player.Arrows.Count, player.Markers.Count), Is.EqualTo((0, 0)));
    }

    [Test]
    public void ASeriesFollowsTheLevelsAndLeavesTheMarkersOfOthers()
    {
        player.PlayUpTo("smell_of_morning");
        var guide = game.Game.Mvc.View.Mediator<TutorialMediator>()!;
        Assert.That(() => new TutorialStepUpgradeSeriesBuilding(guide, [TargetDefinitionId.Farm]), Throws.ArgumentException);

        var series = new TutorialStepUpgradeSeriesBuilding(
            guide, [TargetDefinitionId.Cistern, TargetDefinitionId.Farm, TargetDefinitionId.FarmLevel2]);
        series.OnEnable();
        player.AwaitCalm();
        Assert.That(player.Arrows, Has.Count.EqualTo(1), "over the farm, the highest of the series that stands");

        game.SetStock("level", 3);
        game.Replace(game.Building("farm01"), game.Definition<OfferDefinition>("build farm01/2"));
        series.OnTileObjectViewStateChange(
            new() { TileObjectItem = game.Building("farm01/2"), ViewState = TileObjectViewState.Constructing });
        player.AwaitCalm();
        game.CloseWindows();
        Assert.That((player.Arrows.Count, Lit.Single()), Is.EqualTo((0, UISection.ShopHudButton)));
    }

    private bool IsLitter(TileObjectItem item) => item.IsPartlyInsideOwningPlayfieldZones(game.World.Playfields.First!)
        && (item.Definition.Name == "shroom01" || item.Definition.Name.StartsWith("boxtreasure", StringComparison.Ordinal));

    private void TakeDown(TileObjectItem item)
    {
        game.Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = item, BehaviourTreeEvent = new RemoveEvent() });
        game.Skip(TimeSpan.FromMinutes(1));
        game.RunUntil(item.IsArchived, seconds: 5);
        game.CloseWindows();
    }
}

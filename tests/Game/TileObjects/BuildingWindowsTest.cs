using System.Numerics;
using static Tormelin.Tests.TileObjectPages;

namespace Tormelin.Tests;

public sealed class BuildingWindowsTest
{
    [TestCase("cottage01", "popup_info_production")]
    [TestCase("dragonnest01", "popup_info_production_monster")]
    [TestCase("light_foundation", "popup_info_upgrade_small_advanced")]
    [TestCase("bakery01", "popup_info_crafting_idle")]
    public void AnUpgradeIsPaidOnceAndClosesTheWindow(string name, string window)
    {
        using var game = Rich(HeadlessGame.Start());
        var building = Stand(game, name);
        Open(game, building);
        var button = game.Window(window).Hover("upgrade").Point;
        long before = game.Stock("timber") + game.Stock("stone");
        long price = game.Offer(building.Definition.GetOwningOffersByFamily(Family.OfferConstruct)[0].Name).Invoices
            .Where(line => line.FeeDefinition.Name is "timber" or "stone").Sum(line => line.TotalFeeAmount);
        game.Click(button);
        game.Run(0.1);
        Assert.That((building.FloatingUpgradedTo.First != null, game.IsOpen(window)), Is.EqualTo((true, false)));
        game.Click(button);
        Assert.That(game.Stock("timber") + game.Stock("stone"), Is.EqualTo(before - price));
    }

    [Test]
    public void ALockedUpgradeNamesItsLevelAndHasNoButton()
    {
        using var game = HeadlessGame.Start();
        Open(game, Stand(game, "cottage01"));
        var window = game.Window("popup_info_production");
        Assert.That(window.Texts, Has.Member("Upgrade once you reach level 3").And.Member("Rent is coming"));
        Assert.That(window.Has("upgrade"), Is.False);
    }

    [Test]
    public void HurryingGetsCheaperAndIsNeitherFreeNorPaidTwice()
    {
        using var game = Rich(HeadlessGame.Start());
        var nest = game.Build("dragonnest01");
        Open(game, nest);
        var window = game.Window("popup_info_construction_monster");
        game.SetStock("gems", 0);
        Assert.That(window.Text("boost"), Does.EndWith("2"));
        window.Click("boost");
        game.Window("popup_prompt_deficiency").Click("close");
        Assert.That(nest.ViewState, Is.EqualTo(TileObjectViewState.Constructing));

        game.Skip(TimeSpan.FromMinutes(70));
        game.Run(1);
        game.SetStock("gems", 5);
        var button = window.Hover("boost").Point;
        for (int i = 0; i < 6; i++)
            game.Click(button);
        game.RunUntil(() => nest.ViewState != TileObjectViewState.Constructing);
        Assert.That(game.Stock("gems"), Is.EqualTo(4));
    }

    private static void BringUnder(HeadlessGame game, TileObjectItem building, Vector2 point)
    {
        var figure = game.Facade.RepresentationManager.GetItemRepresentation(building)!;
        var camera = game.Facade.CameraManager.MainCamera;
        var wall = figure.Transform.Position + new Vector3(0, figure.Size.Y / 3, 0);
        game.LookAt(camera.Position + wall - camera.ScreenToWorldPoint(new Vector3(point, 0)));
    }

    [Test]
    public void ADoubleClickOnABuildingPressesNothingInItsWindow()
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "cottage01");
        Open(game, home);
        var button = game.Window("popup_info_production").Hover("boost").Point;
        game.CloseWindows();
        BringUnder(game, home, button);
        long gems = game.Stock("gems");
        game.Click(button);
        game.Run(0.2);
        game.Click(button);
        game.Run(0.2);
        Assert.That((game.Stock("gems"), game.IsOpen("popup_info_production")), Is.EqualTo((gems, true)));
    }

    [Test]
    public void ADoubleClickThatClosesAWindowTapsNothingBehindIt()
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "cottage01");
        Open(game, home);
        var button = game.Window("popup_info_production").Hover("close").Point;
        BringUnder(game, home, button);
        game.Click(button);
        game.Run(0.2);
        game.Click(button);
        game.Run(0.5);
        Assert.That(game.IsOpen("popup_info_production"), Is.False);
        game.Click(button);
        game.Window("popup_info_production");
    }

    [Test]
    public void ADoubleClickCollectsAndOpensNothing([Values] bool onBubble)
    {
        using var game = HeadlessGame.Start();
        var home = Stand(game, "cottage01");
        game.Move(Stand(game, "cottage01"), home.PositionTileX - 2, home.PositionTileZ + 2);
        game.Skip(TimeSpan.FromHours(1));
        game.Run(1);
        var bubble = Town.Icons().Where(icon => icon.Name.StartsWith("icon_softcurrency", StringComparison.Ordinal))
            .MinBy(icon => icon.Transform.Position.Y)!;
        // It begins at the roof.
        var place = onBubble ? bubble.GetAllBelow<BoxCollider>().Single().Bounds.Center : bubble.Transform.Position;
        long coins = game.Stock("coins");
        game.LookAt(place);
        game.DoubleClick(game.PointOf(place), framesBetween: 6);
        game.Run(0.5);
        Assert.That((game.Stock("coins"), game.IsOpen("popup_info_production")), Is.EqualTo((coins + 9, false)));
    }

    /// <param name="height">On the bubble; below it stands the workshop.</param>
    [Test]
    public void ADoubleClickCollectsFromAWorkshopAndAsksForTheNextOrder([Values(-0.5f, 0.5f, 0.95f)] float height)
    {
        using var game = Rich(HeadlessGame.Start());
        var bakery = Stand(game, "bakery01");
        Open(game, bakery);
        game.Window("popup_info_crafting_idle").Click("make");
        game.Skip(TimeSpan.FromHours(1));
        game.Run(1);
        var bubble = Town.Icons().Single(icon => icon.Name.StartsWith("icon_collect", StringComparison.Ordinal));
        var box = bubble.GetAllBelow<BoxCollider>().Single().Bounds;
        var place = box.Center with { Y = float.Lerp(box.Min.Y, box.Max.Y, height) };
        game.LookAt(place);
        game.DoubleClick(game.PointOf(place), framesBetween: 5);
        game.Window("popup_info_crafting_idle");
    }

    [Test]
    public void AWindowClosesWhenItsProductionEnds()
    {
        using var game = Rich(HeadlessGame.Start());
        Open(game, Stand(game, "cottage01"));
        game.Window("popup_info_production");
        game.Skip(TimeSpan.FromHours(1));
        Assert.That(game.IsOpen("popup_info_production"), Is.False);
    }

    [Test]
    public void AWorkshopMayStackASecondWindowWhichClosesFirst()
    {
        using var game = Rich(HeadlessGame.Start());
        Open(game, Stand(game, "bakery01"));
        var button = game.Window("popup_info_crafting_idle").Get<ButtonCustomEvent>("ingredients/good");
        button.StringParameter = "popup_info_crafting_idle_advanced";
        button.Trigger();
        game.Window("popup_info_crafting_idle_advanced");
        game.Press(Keys.Escape);
        Assert.That(game.OpenWindows.Last(), Is.EqualTo("popup_info_crafting_idle"));
    }

    [Test]
    public void APitWithoutMossHandsLeadsToTheirHillOrHall()
    {
        using var game = Rich(HeadlessGame.Start());
        var pit = Grow(game, Stand(game, "sawpit01"));
        var looks = game.Listen<ScenicCameraFocusTileObjectNotification>();
        AskTheWay();
        Assert.That(looks.Select(look => look.TileObjectItem), Is.EqualTo(new[] { game.Building("moss_site") }));
        Assert.That(game.IsOpen("popup_info_production"), Is.False);

        Grow(game, Uncover(game, "moss_site"), times: 2);
        game.SetStock("moss_hands", 0);
        AskTheWay();
        game.Window("popup_info_main_building_goblin");

        void AskTheWay()
        {
            Open(game, pit);
            game.Window("popup_info_production").Click("upgrade");
            game.Window("popup_prompt_deficiency_workforce_goblin").Click("where");
            game.Run(1);
        }
    }

    [Test]
    public void APriceNamesTheSourceOfAGoodAndCountsAgainAfterwards()
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "cottage01");
        game.SetStock("timber", 2);
        Open(game, home);
        var window = game.Window("popup_info_production");
        window["prices"].Row("2 / 6").Click("good");
        var prompt = game.Window("popup_prompt_info_resource");
        Assert.That(prompt.Texts, Has.Member("Sawpit"));
        game.SetStock("timber", 6);
        prompt.Click("close");
        game.Run(0.2);
        Assert.That(window["prices"].All("enough"), Has.Count.EqualTo(2));
    }

    [Test]
    public void EveryGoodLeadsToWhereItComesFrom()
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 30 });
        var explained = game.Facade.DefinitionManager.Resources.Entries
            .Where(good => game.Game.I18nManager.HasText(good.LocalizationTag + "_hint"));
        Assert.That(
            explained.Where(good => !LeadsOn(good)).Select(good => good.Name),
            Is.EquivalentTo((string[])["hands", "moss_hands", "market_license", "joy", "folk", "satisfaction", "wheel_coin"]),
            "these are no goods, and words say it all");
        game.SetStock("level", 2);
        Assert.That(LeadsOn(game.Definition<ResourceDefinition>("repair_kit")), Is.False, "its shelf is still closed");

        bool LeadsOn(ResourceDefinition good)
        {
            game.Send(new ScenicOpenPromptNotification(
                new ScenicPromptCurrencyInfoViewComponent(game.Facade, game.Game.Mvc.Controller, "popup_prompt_info_resource", "", good)));
            var prompt = game.Window("popup_prompt_info_resource");
            bool leadsOn = prompt.Has("sources");
            prompt.Click("close");
            game.Run(0.2);
            return leadsOn;
        }
    }

    [Test]
    public void ThePromptOnAGoodOpensAlsoIfItsCardsCannotBeMade()
    {
        using var game = HeadlessGame.Start();
        game.ExpectedErrors = [];
        var timber = game.Definition<ResourceDefinition>("timber");
        game.Send(new ScenicOpenPromptNotification(
            new ScenicPromptCurrencyInfoViewComponent(game.Facade, game.Game.Mvc.Controller, "popup_prompt_info_resource", "", timber)));
        var dialogue = game.Window("popup_prompt_info_resource").Get<DialoguePromptResourceInfo>();
        dialogue.Unload();
        dialogue.ItemBlueprint = new SceneObject("bare");
        dialogue.SetData(new Dictionary<string, object> { ["resource"] = timber, ["offers"] = new[] { game.Offer("golden_deed1") } });
        bool isLoaded = false;
        dialogue.OnLoadComplete += _ => isLoaded = true;
        dialogue.Load(game.Facade);
        game.RunUntil(() => isLoaded);
        game.Run(0.1);
        Assert.That(game.ExpectedErrors, Has.One.Contains("Instance with offers is null!"));
    }

    [Test]
    public void AnEventForWhatIsNoTileObjectIsLogged()
    {
        using var game = HeadlessGame.Start();
        game.ExpectedErrors = [];
        var offer = game.Offer("golden_deed1");
        game.Send(new ScenicTileObjectFireEventNotification { Item = offer, BehaviourTreeEvent = new CancelEvent() });
        game.Run(0.1);
        Assert.That(game.ExpectedErrors, Has.One.Contains("Item: null. Event: CancelEvent. Offer is: null."));
    }

    [Test]
    public void ABrokenHomeIsRepairedForCoins()
    {
        using var game = HeadlessGame.Start();
        var home = Break(game);
        Open(game, home);
        long coins = game.Stock("coins");
        game.Window("popup_info_damaged").Click("repair");
        game.RunUntil(() => home.ViewState == TileObjectViewState.Repairing);
        Assert.That(game.Stock("coins"), Is.EqualTo(coins - 55));
    }

    [Test]
    public void AWorkshopSellsWhatIsMissingAndBakesAnOldRecipeWithoutLosingItsLevel()
    {
        using var game = Rich(HeadlessGame.Start());
        var bakery = Grow(game, Stand(game, "bakery01"), times: 2);
        game.SetStock("wheat", 1);
        Open(game, bakery);
        var window = game.Window("popup_info_crafting_idle");
        window.Click("tabs/000/closed");
        long coins = game.Stock("coins");
        window.Click("ingredients/buy");
        game.Run(0.2);
        Assert.That((game.Stock("wheat"), game.Stock("coins"), bakery.ViewState), Is.EqualTo((4L, coins - 18, TileObjectViewState.Idle)));

        window.Click("make");
        game.RunUntil(() => bakery.ViewState == TileObjectViewState.Producing);
        Assert.That(game.Stock("wheat"), Is.Zero);
        Open(game, bakery);
        game.Window("popup_info_crafting_production").Click("upgrade");
        Assert.That(bakery.FloatingUpgradedTo.First!.Definition.BuildingLevel, Is.EqualTo(4));
    }

    [Test]
    public void APatchIsSownAndItsCropCannotBeUpgradedAway()
    {
        using var game = Rich(HeadlessGame.Start(), level: 3);
        var patch = Stand(game, "patch01");
        Open(game, patch);
        var window = game.Window("popup_info_plant_patch_overview");
        Assert.That((window["grid"].Rows.Count, window.All("sow").Count), Is.EqualTo((6, 1)));
        window.Click("sow");
        var bed = patch.FloatingUpgradedTo.First!;
        game.RunUntil(() => bed.ViewState == TileObjectViewState.Producing);
        Open(game, bed);
        Assert.That(game.Window("popup_info_production_plant").Has("upgrade"), Is.False);
    }

    [Test]
    public void ABirdMovesInAndIsLetGo()
    {
        using var game = HeadlessGame.Start();
        Open(game, BuyBird(game));
        long joy = game.Stock("joy");
        var window = game.Window("popup_info_birdcage_overview");
        Assert.That(window.Texts, Has.Member("Robin"));
        window.Click("normal");
        window.Click("release");
        game.Window("popup_prompt_generic_apply_cancel_no_icon").Click("ok");
        game.Run(0.2);
        Assert.That((game.Stock("joy"), window.All("invite").Count), Is.EqualTo((joy - 8, 3)));
    }
}

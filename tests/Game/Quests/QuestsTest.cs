using static Tormelin.Tests.QuestPages;

namespace Tormelin.Tests;

public sealed class QuestsTest
{
    [Test]
    public void TheStoryEndsWithSeveralPagesAndTheBookTellsAPauseFromTheEnd()
    {
        using var game = HeadlessGame.Start();
        Open(game, "hundredth_window", Outro);
        foreach (string words in new[] { "It is yours", "Come, look out", "One hundred", "The story is told" })
        {
            Assert.That(game.Window(Outro).Text("bubble"), Does.StartWith(words));
            game.DoubleClick(game.Window(Outro).Hover("next").Point, framesBetween: 8);
        }

        foreach (int level in new[] { 28, 29 })
        {
            game.CloseWindows();
            OpenEmptyBook(game, level);
            Assert.That((game.Window(Book).Has("pause"), game.Window(Book).Has("end")), Is.EqualTo((level < 29, level == 29)));
        }
    }

    [Test]
    public void TheBookSaysWhereGoodsCanBeHandedOverNow()
    {
        using var game = HeadlessGame.Start();
        foreach (int bread in new[] { 7, 8 })
        {
            OpenBook(game, bread, "wishes", "donkeys_list", "feast");
            Assert.That(game.Window(Book)["grid"].Row("Tables in the lane").Has("give"), Is.EqualTo(bread == 8));
            game.CloseWindows();
        }
    }

    [Test]
    public void TheGameStaysDimmedWhileOneWindowLeadsToTheNext()
    {
        using var game = HeadlessGame.Start(Story);
        game.Window(Description).Click("next");
        game.Window(Description).Hover("next");
        (game.Backend.Input.MouseDown, game.Backend.Input.MouseUp) = (true, true);
        game.Step();
        (game.Backend.Input.MouseDown, game.Backend.Input.MouseUp) = (false, false);
        for (int frame = 0; frame < 3; frame++)
        {
            game.Step(0.16f);
            Assert.That(game.Backend.Frame.Batches.Select(batch => batch.Texture), Does.Contain(Texture.Screen));
        }

        game.Window(Tasks);
    }

    [Test]
    public void ThanksThatComeByThemselvesWaitForTheMistAndForOpenWindows()
    {
        using var game = HeadlessGame.Start(Story);
        game.Window(Description).Click("shut");
        LightFirstWindow(game);
        game.SetStock("level", 24);
        game.SetStock("coins", 4_000);
        TileObjectPages.BuyLandOf(game, "star_ruin");
        game.Run(Fading.Seconds - 0.5);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
        game.Window("hud_base").Click("shop/button");
        game.Run(3);
        Assert.That(game.OpenWindows, Is.EqualTo([ShopPages.Overview]));
        game.Press(Keys.Escape);
        game.Window(Outro).Click("shut");

        // A level that is reached while they wait is celebrated too, and who asks for them in the book gets them at once.
        game.Restart();
        game.Give("xp", 25);
        OpenBook(game);
        game.Run(3);
        game.Window(Book)["grid"].Rows.MaxBy(row => row.Point.Y)!.Click();
        game.RunUntil(() => game.IsOpen(Outro), seconds: 0.5);
        game.Window(Outro).Click("shut");
        game.Window(LevelUp).Click("take");
        game.Run(2);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
    }

    [Test]
    public void ALevelIsNotCelebratedOverTheShopToWhichATaskLeads()
    {
        using var game = HeadlessGame.Start(Story);
        game.Window(Description).Click("shut");
        Open(game, "honest_coins", Tasks);
        var tasks = game.Window(Tasks)["tasks"];
        game.Give("xp", 25);
        game.Run(1);
        tasks.Rows.First().Click("show");
        game.Run(2);
        Assert.That(game.OpenWindows, Is.EqualTo([ShopPages.Shelf]));
        game.Press(Keys.Escape);
        game.Window(LevelUp);
    }

    [Test]
    public void ThanksComeBeforeAPromptAboutLand()
    {
        using var game = HeadlessGame.Start();
        PlacingPages.TapMeadow(game);
        game.Window("popup_prompt_requirement_zone");
        Open(game, "smell_of_morning", Outro);
        game.Window(Outro).Click("next");
    }

    [Test]
    public void BertolinLetsThePlayerSeeHisIslandAtTheStartButNotBetweenQuests()
    {
        using var game = HeadlessGame.Start(Story);
        game.Run(1);
        Assert.That(game.IsOpen(Description), Is.False);
        game.Window(Description).Click("shut");

        LightFirstWindow(game);
        game.Window(Outro).Click("next");
        game.Window(Reward).Click("take");
        game.RunUntil(() => game.IsOpen(Description), seconds: 1);
    }

    [Test]
    public void FirstQuestIsToldDoneAndPaidOnceAlthoughTheGameEndsBeforeTheClaim()
    {
        using var game = HeadlessGame.Start(Story);
        Assert.That(game.Window(Description).Text("bubble"), Does.StartWith("So the key fits"));
        game.Window(Description).Click("next");
        Assert.That(game.Window(Description).Text("bubble"), Does.StartWith("The castle would like"));
        game.Window(Description).Click("next");
        game.Window(Tasks).Click("go");
        game.Run(0.1);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));

        LightFirstWindow(game);
        game.Window(Outro).Click("next");
        game.Window(Reward);
        long coins = game.Stock("coins");
        game.Restart();

        game.Window(Outro).Click("next");
        var take = game.Window(Reward)["take"].Point;
        game.Click(take);
        game.Click(take);
        game.Window(Description);
        Assert.That(game.Stock("coins"), Is.EqualTo(coins + 47));

        game.Restart();
        game.Window(Description);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base", Description]));
        Assert.That(game.Stock("coins"), Is.EqualTo(coins + 47));

        game.CloseWindows();
        Assert.That(game.Window("hud_base").Get<UiSprite>("book/sign").SpriteName, Is.EqualTo("book-mark-new"));
        OpenBook(game);
        var entries = game.Window(Book)["grid"].Rows.OrderByDescending(row => row.Object.Transform.LocalPosition.Y).ToList();
        Assert.That(entries.Select(entry => entry.Text("state")), Is.EqualTo(["New", "Under way"]));
        entries[0].Click();
        game.Window(Description).Click("next");
        game.Window(Tasks).Click("show");
        game.Window(ShopPages.Shelf);
        Assert.That(Quest(game, "roof_for_tilda").IsAccepted());
    }

    [Test]
    public void ErrandTakesItsGoodsAndPaysOnce()
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 10 });
        game.Give("xp", 30_000);
        game.Run(2);
        var errand = Errand(game);
        var charges = errand.Definition.QuestObserveTasks.Where(task => !errand.FinishedTaskIds.Contains(task.Id))
            .SelectMany(task => task.GetOwningOffers()[0].OfferChargeDefinitions).ToList();
        charges.ForEach(charge => game.SetStock(charge.FeeDefinition!.Name, 0));
        Open(game, errand.Definition.Name, Tasks);
        Assert.That(game.Window(Tasks).Has("give"), Is.False);
        game.CloseWindows();

        charges.ForEach(charge => game.SetStock(charge.FeeDefinition!.Name, 100));
        long coins = game.Stock("coins");
        // A double click on the bubble.
        Open(game, errand.Definition.Name, Outro);
        Open(game, errand.Definition.Name, Outro);
        game.Window(Outro);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base", Outro]));
        game.Window(Outro).Click("next");
        charges.ForEach(_ => game.Window(Tasks).Click("give"));
        game.Window(Tasks).Click("finish");
        game.Window(Outro).Click("next");
        game.Window(Reward).Click("take");
        game.Run(1);

        Assert.That(errand.ViewState, Is.EqualTo(QuestViewState.Completed));
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
        Assert.That(charges.Select(charge => game.Stock(charge.FeeDefinition!.Name)), Is.All.LessThan(100));
        Assert.That(game.Stock("coins") - coins, Is.EqualTo(errand.Definition.QuestSuccessRewards[0].GainAmount));
    }

    [Test]
    public void WhatOneTaskHasTakenIsNotAskedOfTheNext()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("level", 27);
        BeginAfter(game, "everyone_who_ever_left", "good_night_nimbo");
        Open(game, "everyone_who_ever_left", Tasks, ("bread", 120));
        var tasks = game.Window(Tasks)["tasks"];
        Assert.That(tasks.Row("And more bread").Has("give"));
        tasks.Row("100").Click("give");
        game.Run(0.5);
        Assert.That((game.Stock("bread"), tasks.Row("And more bread").Has("give")), Is.EqualTo((20, false)));
    }

    [Test]
    public void ErrandPointsAtABuildingThatStandsAndLeadsToTheShopWithoutOne()
    {
        using var game = HeadlessGame.Start();
        Open(game, "too_many_spoons", Tasks);
        game.Window(Tasks).Click("show");
        game.RunUntil(() => game.OpenWindows.Any(name => name.StartsWith(ShopPages.Shelf, StringComparison.Ordinal)), seconds: 5);
        game.CloseWindows();

        game.SetStock("level", 29);
        var bench = game.Build("bench01");
        var glides = game.Listen<ScenicCameraFocusTileObjectNotification>();
        Open(game, "too_many_spoons", Tasks);
        game.Window(Tasks).Click("show");
        game.RunUntil(() => IsArrowShown(), seconds: 2);
        Assert.That(glides.Single().TileObjectItem, Is.SameAs(bench));
        game.RunUntil(() => !IsArrowShown(), seconds: 6);

        static bool IsArrowShown() => (SceneObject.Find("sprite_arrow01(Clone)") ?? SceneObject.Find("sprite_arrow01")) != null;
    }

    [Test]
    public void QuestPointsAtTheLandItNames()
    {
        using var game = HeadlessGame.Start();
        Open(game, "hats_that_were_birds", Tasks);
        Assert.That(game.Window(Tasks).Texts, Has.Member("Buy land: Windy Shoulder"));
        var glides = game.Listen<ScenicCameraFocusTileObjectNotification>();
        game.Window(Tasks).Click("show");
        game.Run(0.5);
        Assert.That(glides.Single().TileObjectItem.Definition.Name, Is.EqualTo("landmark_hat_tree"));
    }

    [Test]
    public void UpgradePointsAtTheBuildingAndLeadsToTheShopWithoutOne()
    {
        using var game = HeadlessGame.Start();
        Open(game, "favourite_chair", Tasks);
        game.Window(Tasks)["tasks"].Row("Upgrade: Zanetta’s office, level\u00A02").Click("show");
        game.Window(ShopPages.Shelf);
        game.CloseWindows();

        game.SetStock("level", 23);
        game.SetStock("coins", 4000);
        var office = game.Build("merchant_house01");
        var glides = game.Listen<ScenicCameraFocusTileObjectNotification>();
        Open(game, "favourite_chair", Tasks);
        game.Window(Tasks)["tasks"].Row("Upgrade: Zanetta’s office, level\u00A02").Click("show");
        game.Run(0.5);
        Assert.That(glides.Single().TileObjectItem, Is.SameAs(office));

        // No shop sells the castle.
        game.CloseWindows();
        Open(game, "ninety_nine", Tasks);
        game.Window(Tasks)["tasks"].Row("Upgrade: Castle, level\u00A08").Click("show");
        game.Run(0.5);
        Assert.That(glides[^1].TileObjectItem.Definition.Name, Is.EqualTo("castle01"));

        // Birds are sold in their aviary.
        game.CloseWindows();
        game.SetStock("coins", 2000);
        var aviary = game.Build("birdcage01");
        Open(game, "third_perch", Tasks);
        game.Window(Tasks)["tasks"].Row("House three birds in the aviary").Click("show");
        game.Run(0.5);
        Assert.That(glides[^1].TileObjectItem, Is.SameAs(aviary));
    }

    [Test]
    public void WithTwoWindowsOpenAButtonIsAboutItsOwnQuest()
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 10 });
        game.Give("xp", 30_000);
        game.Run(2);
        var waiting = game.World.Quests.GetSnapshot().First(quest => quest.ViewState == QuestViewState.Unaccepted);
        Open(game, waiting.Definition.Name, Tasks);
        var accept = game.Window(Tasks).Get<ButtonCustomEvent>("accept");
        Open(game, "one_warm_window", Description);
        game.Window(Description);
        accept.Object.GetAbove<DialogueBase>(inactive: true)!.OnEvent(new(accept.OnClickEvent, "", accept.ObjectParameter));
        game.Run(0.2);
        Assert.That(waiting.IsAccepted());
    }

    [Test]
    public void LevelsThatQueueUpAreCelebratedInTurnAndPaidOnce()
    {
        using var game = HeadlessGame.Start(Story);
        game.Window(Description).Click("shut");
        long coins = game.Stock("coins");
        foreach (int xp in new[] { 25, 55, 140 })
        {
            game.Give("xp", xp);
            game.Run(1.5);
        }

        Assert.That(game.Window(LevelUp).Text("wreath"), Is.EqualTo("2"));
        game.Press(Keys.Escape);
        Assert.That(game.Window(LevelUp).Text("wreath"), Is.EqualTo("3"));
        var unlocks = game.Window(LevelUp)["unlocks"].Texts;
        game.Window(LevelUp).Click("take");
        Assert.That(game.Window(LevelUp).Text("wreath"), Is.EqualTo("4"));
        Assert.That(game.Window(LevelUp)["unlocks"].Texts, Is.Not.EqualTo(unlocks));
        game.Window(LevelUp).Click("take");
        game.Run(0.5);

        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
        Assert.That(game.Stock("coins"), Is.EqualTo(coins + 40 + 60 + 80));
    }

    [TestCase("en")]
    [TestCase("de")]
    [TestCase("ru")]
    [TestCase("es")]
    public void EveryQuestErrandLevelAndAwardShowsRight(string language)
    {
        using var game = HeadlessGame.Start(new GameSetup { Language = language });
        List<string> faults = [];
        game.Give("xp", 1_000_000);
        game.Run(1);
        Assert.That(
            game.World.Quests.GetSnapshot().Select(quest => quest.Definition),
            Is.EquivalentTo(game.Facade.DefinitionManager.Roots.Entries.OfType<QuestDefinition>()));
        foreach (var quest in game.World.Quests.GetSnapshot())
        {
            string name = quest.Definition.Name;
            if (quest.Definition.Family == Family.QuestAchievement)
            {
                for (int tier = 0; tier < quest.Definition.QuestObserveTasks.Length; tier++)
                {
                    Celebrate(game, name, tier);
                    Look($"{name} {tier}", name == "levels" ? LevelUp : Award);
                    game.Press(Keys.Escape);
                }

                continue;
            }

            Open(game, name, Description);
            do
            {
                Look(name, Description).Click("next");
                game.Run(0.1);
            }
            while (game.IsOpen(Description));

            Look(name, Tasks);
            game.Press(Keys.Escape);
            foreach (string window in new[] { Outro, Reward })
            {
                Open(game, name, window);
                Look(name, window);
                game.Press(Keys.Escape);
            }
        }

        Assert.That(faults, Is.Empty, string.Join('\n', faults));
        Assert.That(game.Window("hud_base").Text("experience"), Does.Not.Contain("/"));

        WindowPart Look(string about, string name)
        {
            game.RunUntil(() => game.IsOpen(name), seconds: 5);
            var window = SceneObject.Find($"{name}(Clone)")!;
            game.Run(0.3);
            faults.AddRange(game.Inspect(window).Select(fault => $"{about}: {fault}"));
            faults.AddRange(window.GetAllBelow<UIAdvancedTexture>().Where(picture => picture.Texture == null)
                .Select(picture => $"{about}: {ScreenPlace.PathOf(picture.Object)} has no picture"));
            return new WindowPart(game, window);
        }
    }

    private static void LightFirstWindow(HeadlessGame game)
    {
        var castle = game.Building("castle01");
        game.Replace(castle, castle.Definition.GetOwningOffers().First(offer => offer.OfferedDefinition?.Name == "castle01/2"));
    }

    private static QuestItem Errand(HeadlessGame game) => game.World.Quests.GetSnapshot().First(
        quest => quest is { Definition.Family: Family.QuestNpc, ViewState: QuestViewState.Unaccepted or QuestViewState.Running });
}

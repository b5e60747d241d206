using System.Numerics;
using static Tormelin.Tests.PlacingPages;
using static Tormelin.Tests.TileObjectPages;

namespace Tormelin.Tests;

/// <remarks>Here: hasty hands, and what gets in between.</remarks>
public sealed partial class PlacingTest
{
    [Test]
    public void ADoubleClickLiftsWithoutMovingAndBuysOneCopy([Values(2, 8)] int frames)
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "rowhouse01");
        StartTool(game);
        var figure = game.Facade.RepresentationManager.GetItemRepresentation(home)!;
        game.Tap(figure.Transform.Position + new Vector3(0, figure.Size.Y * 0.7f, 0));
        ClickAgain(game, frames);
        game.Window(Buttons);
        Assert.That(FigureOf(game, home), Is.EqualTo(TileOf(home)));
        game.Press(Keys.Escape);
        game.Window(Tool).Click("done");

        int before = Standing(game, "path01").Count;
        Buy(game, "path01");
        game.Click(game.Window(Buttons).Hover("apply").Point);
        ClickAgain(game, frames);
        game.Window(Buttons).Click("apply");
        game.Window(Buttons);
        var laid = Standing(game, "path01").Skip(before).ToList();
        Assert.That(laid.Select(path => path.GetAdjacentTileObjectItems(laid)), Has.Exactly(2).Items.And.All.Not.Empty);
    }

    [Test]
    public void NothingOpensBetweenTheShopAndThePlacing()
    {
        using var game = HeadlessGame.Start();
        var book = game.Window("hud_base")["book/button"].Point;
        for (int frames = 0; frames < 3; frames++)
        {
            ShopPages.Send(game, ViewEventAction.SelectItem, game.Offer("buy cottage01"));
            var (input, buy) = (game.Backend.Input, game.Window(ShopPages.Offer).Hover("buy").Point);
            (input.Pointer, input.MouseDown, input.MouseUp) = (buy, true, true);
            for (int i = 0; i <= frames; i++)
            {
                game.Step();
                (input.MouseDown, input.MouseUp) = (false, false);
            }

            game.Click(book);
            game.Run(0.5);
            Assert.That(game.OpenWindows, Has.None.StartWith("popup"), $"{frames} frames after the purchase");
            game.Window(Buttons).Click("cancel");
            game.Run(0.5);
        }
    }

    [Test]
    public void ThirtyPathsCostThirtyPricesAndLeaveNothingBehind()
    {
        using var game = Rich(HeadlessGame.Start());
        var (paths, coins) = (Standing(game, "path01").Count, game.Stock("coins"));
        Buy(game, "path01");
        for (int i = 0; i < 30; i++)
            game.Window(Buttons).Click("apply");
        game.Window(Buttons).Click("cancel");
        game.Run(0.5);
        Assert.That((Standing(game, "path01").Count - paths, coins - game.Stock("coins")), Is.EqualTo((30, 150L)));
        AssertNothingIsLeft(game);
    }

    [Test]
    public void QuittingWithSomethingLiftedChangesNothing([Values("shop", "tool", "storeroom")] string from)
    {
        using var game = Rich(HeadlessGame.Start());
        var place = TileOf(game.Building("farm01"));
        game.Give("fountain01");
        game.Run(1);
        var before = (game.Stock("coins"), game.World.TileObjects.GetSnapshot().Length);
        Lift(game, from);
        var room = game.FindRoom(game.Building("farm01").Definition);
        game.TapTile(room.X - 4, room.Z + 4);
        game.Restart();
        Assert.That((game.Stock("coins"), game.World.TileObjects.GetSnapshot().Length), Is.EqualTo(before));
        Assert.That(TileOf(game.Building("farm01")), Is.EqualTo(place));
        Assert.That(game.World.TileObjects.GetSnapshot().Select(item => item.ActionState), Has.None.EqualTo(TileObjectActionState.Editing));
        Lift(game, "storeroom");
    }

    [Test]
    public void AFinishedQuestTakesTheThingOutOfTheHand([Values("shop", "tool", "storeroom")] string from)
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 10, TellsStory = true });
        game.Give("fountain01");
        game.CloseWindows();
        Lift(game, from);
        var quest = game.World.Quests.GetSnapshot().First(it =>
            it is { Definition.Family: Family.QuestStory, ViewState: QuestViewState.Running });
        quest.QuestResult = true;
        game.RunUntil(() => game.IsOpen(QuestPages.Outro) || game.IsOpen(QuestPages.Reward), seconds: 5);
        game.Run(0.2);
        AssertNothingIsLeft(game);
        Assert.That(game.World.TileObjects.GetSnapshot().Select(item => item.ActionState), Has.None.EqualTo(TileObjectActionState.Editing));
        game.CloseWindows();
        game.Window("hud_base");
    }

    [Test]
    public void TheToolMayEndAtAnyMomentOfALift([Range(0, 1)] int frames)
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "cottage01");
        StartTool(game);
        game.Execute(new PlayfieldChangeFocusListNotification { Items = [home] });
        for (int i = 0; i < frames; i++)
            game.Step();
        game.Send(new ScenicDefaultCustomEventNotification { Parameter = "TileObjectsEditEnd" });
        game.Run(0.2);
        Assert.That(home.ActionState, Is.EqualTo(TileObjectActionState.Default));
        AssertNothingIsLeft(game);
    }

    [Test]
    public void TheToolTakesDownAHomeForItsPrice()
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "cottage01");
        StartTool(game);
        game.Tap(home);
        game.Window(Buttons).Click("destruct");
        game.Window("popup_prompt_destructing").Click("destruct");
        game.Window(Tool).Click("done");
        game.Skip(TimeSpan.FromMinutes(5));
        Assert.That(Standing(game, "cottage01"), Has.No.Member(home));
        AssertNothingIsLeft(game);
    }

    [Test]
    public void APriceLeadsToTheShopAndItsWindowMakesWayForThePurchase()
    {
        using var game = Rich(HeadlessGame.Start());
        Open(game, Stand(game, "bakery01"));
        game.Window("popup_info_crafting_idle").Click("ingredients/good");
        game.Window("popup_prompt_info_resource").Click("sources/000");
        game.Run(1);
        ShopPages.Send(game, ViewEventAction.SelectItem, game.Offer("buy farm01"));
        game.Window(ShopPages.Offer).Click("buy");
        game.Window(Buttons).Click("apply");
        game.Window("hud_base");
    }

    [Test]
    public void CopiesKeepTheirTurnButAnotherPurchaseBeginsAnew()
    {
        using var game = Rich(HeadlessGame.Start());
        Buy(game, "bench01");
        foreach (string button in (string[])["rotate", "apply", "apply"])
            game.Window(Buttons).Click(button);
        game.Window(Buttons);
        Assert.That(Standing(game, "bench01").Select(bench => (int)bench.Rotation), Has.Exactly(2).EqualTo(1));
        Buy(game, "rosearch01");
        game.Run(0.2);
        game.Window(Buttons).Click("apply");
        game.Window(Buttons);
        game.Press(Keys.Escape);
        game.Run(0.2);
        Assert.That(Standing(game, "rosearch01").Single().Rotation, Is.Zero);
        AssertNothingIsLeft(game);
    }

    [Test]
    public void WhatIsNoLongerForSaleSaysSo()
    {
        using var game = Rich(HeadlessGame.Start());
        Buy(game, "rowhouse01");
        game.Window(Buttons);
        game.SetStock("level", 1);
        game.Window(Buttons).Click("apply");
        Assert.That(game.Window("popup_prompt_generic_alert_default").Texts, Has.Member("Too late"));
        Assert.That(Standing(game, "rowhouse01"), Is.Empty);
        AssertNothingIsLeft(game);
    }

    [Test]
    public void ALiftedThingComesWhenCalledSurvivesANewPictureAndLeadsTheView()
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "cottage01");
        var camera = game.Facade.CameraManager.MainCamera;
        var room = game.FindRoom(home.Definition);
        StartTool(game);
        game.Tap(home);
        game.Window(Buttons);
        game.TapTile(room.X, room.Z);
        game.Send(new ScenicTileObjectUseAssetNotification { TileObjectItem = home, Asset = home.Definition.Asset, Level = 2 });
        game.Run(0.3);
        Assert.That(FigureOf(game, home), Is.EqualTo(room));

        float size = camera.OrthographicSize;
        game.Wheel(1);
        Assert.That(camera.OrthographicSize, Is.LessThan(size));
        float x = camera.Position.X;
        game.Drag(game.PointOf(Playfield.Middle(room.X, room.Z)), new Vector2(20, 360));
        Assert.That(camera.Position.X, Is.LessThan(x - 2));
    }

    [TestCase(640, 630, true, Description = "under its own buttons")]
    [TestCase(640, 77, false, Description = "behind the hint")]
    [TestCase(640, 84, false, Description = "half behind the hint")]
    [TestCase(10, 360, false, Description = "half beyond the screen")]
    public void TheViewGlidesToAThingThatIsHardToSeeAndTakesNothingAlong(int x, int y, bool isDragged)
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "cottage01");
        StartTool(game);
        game.Tap(home);
        game.Window(Buttons);
        game.Run(0.5);
        var (roomX, roomZ) = game.FindRoom(home.Definition);
        var room = Playfield.Middle(roomX, roomZ);
        game.LookAt(room + (new Vector3(640 - x, 360 - y, 0) / 360 * game.Facade.CameraManager.MainCamera.OrthographicSize));
        if (isDragged)
            game.Drag(Seen(), game.PointOf(room));
        else
            game.Click(game.PointOf(room) + new Vector2(0, 13)); // the hint takes clicks itself
        var place = FigureOf(game, home);
        // An impatient hand takes it again meanwhile.
        game.Hold(Seen());
        game.Run(0.5);
        Assert.That(FigureOf(game, home), Is.EqualTo(place));
        game.Release();
        var buttons = game.Window(Buttons).Hover("pill").Point;
        Assert.That(Seen().Y, Is.LessThan(buttons.Y - 50), "they don't cover it");
        Assert.That(Seen().X, Is.EqualTo(buttons.X).Within(60), "nor hang beside it");
        Assert.That(Seen().Y, Is.GreaterThan(90), "nor does it stand behind the hint");

        Vector2 Seen()
        {
            var (tileX, tileZ) = FigureOf(game, home);
            return game.PointOf(Playfield.Middle(tileX, tileZ));
        }
    }

    [Test]
    public void TwoFingersZoomAndLeaveTheLiftedThingWhereItIs()
    {
        using var game = Rich(HeadlessGame.Start());
        var home = Stand(game, "cottage01");
        StartTool(game);
        game.Tap(home);
        game.Window(Buttons);
        var camera = game.Facade.CameraManager.MainCamera;
        var (size, start) = (camera.OrthographicSize, game.PointOf(Playfield.Middle(home.PositionTileX, home.PositionTileZ)));
        var touches = game.Backend.Input.Touches;

        game.Hold(start);
        for (int gap = 300; gap >= 100; gap -= 50)
        {
            var first = start + new Vector2(300 - gap, 0);
            touches.Clear();
            touches.AddRange([new Touch(1, first), new Touch(2, first + new Vector2(gap, 0))]);
            game.Hover(first);
        }

        touches.Clear();
        game.Release();
        Assert.That(camera.OrthographicSize, Is.GreaterThan(size));
        Assert.That(FigureOf(game, home), Is.EqualTo(TileOf(home)));
    }

    private static void ClickAgain(HeadlessGame game, int frames)
    {
        for (int i = 0; i < frames; i++)
            game.Step();
        game.Click(game.Backend.Input.Pointer);
    }

    private static void Lift(HeadlessGame game, string from)
    {
        if (from == "shop")
        {
            Buy(game, "cottage01");
        }
        else if (from == "tool")
        {
            StartTool(game);
            game.Tap(game.Building("farm01"));
        }
        else
        {
            StoreroomPages.Open(game);
            game.Window(StoreroomPages.Storeroom).Click("place");
        }

        game.Window(Buttons);
    }
}

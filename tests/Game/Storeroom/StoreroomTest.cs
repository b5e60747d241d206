using System.Globalization;
using static Tormelin.Tests.StoreroomPages;

namespace Tormelin.Tests;

public sealed class StoreroomTest
{
    [Test]
    public void PresentsOfAKindShareACrateAndAreHandedOverOneByOne()
    {
        using var game = HeadlessGame.Start();
        var handedOver = game.Listen<ScenicTileObjectPlaceOnPlayfieldNotification>();
        game.Give("bench01");
        game.Give("bench01");
        Open(game);
        Open(game);
        var crate = game.Window(Storeroom)["things"].Rows.Single();
        Assert.That((crate.Text("name"), crate.Text("count")), Is.EqualTo(("Bench", "2")));

        crate.Click("place");
        game.Run(0.2);
        Assert.That(handedOver.Single().TileObjectItem.Definition, Is.SameAs(game.Definition<TileObjectDefinition>("bench01")));
        Assert.That(game.IsOpen(Storeroom), Is.False);
    }

    [Test]
    public void APresentIsStoredAtTheNextStartAndGivesJoyOnlyOnceItStands()
    {
        using var game = HeadlessGame.Start();
        long joy = game.Stock("joy");
        game.Give("bench01");
        game.Restart();
        var store = game.World.Repositories.GetEntryByDefinition(game.Definition<RepositoryDefinition>("stored_buildings"))!;
        var bench = (TileObjectItem)store.GetCompleteStock().Single();
        game.Skip(TimeSpan.FromMinutes(5));
        Assert.That((game.Stock("joy"), game.IsSeen(bench)), Is.EqualTo((joy, false)));

        var (x, z) = game.FindRoom(bench.Definition);
        game.Execute(new PlayfieldTileObjectPlaceNotification
        {
            TileObjectItem = bench,
            PlayfieldItem = game.World.Playfields.First!,
            PositionTileX = x,
            PositionTileZ = z,
            SetBehaviour = true,
        });
        game.Run(3);
        Assert.That(game.Stock("joy"), Is.EqualTo(joy + 4));
        game.Restart();
        Assert.That((game.Stock("joy"), game.IsSeen(game.Building("bench01"))), Is.EqualTo((joy + 4, true)));
        Open(game);
        Assert.That(game.Window(Storeroom).Has("empty"), Is.True);
    }

    [Test]
    public void TheWheelAndADragOnACrateMoveTheGoods()
    {
        using var game = HeadlessGame.Start();
        OpenGoods(game);
        var crate = game.Window(Storeroom)["goods"].Rows[12];
        game.Run(1.5);
        var start = crate.Point;
        game.Drag(start, crate.Point with { Y = game.Window(Storeroom)["goods"].Rows[7].Point.Y });
        game.Run(1);
        var dragged = crate.Point;
        game.Wheel(-1);
        game.Run(1);
        Assert.That(new[] { start, dragged, crate.Point }, Is.Unique);
        Assert.That(game.OpenWindows.Count(name => name.StartsWith("popup", StringComparison.Ordinal)), Is.EqualTo(1));
    }

    [Test]
    public void AGoodTellsWhereItComesFromAndTheStoreroomGivesWayToTheShop()
    {
        const string Origin = "popup_prompt_info_resource";
        using var game = HeadlessGame.Start();
        OpenGoods(game);
        game.Window(Storeroom)["goods"].Row("Wheat").Click();
        game.Window(Origin);
        game.Press(Keys.Escape);
        game.Run(0.3);

        game.Window(Storeroom)["goods"].Row("Wheat").Click();
        game.Window(Origin)["sources"].Row("Wheat farm").Click();
        game.Window(ShopPages.Tabs).Click("close");
        game.Run(0.3);
        Assert.That(game.OpenWindows.Where(name => name.StartsWith("popup", StringComparison.Ordinal)), Is.Empty);
    }

    [Test]
    public void TheSourceOfAGoodIsPointedAtWhereTheShopHasNoMoreOfIt()
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 30 });
        var glides = game.Listen<ScenicCameraFocusTileObjectNotification>();
        OpenGoods(game);
        game.Window(Storeroom)["goods"].Row("Eggs").Click();
        game.Window("popup_prompt_info_resource")["sources"].Row("Hen yard").Click();
        game.Run(1);
        Assert.That(glides.Single().TileObjectItem.Definition.Name, Is.EqualTo("henyard01/3"));
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
    }

    [Test]
    public void TabsChangeTheStoreAndEachOpeningCountsAnew()
    {
        using var game = HeadlessGame.Start();
        foreach (int wheat in new[] { 7, 1234 })
        {
            game.SetStock("wheat", wheat);
            Open(game);
            var window = game.Window(Storeroom);
            Assert.That(window.Has("empty"), Is.True);
            window.Click("tab2/closed");
            game.Run(1.5);
            Assert.That(window["goods"].Row("Wheat").Text("amount"), Is.EqualTo(wheat.ToString("N0", CultureInfo.InvariantCulture)));
            Assert.That(window.Has("empty"), Is.False);
            window.Click("tab1/closed");
            Assert.That(window["goods"].Rows, Is.Empty);
            game.Press(Keys.Escape);
            game.Run(0.3);
            Assert.That(game.OpenWindows.Where(name => name.StartsWith("popup", StringComparison.Ordinal)), Is.Empty);
        }
    }

    [Test]
    public void AGoodWithALimitShowsItAndAnotherStoreIsAnnouncedOnce()
    {
        using var game = HeadlessGame.Start();
        var store = game.World.Repositories.GetEntryByDefinition(game.Definition<RepositoryDefinition>("stored_buildings"))!;
        var limited = game.World.Resources.GetSnapshot().First(item => item.Definition.Name == "level");
        game.Execute(new PlayerSwitchRepositoryNotification { Item = limited, Target = store });
        // A level has no name as a good.
        game.Unchecked.Add("name");
        OpenGoods(game);
        var window = game.Window(Storeroom);
        List<RepositoryItem> opened = [];
        window.Get<DialogueInventory>().OnInventoryChanged += opened.Add;
        window.Click("tab1/closed");
        window.Get<DialogueInventory>().SetActiveInventory(store);
        Assert.That(opened, Is.EqualTo([store]));
        Assert.That(window["goods"].Rows.Single().Text("amount"), Is.EqualTo("1 / 30"));
    }

    [Test]
    public void ARemovedStoreIsGoneAfterTheNextLoad()
    {
        using var game = HeadlessGame.Start();
        game.Give("bench01");
        Open(game);
        var window = game.Window(Storeroom);
        var dialogue = window.Get<DialogueInventory>();
        dialogue.RemoveInventoryItems([game.World.Repositories.GetEntryByDefinition(game.Definition<RootDefinition>("stored_buildings"))!]);
        Assert.That(window["things"].Rows, Has.Count.EqualTo(1));

        List<string> opened = [];
        dialogue.OnInventoryChanged += store => opened.Add(store.Definition.Name);
        dialogue.Unload();
        dialogue.Load(game.Facade);
        Assert.That(opened, Is.EqualTo(["stored_goods"]));
    }

    [TestCase(null)]
    [TestCase("day-30")]
    public void EveryGoodButPeopleIsCountedAlsoInAnEarlierSave(string? save)
    {
        using var game = HeadlessGame.Start(save == null ? new GameSetup() : new GameSetup
        {
            Save = Repository.File($"tests/Game/Saves/Earlier/{save}"),
            Date = new DateTimeOffset(2026, 12, 26, 13, 10, 0, TimeSpan.Zero),
        });
        OpenGoods(game);
        var shown = game.Window(Storeroom)["goods"].Rows.ToDictionary(
            crate => crate.Get<DialogueRootItemContainer>().RootItem!.Definition!, crate => crate.Text("amount"));
        var goods = game.Facade.DefinitionManager.Resources.Entries
            .Where(good => good.Asset == "pearls" || good is { Family: Family.ResourceCollectable, LocalizationTag.Length: > 0 })
            .Where(good => good.Asset is not ("workforce" or "folk")).ToList();

        Assert.That(shown.Keys, Is.EquivalentTo(goods));
        foreach (var good in goods)
        {
            Assert.That(shown[good], Is.EqualTo(game.World.Resources.GetStock(good).ToString("N0", CultureInfo.InvariantCulture)));
            Assert.That(game.Facade.I18nManager.HasText($"{good.LocalizationTag}_hint"), good.Asset);
            Assert.That(UiSkin.Find(good.Asset), Is.Not.Null, good.Asset);
        }
    }
}

/*
 * Plays through the shop in a headless game, by clicks, keys and view events, and checks stocks,
 * open windows and what the cells show. Most tests take one route: a shelf is opened with
 * OpenShelf or Send, a row is clicked, and the offer window that follows is bought from or left.
 * Each test starts and disposes its own game and compares stocks with values read or set at its
 * beginning. Time moves only when the game is run, so steps that need a window to close or a shelf
 * to settle are followed by a short run. Some tests reach past the windows to the mediator, a
 * customizer or the cell pool.
 */
using static Tormelin.Tests.ShopPages;

namespace Tormelin.Tests;

public sealed class ShopTest
{
    [Test]
    public void TimberIsPaidOnceAndEscapeGoesBackWindowByWindow()
    {
        using var game = HeadlessGame.Start();
        UnlockSupplies(game);
        var (coins, timber) = (game.Stock("coins"), game.Stock("timber"));
        Send(game, ViewEventAction.SelectOverview);
        var stalls = game.Window(Overview)["category_grid"];
        Assert.That(stalls.Rows, Has.Count.EqualTo(6));
        // Listening starts just before the click and ends once the shelf is up, so the list holds
        // the sounds of this one step. Removing heard.Add works although it is a new delegate,
        // because delegates with the same target and method are equal.
        List<string> heard = [];
        AudioPlayer.Current!.Played += heard.Add;
        stalls.Row("Supplies").Click();
        var shelf = game.Window(Shelf);
        Assert.That(heard, Is.EqualTo(["ui_page"]));
        AudioPlayer.Current.Played -= heard.Add;
        shelf["grid"].Row("Bundle of timber").Click();
        game.Window(Offer + "_resource").Click("buy");
        game.Run(1);
        // One bundle costs 60 coins and brings 10 timber.
        Assert.That((game.Stock("coins"), game.Stock("timber")), Is.EqualTo((coins - 60, timber + 10)));

        // Front to back, what is left after the purchase: the alert, the shelf, the overview. The
        // offer window is missing from the list because buying has closed it. Each Escape may
        // close one window, or the next name would not be found.
        foreach (string window in new[] { "popup_prompt_generic_alert_default", Shelf, Overview })
        {
            game.Window(window);
            game.Press(Keys.Escape);
            game.Run(0.2);
        }

        Assert.That(game.OpenWindows.Where(name => name.StartsWith("popup", StringComparison.Ordinal)), Is.Empty);

        // The offer is opened straight away, without a shelf. Both clicks go to a point read
        // beforehand, with no run between them. Counted from the start, timber is 10 up from the
        // first purchase and 10 from this one; a second sale would make it 30.
        Send(game, ViewEventAction.SelectItem, game.Offer("timber_bundle"));
        var buy = game.Window(Offer + "_resource")["buy"].Point;
        game.Click(buy);
        game.Click(buy);
        game.Run(1);
        Assert.That(game.Stock("timber"), Is.EqualTo(timber + 20), "a double click buys once");
    }

    [Test]
    public void ABuildingIsHandedOverForPlacingUnpaid()
    {
        using var game = HeadlessGame.Start();
        // Listening has to begin before the purchase, since the notification is the proof that the
        // cottage was handed over. Single then fails both when nothing was sent and when it was
        // sent twice.
        var placed = game.Listen<ScenicTileObjectPlaceOfferSetItemNotification>();
        long coins = game.Stock("coins");
        OpenShelf(game, "homes");
        Assert.That(game.Window(Shelf).Has("back"), Is.False, "there is nothing to go back to");
        game.Window(Shelf)["grid"].Row("Cottage").Click();
        game.Window(Offer).Click("buy");
        game.Run(0.5);
        Assert.That(placed.Single().OfferItem.Definition, Is.SameAs(game.Definition<OfferDefinition>("buy cottage01")));
        Assert.That((game.Stock("coins"), game.IsOpen(Shelf), game.IsOpen(Offer)), Is.EqualTo((coins, false, false)));
    }

    [Test]
    public void TheWelcomeBasketCanBeTakenOnce()
    {
        using var game = HeadlessGame.Start();
        long coins = game.Stock("coins");
        // Each round names the window that must be open afterwards: the plain main screen when the
        // basket is given, the limit prompt when it is refused. The coins are 50 above the start
        // in both rounds, so the second attempt adds nothing.
        foreach (string answer in new[] { "hud_base", "popup_prompt_limit_exceeded" })
        {
            OpenShelf(game, "supplies");
            game.Window(Shelf)["grid"].Row("Welcome basket").Click();
            game.Window(Offer + "_present").Click("buy");
            game.Run(0.5);
            Assert.That((game.IsOpen(answer), game.Stock("coins")), Is.EqualTo((true, coins + 50)));
        }
    }

    [Test]
    public void APriceIsRedWhileThePlayerCannotPayItAlsoAfterAPurchase()
    {
        using var game = HeadlessGame.Start();
        UnlockSupplies(game);
        // The bundle costs 60. With 100 coins the price is a "note"; buying leaves 40, so it turns
        // "short".
        game.SetStock("coins", 100);
        Send(game, ViewEventAction.SelectCategory, game.Definition<CategoryDefinition>("supplies"));
        AssertShown("note");
        game.Window(Shelf)["grid"].Row("Bundle of timber").Click();
        game.Window(Offer + "_resource").Click("buy");
        game.Window("popup_prompt_generic_alert_default").Click("close");
        AssertShown("short");
        game.Window(Shelf)["grid"].Row("Bundle of timber").Click();
        game.Window(Offer + "_resource");
        // The coins change while the offer window lies over the shelf, so the cell must be up to
        // date on return. Exactly 60 is enough to pay, which puts the limit itself to the test.
        game.SetStock("coins", 60);
        game.Press(Keys.Escape);
        AssertShown("note");

        // Looks the cell up anew each time and demands that exactly one of the three price looks
        // is there; two at once would fail as well.
        void AssertShown(string price)
        {
            var cell = game.Window(Shelf)["grid"].Row("Bundle of timber");
            Assert.That(new[] { "note", "short", "free" }.Where(cell.Has), Is.EqualTo([price]));
        }
    }

    [Test]
    public void WhatIsLackingLeadsToWhereItComesFrom()
    {
        using var game = HeadlessGame.Start();
        // Without free hands the bakery is refused, and "where" leads to the main building. The
        // shelf and the offer must both be gone by then, not merely covered.
        game.SetStock("hands", 0);
        OpenShelf(game, "workshops");
        game.Window(Shelf)["grid"].Row("Bakery").Click();
        game.Window(Offer).Click("buy");
        game.Window("popup_prompt_deficiency_workforce").Click("where");
        game.Window("popup_info_main_building").Click("close");
        Assert.That((game.IsOpen(Shelf), game.IsOpen(Offer)), Is.EqualTo((false, false)));

        // At the starting level the prompt for missing coins has no way to offer, because the
        // shelf that sells coins is not open yet.
        game.SetStock("coins", 0);
        Send(game, ViewEventAction.SelectItem, game.Offer("buy cottage01"));
        game.Window(Offer).Click("buy");
        Assert.That(game.Window("popup_prompt_deficiency").Has("where"), Is.False, "the shelf of supplies is still closed");
        game.Press(Keys.Escape);
        // Raising the level opens the supplies, so the same refusal now offers "where" and ends at
        // the purse of coins. Coins are set to zero again afterwards, so that the purchase is
        // short whatever the new level did to the stock.
        UnlockSupplies(game);
        game.SetStock("coins", 0);
        game.Window(Offer).Click("buy");
        game.Window("popup_prompt_deficiency").Click("where");
        game.Window(Shelf)["grid"].Row("Purse of coins");
        game.Window(Shelf).Click("close");

        // The steps of the listed page bring up the certificate prompt, whose "where" must end on
        // the shelf of deeds.
        Page.All.Single(page => page.Name == "popup_prompt_deficiency_certificate").Steps(game);
        game.Window("popup_prompt_deficiency_certificate").Click("where");
        Assert.That(game.Window(Shelf).Text("ribbon"), Is.EqualTo("Land deeds"));
    }

    [Test]
    public void ShelvesGoByLevelAndKeepFestiveThingsForTheirDay()
    {
        using var game = HeadlessGame.Start();
        OpenShelf(game, "ornaments", "buy cake01");
        var shelf = game.Window(Shelf);
        // Gives the shelf time to scroll to the marked cell; the last assertion reads the cell's
        // place on the screen.
        game.Run(2);
        var offers = shelf["grid"].Rows.ConvertAll(OfferOf);
        // Ordered allows equal neighbours, so several offers of the same level may follow one
        // another.
        Assert.That(offers.Select(offer => offer.GetRequiredLevel()), Is.Ordered);
        Assert.That(offers, Has.None.SameAs(game.Definition<OfferDefinition>("buy lantern_arch01")));
        var marked = shelf["grid"].Rows.Single(row => row.Has("highlight"));
        Assert.That(OfferOf(marked), Is.SameAs(game.Definition<OfferDefinition>("buy cake01")));
        // The cell counts as in view when its click point lies within the clip of the scroll view,
        // even if its edges are cut.
        Assert.That(ScreenPlace.ClipOf(shelf["view"].Object)!.Value.Contains(marked.Point), "it has come into view");
    }

    [Test]
    public void TheArrowOnAShelfCoversNoWords()
    {
        using var game = HeadlessGame.Start(new GameSetup { Language = "ru" });
        OpenShelf(game, "ornaments", "buy cake01");
        var cell = game.Window(Shelf)["grid"].Rows.Single(row => row.Has("highlight"));
        game.Run(2);
        var arrow = cell.Get<UiSprite>("pointer/right");
        // Labels without text are left out, and the printed box is measured rather than the
        // label's own area, so empty space around words may be covered.
        var words = cell.Object.GetAllBelow<UiLabel>().FindAll(label => label.Text.Length > 0)
            .ConvertAll(label => ScreenPlace.Of(label.PrintedBox, label.Transform));
        // Guards the loop below, which would pass for an empty list of words.
        Assert.That(words, Has.Count.GreaterThan(1));
        // The arrow's place is read after every single step, since it can move between them. The
        // words are measured once, which holds because the shelf has had two seconds to settle.
        for (int i = 0; i < 60; i++)
        {
            game.Step();
            var place = ScreenPlace.Of(arrow.Object);
            Assert.That(words, Has.None.Matches<Rect>(word => word.Meets(place)));
        }
    }

    [Test]
    public void AShelfMovesByWheelAndDragKeepsItsPlaceAndBeginsAtTheTopNextTime()
    {
        using var game = HeadlessGame.Start();
        OpenShelf(game, "ornaments");
        var cell = game.Window(Shelf)["grid"].Rows[5];
        game.Run(1);
        var start = cell.Point;
        game.Hover(start);
        game.Wheel(-1);
        game.Run(1);
        var wheeled = cell.Point;
        // Drags on in the direction the wheel moved, by half that distance: if the wheel took the
        // cell from 400 to 300, the drag ends near 250. Starting on the cell itself also shows
        // that a drag is not taken for a click, as no offer opens.
        game.Drag(wheeled, wheeled + ((wheeled - start) / 2));
        game.Run(1);
        Assert.That(new[] { start.Y, wheeled.Y, cell.Point.Y }, Is.Unique);
        Assert.That(game.IsOpen(Offer), Is.False);

        // Both values are taken while the shelf is in front. The overview then covers it, and
        // after Escape the cell must be back within one unit of where the drag left it.
        var (dragged, clip) = (cell.Point, ScreenPlace.ClipOf(game.Window(Shelf)["view"].Object)!.Value.Center);
        Send(game, ViewEventAction.SelectOverview);
        game.Window(Overview);
        game.Press(Keys.Escape);
        game.Run(1);
        Assert.That(cell.Point.Y, Is.EqualTo(dragged.Y).Within(1));

        // Closing, unlike covering, forgets the place. The same cell part is read after reopening,
        // so the test relies on the shelf giving its sixth row the same object again. The centre
        // of the clip is compared too, to show that the view has not shifted along with its
        // content.
        game.Window(Shelf).Click("close");
        game.Run(0.2);
        OpenShelf(game, "ornaments");
        game.Run(1);
        Assert.That(cell.Point.Y, Is.EqualTo(start.Y).Within(1));
        Assert.That(ScreenPlace.ClipOf(game.Window(Shelf)["view"].Object)!.Value.Center.Y, Is.EqualTo(clip.Y).Within(1));
    }

    /// <summary>
    /// A yes brings the 10 timber of one bundle, a no brings nothing, and either answer closes the
    /// offer window.
    /// </summary>
    [TestCase(true, 10)]
    [TestCase(false, 0)]
    public void WhatWouldOverflowIsBoughtOnlyAfterAYes(bool yes, int gain)
    {
        using var game = HeadlessGame.Start();
        long timber = game.Stock("timber");
        var offer = game.Offer("timber_bundle");
        Send(game, ViewEventAction.SelectItem, offer);
        game.Window(Offer + "_resource");
        // The excess is written into the offer and the check is called on the mediator directly,
        // so the store need not be filled. The question must quote that amount, here 3.
        offer.ExceedLimitAmount = 3;
        game.Game.Mvc.View.Mediator<ScenicShopMediator>()!.CheckExceedsLimit(offer, game.Definition<InherenceDefinition>("shop_market"));
        var question = game.Window("popup_prompt_generic_apply_cancel_no_icon");
        Assert.That(question.Text("message"), Does.Contain("3"));
        question["buttons"].Row(yes ? "Yes" : "No").Click();
        game.Run(0.5);
        Assert.That((game.Stock("timber") - timber, game.IsOpen(Offer + "_resource")), Is.EqualTo(((long)gain, false)));
    }

    [Test]
    public void APromptLeadsToAnOfferOnItsShelf()
    {
        using var game = HeadlessGame.Start();
        // The prompt serves as a sender here: TakeMeThere with an offer must lead to the tabbed
        // shelf that holds it, with that one cell marked.
        var prompt = new ScenicPromptSimpleViewComponent(game.Facade, "popup_prompt_exit_game", "griffin");
        game.Send(new ScenicOpenPromptNotification(prompt));
        game.Window("popup_prompt_exit_game");
        var offer = game.Offer("buy sawpit01");
        prompt.SendEvent(prompt, new ViewEventArguments(ViewEventAction.TakeMeThere, "general", offer));
        var cells = game.Window(Tabs)["grid"].Rows;
        Assert.That(OfferOf(cells.Single(cell => cell.Has("highlight"))), Is.SameAs(offer.Definition));
        Assert.That(cells[0].Object.Name, Is.EqualTo("001"), "the open tab is filled first");
    }

    [Test]
    public void ACustomizerRetagsOnlyItsOwnOffersAndThePoolHandsCellsOutAgain()
    {
        using var game = HeadlessGame.Start();
        var holder = new SceneObject("holder");
        var (bundle, cart) = (game.Offer("timber_bundle"), game.Offer("timber_cart"));
        var customizer = holder.Add<DialogueShopOfferCustomizerOfferId>();
        (customizer.DefinitionIDs, customizer.OfferStates, customizer.Tags) = ([(int)cart.Definition.Id], [OfferState.OK], ["special"]);
        // Keys are compared by reference, so each offer item is its own entry. The dictionary
        // keeps insertion order, which lets the values be checked as a list: bundle first, cart
        // second.
        var tags = new OrderedDictionary<OfferItem, string>(ReferenceEqualityComparer.Instance) { [bundle] = "offer", [cart] = "offer" };
        customizer.Customize(tags, game.Facade);
        Assert.That(tags.Values, Is.EqualTo(["offer", "special"]));

        // With a template registered for the tag, a returned cell must come back on the next
        // request. The request after that finds the pool empty and must get a different cell,
        // since the first is still in use.
        DialogueShopCategoryBase.Pool.Create(new SceneObject("template"), "special");
        var cell = DialogueShopCategoryBase.Pool.Dequeue("special", holder)!;
        DialogueShopCategoryBase.Pool.Enqueue(cell);
        Assert.That(DialogueShopCategoryBase.Pool.Dequeue("special", holder), Is.SameAs(cell));
        Assert.That(DialogueShopCategoryBase.Pool.Dequeue("special", holder), Is.Not.SameAs(cell));
    }

    [Test]
    public void AShopThatIsClosedWhileItLoadsOpensAgain()
    {
        using var game = HeadlessGame.Start();
        Send(game, ViewEventAction.SelectOverview);
        // Close is sent with no run in between, so it arrives before the overview has had time to
        // appear. The shop must neither open late nor refuse the next request.
        Send(game, ViewEventAction.Close);
        game.Run(0.5);
        Assert.That(game.IsOpen(Overview), Is.False);
        Send(game, ViewEventAction.SelectOverview);
        game.Window(Overview);
        game.Press(Keys.Escape);
        game.Run(0.2);
        Assert.That(game.IsOpen(Overview), Is.False);
    }

    [Test]
    public void TheTutorialPointsTheWayToOneOffer()
    {
        using var game = HeadlessGame.Start();
        try
        {
            TutorialCondition.SetSections(
                UISection.ShopPopupCategory, UISection.ShopPopupSubCategory, UISection.ShopPopupOffer, UISection.ShopPopupBuyButton);
            TutorialCondition.CategoryDefinitionId = game.Definition<CategoryDefinition>("farming").Id;
            TutorialCondition.CategoryDefinitionId = game.Definition<CategoryDefinition>("materials").Id;
            TutorialCondition.TargetDefinitionId = game.Definition<TileObjectDefinition>("sawpit01").Id;
            Send(game, ViewEventAction.SelectOverview);
            // The marker leads through three clicks: the category in the overview, the
            // sub-category, then the offer, the last two in the same tabbed window. Single demands
            // one glowing marker at each stage. After that the buy button carries it.
            foreach (string window in new[] { Overview, Tabs, Tabs })
                game.Click(game.Window(window).All("marker/look/glow").Single().Point);
            Assert.That(game.Window(Offer).Has("marker/look"), Is.True);

            // With no target the marker goes out although its section is still set.
            TutorialCondition.TargetDefinitionId = 0;
            game.Run(0.1);
            Assert.That(game.Window(Offer).Has("marker/look"), Is.False);
        }
        finally
        {
            // The conditions are static and outlive the game, so they are reset even when an
            // assertion fails; otherwise they would reach into other tests.
            TutorialCondition.ResetSections();
        }
    }

    /// <remarks>Each window is checked when it is asked for. Offers that have no cell today are opened as a cell would.</remarks>
    [TestCase("en", 0)]
    [TestCase("de", 30)]
    [TestCase("ru", 10)]
    public void EveryOfferShowsInItsCellAndItsWindow(string language, int day)
    {
        // Day 0 stands for no set day and leaves the setup's Day null.
        using var game = HeadlessGame.Start(new GameSetup { Language = language, Day = day == 0 ? null : day });
        UnlockSupplies(game);
        var shop = game.Definition<InherenceDefinition>("shop_market");
        // The categories are gathered from the shop's own offers, so a new one is covered without
        // a change here. Distinct is needed because many offers may share a category.
        foreach (var category in shop.GetOwningOffers().SelectMany(offer => offer.OfferCategoryDefinitions).Distinct())
        {
            Send(game, ViewEventAction.SelectCategory, category);
            // A category with a parent is a tab and opens in the tabbed window; one without opens
            // in the plain shelf.
            var cells = game.Window(category.HasParent() ? Tabs : Shelf)["grid"].Rows;
            game.Run(0.5);
            Assert.That(cells.Where(cell => cell.Object.GetBelow<DialogueDefinitionIconContainer>()!.Texture == null), Is.Empty);
            foreach (var offer in category.GetOffers(shop).Where(offer => offer.OfferedDefinition != null))
            {
                // Turns the definition into an offer item first, because SelectItem needs the
                // item; the callback opens it as soon as it is there. An offer that offers no
                // definition is skipped by the loop.
                game.Execute(new OfferCreateListNotification
                {
                    Definitions = [offer],
                    Callback = items => Send(game, ViewEventAction.SelectItem, items.Single()),
                });
                game.RunUntil(() => OfferWindow() != null);
                var window = game.Window(OfferWindow()!);
                Assert.That(window.Get<DialogueDefinitionIconContainer>("show/icon").Texture, Is.Not.Null, offer.ToString());
                window.Click("back");
                // Waits until the window is gone; the next round searches by prefix and would
                // otherwise take the old window for the new one.
                game.RunUntil(() => OfferWindow() == null);
            }

            Send(game, ViewEventAction.Close);
        }

        // The window's name depends on the kind of offer, so any open window that begins with the
        // common prefix is taken, or null when there is none.
        string? OfferWindow() => game.OpenWindows.FirstOrDefault(name => name.StartsWith(Offer, StringComparison.Ordinal));
    }

    private static OfferDefinition OfferOf(WindowPart cell) => cell.Get<DialogueShopOfferContainer>().OfferItem!.Definition;
}

/*
 * Plays the trading post from its locked state to the griffin's flight with a full or an empty
 * basket, checking payment, timing, animation and what survives a restart. Most tests start a game
 * with Grown, open an order through TradingPostPages, click parts of the window and compare stock,
 * order state and bird. Griffin and HasGoods look at the scene, while AssertFliesOut follows a
 * departure to its end. A window object belongs to one opening: after a restart, or once the post
 * has closed, the tests fetch a new one.
 */
using System.Numerics;
using static Tormelin.Tests.TradingPostPages;

namespace Tormelin.Tests;

public sealed class TradingPostTest
{
    /// <summary>
    /// Shared by the tests that need the post in use from the start; a test wanting another
    /// language copies it with a changed property and leaves this one as it is.
    /// </summary>
    private static readonly GameSetup Grown = new() { Day = 3 };

    [Test]
    public void ThePostNamesItsLevelUntilTheGriffinComes()
    {
        using var game = HeadlessGame.Start();
        var window = Open(game);
        Assert.That(window.Text("locked/level"), Is.EqualTo("From level 5"));
        Assert.That(Griffin(game).Bird.Object.Active || window.Has("letter1") || window.Has("cancel"), Is.False);

        // The window stays open while the level rises, so the change to the running order must
        // reach a window that was built as locked.
        game.SetStock("level", 5);
        game.RunUntil(() => window.Has("running"));
        game.Run(0.2);
        Assert.That(window["letters"].Rows, Has.Count.EqualTo(6));
        // The order runs for 17 hours. A fraction of a second has passed, so the clock may show
        // the full time or have just dropped below it.
        Assert.That(window.Text("left/time"), Does.StartWith("16:59").Or.EqualTo("17:00:00"));
        Assert.That(Griffin(game).Bird.Object.Active && HasGoods(game), Is.True);

        game.Press(Keys.Escape);
        Assert.That(game.OpenWindows, Has.None.StartsWith("popup"));
    }

    [Test]
    public void AServedLineIsPaidOnceAndThrowsOutWhatItBrought()
    {
        using var game = HeadlessGame.Start(Grown);
        // There are goods for the first line alone, which is why its stock can be expected to be
        // exactly zero after serving.
        var window = OpenOrder(game, 1);
        var (coins, offer) = (game.Stock("coins"), Order(game).DemandOffers.First!.DemandOfferOfferItem!);
        var executed = game.Listen<OfferExecutedNotification>();
        // Choosing a second letter must release the first, so one gilded frame remains.
        window.Click("letter2");
        window.Click("letter1");
        Assert.That(window.All("gilded"), Has.Count.EqualTo(1));
        // The point is kept because the button disappears with the first click. The second click
        // then lands on the same spot, as a hasty player's would, and must not pay again.
        var serve = window["chosen/serve"].Point;
        game.Click(serve);
        game.Click(serve);
        game.Run(0.8);

        Assert.That(executed.Count(heard => heard.OfferItem == offer), Is.EqualTo(1));
        Assert.That(game.Stock("coins"), Is.AtLeast(coins + offer.GetTotalAmount()), "a new level would bring more");
        Assert.That(game.World.Resources.GetStock((ResourceDefinition)Price(game, 0).FeeDefinition), Is.Zero);
        var gains = window["gains"].Rows;
        Assert.That(gains, Has.Count.EqualTo(2));
        Assert.That(window["gains"].Texts, Has.Member($"+{offer.GetTotalAmount()}"));
        // The letter has to lie between the two gains, with at least 10 units to either side,
        // which shows that they are thrown out to the left and right of it.
        Assert.That(window["letter1"].Point.X, Is.InRange(gains[0]["icon"].Point.X + 10, gains[1]["icon"].Point.X - 10));
        Assert.That(window.Has("letter1/stamp") && window.Has("parcel1") && !window.Has("parcel2") && !window.Has("chosen"), Is.True);

        window.Click("letter1");
        Assert.That(window.Has("chosen"), Is.False, "a served line cannot be chosen");
        game.Run(1);
        Assert.That(window["gains"].Rows, Is.Empty);

        // The stamp must come from the saved game, and the bird must already sit idle instead of
        // playing its arrival again.
        game.Restart();
        window = Open(game);
        Assert.That(window.All("stamp"), Has.Count.EqualTo(1));
        Assert.That(Griffin(game).BirdController.IsPlaying(), Is.False);
        Assert.That(Griffin(game).Bird.Current, Is.EqualTo("idle"));
    }

    [Test]
    public void ALineThatLacksGoodsExplainsThemAndFollowsAPurchase()
    {
        using var game = HeadlessGame.Start(Grown);
        var window = OpenOrder(game, 1, lacks: true);
        window.Click("letter1");
        Assert.That(window.Has("letter1/short") && !window.Has("chosen/serve"), Is.True);
        window.Click("chosen/find");
        var good = game.Window("popup_prompt_info_resource").Get<UiSprite>("good");
        Assert.That(good.SpriteName, Is.EqualTo(Price(game, 0).FeeDefinition.Asset));
        game.Press(Keys.Escape);

        // Adds the piece that was missing. The open window has to turn the letter from short to
        // enough without being opened again.
        game.Give(Price(game, 0).FeeDefinition.LocalizationTag);
        game.Execute(new OfferExecuteNotification { OfferItem = Mediator(game).Bridge!.CancelOffer! });
        game.Run(0.2);
        Assert.That(window.Has("letter1/enough"), Is.True);
    }

    /// <summary>
    /// With 0 the basket is sent in the same session; with 7 the game is restarted a week later,
    /// and the full basket and its revealed reward must still be there.
    /// </summary>
    [TestCase(0)]
    [TestCase(7)]
    public void AFullBasketRevealsItsSurpriseAndIsFlownOut(int daysAway)
    {
        using var game = HeadlessGame.Start(Grown);
        var window = OpenOrder(game);
        var (glass, pieces) = Mediator(game).Bridge!.HiddenRewards.Single();
        // Taken before serving, so the comparison at the end covers the whole way and would notice
        // a reward paid out early or twice.
        long before = game.Stock(glass.LocalizationTag);
        Serve(window, 6);
        var (picture, seen) = (window.Get<UiSprite>("reveal/glass"), new HashSet<string>());
        // Sixty steps of 0.04 seconds watch 2.4 seconds of the reveal. More than one sprite name
        // among them proves that the picture changed on the way to the real reward.
        for (int i = 0; i < 60; i++)
        {
            game.Step(0.04f);
            seen.Add(picture.SpriteName);
        }

        Assert.That(seen, Has.Count.GreaterThan(1));
        if (daysAway > 0)
        {
            game.Restart(TimeSpan.FromDays(daysAway));
            window = Open(game);
        }

        Assert.That(window.Get<UiSprite>("reveal/glass").SpriteName, Is.EqualTo(glass.Asset));
        Assert.That(window.Has("cancel") || window.Has("sealed"), Is.False);
        var icons = game.Listen<ScenicIngameIconOneShotNotification>();
        window.Click("send");
        game.Run(0.2);
        Assert.That((List<RewardDefinition.RewardStruct>)icons.Single().Data!["items"]!,
            Does.Contain(new RewardDefinition.RewardStruct(glass, pieces)));
        Assert.That(game.IsOpen(Post), Is.False);
        Assert.That(game.Stock(glass.LocalizationTag), Is.EqualTo(before + pieces));
        // The flight is followed just in the case without a restart.
        if (daysAway == 0)
            AssertFliesOut(game, "fly_full");
    }

    [Test]
    public void TheWordsOfHisThanksEndBeforeTheEdgeOfTheView()
    {
        using var game = HeadlessGame.Start(Grown with { Language = "ru" });
        game.Run(0.2);
        game.Send(new ScenicIngameIconOneShotNotification
        {
            Position = Mediator(game).Post!.Position,
            Data = new() { { "items", new[] { new RewardDefinition.RewardStruct(game.Definition<RootDefinition>("white_glass"), 3) } } },
            Asset = "Sprites/sprite_reward_jumping",
        });
        UiLabel? words = null;
        // The label is not there at once, so the search is repeated until an icon in the town
        // carries one.
        game.RunUntil(() => (words = Town.Icons().SelectMany(icon => icon.GetAllBelow<UiLabel>()).FirstOrDefault()) != null);
        // The right edge of the printed text is taken from the label's own space to the world and
        // then to the view, where 0 is the left edge and 1 the right. The end must fall between
        // 0.85 and 0.91: near the edge, but inside it.
        var end = words!.Transform.ToWorld(new Vector3(words.PrintedBox.Right, 0, 0));
        Assert.That(Camera.Main!.WorldToViewport(end).X, Is.InRange(0.85f, 0.91f));
    }

    [Test]
    public void CancellingAndHurryingArePaidOnceOrNotAtAll()
    {
        using var game = HeadlessGame.Start(Grown);
        var window = OpenOrder(game);
        // Lets the griffin finish his arrival, because the place noted next serves as his home for
        // the later distances.
        game.Run(5);
        var home = Griffin(game).Bird.Transform.Position;
        Pay("cancel/button", "coins", 20, DemandViewState.Running);
        Assert.That(game.IsOpen(Post), Is.False);
        AssertFliesOut(game, "fly_empty");

        // Pay reads this variable when it is called, so assigning the new window here makes the
        // hurry payment use it.
        window = Open(game);
        Assert.That(window.Text("back/time"), Does.StartWith("3:59"));
        Assert.That(window["letters"].Rows, Is.Empty);
        Pay("hurry/button", "gems", 1, DemandViewState.Waiting);
        Assert.That(window["letters"].Rows, Has.Count.EqualTo(6));
        // Z is taken from home to leave depth out of the distance. The bird must start more than 5
        // units away and then reach his place to within 0.01.
        Assert.That(Vector3.Distance(Griffin(game).Bird.Transform.Position with { Z = home.Z }, home), Is.GreaterThan(5));
        game.RunUntil(() => Griffin(game).Bird.Current == "idle", 6);
        Assert.That(Vector3.Distance(Griffin(game).Bird.Transform.Position, home), Is.LessThan(0.01));

        // Passes the whole running time of the order. The window must close by itself, and the
        // unserved griffin leaves with an empty basket.
        game.Skip(TimeSpan.FromHours(17));
        game.RunUntil(() => !game.IsOpen(Post), 2);
        AssertFliesOut(game, "fly_empty");

        void Pay(string button, string currency, long price, DemandViewState before)
        {
            // One short of the price must bring up the deficiency prompt and leave the order as it
            // was.
            game.SetStock(currency, price - 1);
            window.Click(button);
            game.Window("popup_prompt_deficiency");
            game.Press(Keys.Escape);
            Assert.That(Order(game).ViewState, Is.EqualTo(before));

            // Twice the price would allow a second payment, so a repeated charge shows in the
            // balance. For a price of 20 the stock is 40: paying once leaves 20, paying twice
            // would leave 0.
            game.SetStock(currency, 2 * price);
            // Dialogue, parameters and place are collected before the click, since the window may
            // be gone afterwards. The event is then repeated directly and, if the window is still
            // open, once more by a click on the same place.
            var dialogue = window.Get<DialogueTradingPost>();
            var click = window.Get<ButtonCustomEvent>(button);
            var place = window[button].Point;
            window.Click(button);
            dialogue.OnEvent(new(ViewEventAction.None, click.StringParameter, click.ObjectParameter));
            game.Run(0.2);
            if (game.IsOpen(Post))
                game.Click(place);
            game.Run(0.2);
            Assert.That(game.Stock(currency), Is.EqualTo(price));
        }
    }

    [Test]
    public void AnOrderSurvivesAClockSetBackAndOneGemBringsItAgain()
    {
        using var game = HeadlessGame.Start(Grown);
        Serve(OpenOrder(game), 6);
        game.SetStock("gems", 5);
        // The clock goes back three days with all six lines served. The bird is away at first; one
        // gem, from 5 to 4, must bring him back with the order complete and the six stamps kept.
        game.Restart(TimeSpan.FromDays(-3));
        var window = Open(game);
        Assert.That(Griffin(game).BirdIsIn, Is.False);
        window.Click("hurry/button");
        game.Run(0.2);
        Assert.That((Order(game).ViewState, game.Stock("gems"), Griffin(game).BirdIsIn), Is.EqualTo((DemandViewState.Complete, 4, true)));
        Assert.That(window.All("stamp"), Has.Count.EqualTo(6));

        // Setting the clock back during play must send him away too, without a restart.
        game.Skip(TimeSpan.FromHours(-1));
        game.RunUntil(() => !Griffin(game).BirdIsIn, 5);
    }

    [Test]
    public void TheFirstBasketEndsTheCouriersQuest()
    {
        using var game = HeadlessGame.Start(new GameSetup { Level = 5, TellsStory = true });
        var quest = QuestPages.BeginAfter(game, "courier", "wishes");
        var window = OpenOrder(game);
        // Serve is not used here, because the window has to be closed and opened again between
        // lines.
        for (int line = 1; line <= 6; line++)
        {
            window.Click($"letter{line}");
            window.Click("chosen/serve");
            game.Run(0.2);
            // A level or an award may come between.
            game.CloseWindows();
            window = Open(game);
        }

        // Six served lines are not enough: the quest must still be running until the basket is
        // sent.
        Assert.That(quest.ViewState, Is.EqualTo(QuestViewState.Running));
        window.Click("send");
        game.RunUntil(() => quest.ViewState != QuestViewState.Running);
        Assert.That(game.Window(QuestPages.Outro).Text("bubble"), Does.Contain("Basket full"));
    }

    [Test]
    public void AGriffinWhosePictureComesLateStandsAtHisPost()
    {
        using var game = HeadlessGame.Start(Grown);
        AwaitOrder(game);
        var mediator = Mediator(game);
        // Loading the mediator again by hand creates the moment in which the order is running but
        // the post has no picture yet. Post must be null right after the start and be filled some
        // time later.
        mediator.Unload();
        mediator.Load();
        mediator.HandleNotification(new ViewStartedNotification());
        Assert.That(mediator.Post, Is.Null);
        game.RunUntil(() => mediator.Post != null);
        game.Run(0.2);
        Assert.That((Griffin(game).Bird.Object.Active, Griffin(game).Bird.Current, HasGoods(game)), Is.EqualTo((true, "idle", true)));
    }

    [Test]
    public void WhatAnOrderLacksIsLeftOutOfItsWindow()
    {
        using var game = HeadlessGame.Start(Grown);
        var window = OpenOrder(game);
        var dialogue = window.Get<DialogueTradingPost>();
        Assert.That(window.Has("cancel"));
        // Both offers are absent from this bridge, which is attached to the same order. The cancel
        // part was visible just before, so its disappearance comes from the missing offer.
        var bare = new TradingPostBridge(Order(game), cancelOffer: null, boostOffer: null);
        dialogue.SetCustomData(new() { { DialogueTradingPost.BridgeKey, bare } });
        bare.Reset();
        game.Run(0.2);
        Assert.That(window.Has("cancel"), Is.False);

        // The order is complete while the bridge is told that it is running; the window must not
        // show a reveal in that case.
        game.Execute(new DemandSetViewStateNotification { DemandItem = Order(game), ViewState = DemandViewState.Complete });
        bare.ChangeViewState(DemandViewState.Running);
        Assert.That(window.Has("reveal"), Is.False);
    }

    [Test]
    public void ARevealWithNothingToSpinEndsAtOnce()
    {
        using var game = HeadlessGame.Start(Grown);
        var window = OpenOrder(game);
        Serve(window, 6);
        var (effect, reward) = (window.Get<SpriteTradingPostUnhideEffect>("reveal"), Mediator(game).Bridge!.HiddenRewards[0]);
        // Without a reward there is nothing to uncover, but the covering sprite must still shrink
        // to nothing.
        effect.StartPlay(null);
        game.Run(0.1);
        Assert.That(effect.SpriteHidden.Transform.LocalScale, Is.EqualTo(Vector3.Zero));

        // With no sprites to spin through, the effect must go straight to the reward and show it
        // at full size.
        effect.RandomSprites = [];
        effect.StartPlay(reward);
        game.Run(1);
        Assert.That(effect.SpritePublic.Transform.LocalScale, Is.EqualTo(Vector3.One));
        Assert.That(window.Get<UiSprite>("reveal/glass").SpriteName, Is.EqualTo(reward.Definition.Asset));
    }

    [Test]
    public void ACellShowsDashesForAnUnknownPriceAndKeepsItsHighlight()
    {
        using var game = HeadlessGame.Start(Grown);
        var window = OpenOrder(game);
        var cell = window.Get<DialogueOfferItemContainer>("cancel");
        var free = game.Offer("cancel griffin_post");
        // An offer without invoices has no price to print.
        free.Invoices = [];
        List<string> prices = [];
        // The cell is filled three times, a second apart, to catch different lengths of the row of
        // dashes. At least two must differ, and none may be anything but one, three or five
        // dashes.
        for (int i = 0; i < 3; i++)
        {
            game.Skip(TimeSpan.FromSeconds(1));
            cell.SetOfferItem(free);
            prices.Add(window.Text("cancel/price"));
        }

        Assert.That(prices.Distinct().Count(), Is.GreaterThan(1));
        Assert.That(prices, Has.All.Matches<string>(price => price is "-" or "---" or "-----"));

        var icon = new SceneObject("icon", cell.Object);
        // The icon starts hidden, so being active at the end is owed to the highlight. Going back
        // to Normal must not hide it again.
        icon.SetActive(false);
        icon.Add<WidgetHighlightIcon>();
        cell.SetState(DialogueOfferItemContainer.State.Highlight);
        cell.SetState(DialogueOfferItemContainer.State.Normal);
        Assert.That(icon.Active, Is.True);
    }

    [Test]
    public void ThePostTakesNoTapWhileThingsAreMoved()
    {
        using var game = HeadlessGame.Start();
        PlacingPages.StartTool(game);
        // Tap is used in place of Open, which would look for a window that must not appear.
        Tap(game);
        game.Run(0.5);
        Assert.That(game.IsOpen(Post), Is.False);

        game.Press(Keys.Escape);
        game.Run(0.2);
        Open(game);
        Assert.That(game.IsOpen(PlacingPages.Tool), Is.False);
        // This is the reverse order: the post is already open when editing begins, and has to
        // close.
        game.Send(new ScenicTileObjectEditEnableNotification());
        game.Run(0.2);
        Assert.That(game.IsOpen(Post), Is.False);
    }

    [Test]
    public void OneOfTheMossFolkPeepsOutAgainAndAgain()
    {
        using var game = HeadlessGame.Start();
        var hill = game.Facade.RepresentationManager.GetItemRepresentation(game.Building("moss_site"))!;
        // The figure may be hidden when the test starts, so inactive objects are searched as well.
        var figure = hill.Transform.Object.GetBelow<SpriteFrames>(inactive: true)!;
        // Coming out and vanishing must happen twice, since a single round would not show that the
        // figure returns.
        for (int i = 0; i < 2; i++)
        {
            StepUntil(() => figure.Frame > 5 && figure.Transform.WorldScale.X > 0.9f);
            StepUntil(() => figure.Transform.Parent!.LocalScale == Vector3.Zero);
        }

        void StepUntil(Func<bool> done)
        {
            // Checks the condition before each step and fails after 300 steps of 0.1 seconds, so a
            // figure that never appears ends the test after 30 seconds of game time.
            for (int frame = 0; !done(); frame++)
            {
                Assert.That(frame, Is.LessThan(300));
                game.Step(0.1f);
            }
        }
    }

    /// <summary>
    /// Fetched from the mediator on each call, so after a restart it gives the griffin of the new
    /// session.
    /// </summary>
    private static SpriteTradingPostBehaviour Griffin(HeadlessGame game) => Mediator(game).Griffin!;

    /// <summary>
    /// Single throws unless the post has exactly one child of this name, so a renamed container
    /// fails loudly and is not taken for missing goods.
    /// </summary>
    private static bool HasGoods(HeadlessGame game) =>
        Mediator(game).Post!.Transform.Object.Children.Single(child => child.Name == "running_container").Active;

    private static void AssertFliesOut(HeadlessGame game, string wings)
    {
        // Two seconds pass before the look, so that the flight is under way. The path and the
        // wings are separate animations: "fly_out" moves the bird, and wings names the full or
        // empty basket. The goods are checked last, after the bird has disappeared.
        game.Run(2);
        Assert.That((Griffin(game).BirdController.Current, Griffin(game).Bird.Current), Is.EqualTo(("fly_out", wings)));
        game.RunUntil(() => !Griffin(game).Bird.Object.Active, 5);
        Assert.That(HasGoods(game), Is.False);
    }
}

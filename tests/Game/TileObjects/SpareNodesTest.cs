/*
 * Exercises behaviour tree nodes, shop cells, cards and pictures by building small specimens of
 * them inside a headless game. The tree tests wrap a private view such as Impatient or Curious in
 * a SharedComposite and run it by hand with a chosen event, or tick its composite directly. The
 * widget tests create loose SceneObjects, hang conditions below them, load them and read what
 * became active or was written. Mediators are taken from the running game, so the game must be
 * started before a view is made.
 */
using Common.Math;
using Common.Tree;
using static Vorn.Model.TileObjectViewState;

namespace Tormelin.Tests;

/// <summary>What trees and windows may be built of, although those of this game are not.</summary>
public sealed class SpareNodesTest
{
    [Test]
    public void ATreeCanLetThePlayerHarvestAfterATenthOfTheCycle()
    {
        using var game = HeadlessGame.Start();
        var home = game.Build("cottage01");
        // The clock is moved past the building time first, because the harvest share is measured
        // on a cottage that is already producing.
        game.Skip(TimeSpan.FromSeconds(home.Definition.ConstructTimeDuration));
        game.RunUntil(() => home.ViewState == Producing);
        var fired = game.Intercept<BehaviourFireEventRegisteredNotification>();
        var tree = new SharedComposite(new Impatient { Mediator = game.Game.Mvc.View.Mediator<ScenicTileObjectMainMediator>()! });
        var tap = new TileObjectBehaviourTreeEvent(TileObjectBehaviourTreeEventType.Focused);
        tree.Run(home, tap);
        Assert.That(fired, Is.Empty);
        // Moves the clock just beyond a tenth of the cycle: for a cycle of 100 seconds that is 11
        // seconds. The same tap that fired nothing at the start must now fire one ApplyEvent.
        game.Skip(TimeSpan.FromSeconds(((HarvestBuildingItem)home).Definition.ProduceTimeDuration * 0.11), seconds: 0.1);
        tree.Run(home, tap);
        Assert.That(fired.Select(sent => sent.BehaviourTreeEvent), Has.One.TypeOf<ApplyEvent>());
    }

    [Test]
    public void ATreeCanAskAboutStatesAndSizes()
    {
        using var game = HeadlessGame.Start();
        var curious = new Curious { Mediator = game.Game.Mvc.View.Mediator<ScenicTileObjectMainMediator>()! };
        var tree = new SharedComposite(curious);
        // The castle is idle throughout, so "idle" is heard in all three answers. The state inside
        // the event is the one being left: Constructing gives the "from-site" words and Repairing
        // the "from-else" ones. The third event is of another class, so "event" is missing and
        // just "told" follows.
        Assert.That(Ask(new TileObjectBehaviourTreeEvent(TileObjectBehaviourTreeEventType.ViewStateChanged, Constructing)),
            Is.EqualTo("idle event left-site from-site from-site-too"));
        Assert.That(Ask(new TileObjectBehaviourTreeEvent(TileObjectBehaviourTreeEventType.ViewStateChanged, Repairing)),
            Is.EqualTo("idle event from-else from-else-too"));
        Assert.That(Ask(new TileObjectViewStateChangedEvent(Producing)), Is.EqualTo("idle told"));

        // Listening starts after the three questions above, so that Single counts nothing but what
        // the focus event causes. The position carried by that event must come back as the offset
        // of the icon.
        var selected = game.Listen<ScenicTileObjectSelectedNotification>();
        var icons = game.Listen<ScenicIngameIconOneShotItemNotification>();
        Ask(new TileObjectBehaviourTreeEvent(TileObjectBehaviourTreeEventType.Focused, new Vector3F(3, 0, 4)));
        game.Run(0.1);
        Assert.That((selected.Single().Item, icons.Single().Offset), Is.EqualTo((game.Building("castle01"), new Vector3F(3, 0, 4))));

        string Ask(IBehaviourTreeEvent treeEvent)
        {
            // Clears the words of the previous run, since the one Curious instance and its tree
            // serve all the questions.
            curious.Heard.Clear();
            tree.Run(game.Building("castle01"), treeEvent);
            return string.Join(' ', curious.Heard);
        }
    }

    [Test]
    public void ARuinWithoutOffersSaysThatItMustWait()
    {
        using var game = HeadlessGame.Start();
        game.Tap(game.Teach(game.Building("castle01"), new ScenicDefaultQuestComingSoonComposite()));
        // Looking the window up is the whole check here; its result is not needed.
        game.Window("popup_prompt_coming_soon");
    }

    [Test]
    public void TheBookCanWaitForAnEmptyLayerAndErrandsNeedNoStart()
    {
        using var game = HeadlessGame.Start();
        var book = new Patient { Mediator = game.Game.Mvc.View.Mediator<ScenicQuestMediator>()! }.Composite;
        // The test object itself is passed as context, because these nodes do not need a building
        // to answer. The unknown layer in the list must not prevent success, and Unprepared must
        // succeed although it was given no mediator.
        Assert.That((book.Tick(this), new Unprepared().Composite.Tick(this)), Is.EqualTo((RunStatus.Success, RunStatus.Success)));
        StoreroomPages.Open(game);
        game.Window(StoreroomPages.Storeroom);
        // The same composite is ticked a second time, now with the storeroom open, and has to
        // change its answer to Failure.
        Assert.That(book.Tick(this), Is.EqualTo(RunStatus.Failure));
    }

    [Test]
    public void ACellCanBeToldToLookAgain()
    {
        using var game = HeadlessGame.Start();
        ShopPages.OpenShelf(game, "homes");
        var cell = game.Window(ShopPages.Shelf).Object.GetBelow<DialogueShopOfferContainer>()!;
        cell.I18nPlaceholders["amount"] = 987;
        // Changing a placeholder does not rewrite the labels by itself. The number must be absent
        // here and appear after SetAllPreloadComplete, which shows that this call does the
        // rewriting.
        Assert.That(new WindowPart(game, cell.Object).Texts, Has.None.Contain("987"));
        cell.SetAllPreloadComplete();
        Assert.That(new WindowPart(game, cell.Object).Texts, Has.One.Contain("987"));
    }

    [Test]
    public void ACardCanDescribeABuildingAndAskWhatThePlayerHas()
    {
        using var game = HeadlessGame.Start();
        var castle = game.Building("castle01");
        var card = new SceneObject("card").Add<DialogueTileObjectItemContainer>();
        // Both marks hang below the card before it gets its item and loads; their Active flags are
        // read at the end, once the conditions have had their say.
        var (owned, lacking) = (Has(castle.Definition), Has(game.Definition<RootDefinition>("bakery01")));
        card.SetItem(castle, 1);
        card.Load(game.Facade);
        Assert.That(card.I18nPlaceholders["level_max"], Is.EqualTo(castle.Definition.GetMaximumBuildingLevel(game.World)));
        Assert.That((owned.Active, lacking.Active), Is.EqualTo((true, false)));

        SceneObject Has(RootDefinition definition)
        {
            var mark = new SceneObject("mark", card.Object);
            mark.Add<ConditionHasItem>().DefinitionId = definition.Id;
            // One step lets the new condition start before the card is loaded.
            game.Step();
            return mark;
        }
    }

    [Test]
    public void APictureTakesThePixelsOfTheSpriteThatItLiesOn()
    {
        using var game = HeadlessGame.Start();
        var plate = new SceneObject("plate").Add<UiSprite>();
        plate.SpriteName = "coin";
        var picture = new SceneObject("picture", plate.Object).Add<UIAdvancedTexture>();
        // The buffer holds four bytes for each of the 42 by 16 pixels, 2688 in all, so its length
        // fits the stated size.
        picture.Texture = new Texture("fine", new Picture(42, 16, new byte[42 * 16 * 4]));
        picture.MakePixelPerfect();
        // The width follows the pixel size of the sprite on the parent, cut to a whole number: a
        // pixel size of 0.5 would turn 42 into 21. The second condition makes sure that this size
        // is below one, as otherwise an unscaled picture could pass.
        Assert.That(picture.Width, Is.EqualTo((int)(42 * plate.Picture!.PixelSize)).And.LessThan(42));
    }

    [Test]
    public void AnOfferThatLacksALicenceNamesWhoSellsIt()
    {
        using var game = HeadlessGame.Start();
        // The offer is found by the rule itself instead of by name, so the test keeps working when
        // the goods change, as long as one offer needs a licence.
        var dear = game.World.Definitions.Offers.Entries.First(offer => ConditionShopLocked.NeedsLicence(offer, game.World));
        Assert.That((IsLocked(dear.Name), IsLocked("buy cottage01")), Is.EqualTo((true, false)));

        bool IsLocked(string offer)
        {
            var cell = new SceneObject("cell").Add<DialogueShopOfferContainer>();
            var padlock = new SceneObject("padlock", cell.Object).Add<ConditionShopLocked>();
            padlock.PropertyName = "requirement_tileobject";
            // The padlock gets its step before the offer is set and loaded, so that it is ready
            // when the cell is filled.
            game.Step();
            cell.SetOffer(game.Offer(offer));
            cell.Load(game.Facade);
            return padlock.Object.Active;
        }
    }

    private sealed class Impatient : TileObjectCompositeBaseView
    {
        public override Composite<object> Composite =>
            ProducingImmediateHarvestLoopDecorator("harvest_softcurrency", "popup_info_production");
    }

    private sealed class Curious : TileObjectCompositeBaseView
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// Each question says its word if the answer is yes, and the words are heard in the order
        /// of the sequence. Questions that may be answered no are wrapped in Maybe, or use a
        /// Continue form, so that the later ones are still asked. The focus branch comes last and
        /// stands unwrapped, since nothing after it needs to run.
        /// </summary>
        public override Composite<object> Composite => new Sequence(
            IsCurrentViewStateDecoratorContinue(Idle, Say("idle")),
            Maybe(HasNotViewStateDecorator([Edit, Idle], Say("busy"))),
            Maybe(HasViewStateDecorator(Producing, Say("producing"))),
            Maybe(IsTileDimensionDecorator(1, 1, Say("small"))),
            Maybe(HasTaggedSpritesAction("no such group", Say("tagged"))),
            Maybe(IsBehaviourTreeEventDecorator(Say("event"))),
            Maybe(HasEventViewStateDecorator(Constructing, Say("left-site"))),
            Maybe(IsPreviousViewStateDecorator(Constructing, Say("from-site"))),
            IsPreviousViewStateDecoratorContinue(Constructing, Say("from-site-too")),
            Maybe(IsPreviousViewStateNotDecorator(Constructing, Say("from-else"))),
            IsPreviousViewStateNotDecoratorContinue(Constructing, Say("from-else-too")),
            new DecoratorContinue(context => context is TileObjectViewStateChangedEvent { State: Producing }, Say("told")),
            IsEventOfTypeDecorator(TileObjectBehaviourTreeEventType.Focused, new Sequence(
                NotifySelectedAction(), OneShotFreePositionIngameIconAction("Sprites/sprite_arrow01"))));

        /// <summary>
        /// The condition is always true, so the node inside is tried every time; the wrapper is
        /// there for how it reports back to the sequence.
        /// </summary>
        private static DecoratorContinue Maybe(Composite<object> node) => new(_ => true, node);

        private TreeAction Say(string word) => new(_ => Heard.Add(word));
    }

    private sealed class Patient : QuestBookBehaviourBase
    {
        public override Composite<object> Composite =>
            IsUIContainerEmptyDecorator(["popup_lower", "popup", "no such layer"], new TreeAction(_ => { }));
    }

    private sealed class Unprepared : CitizenStoryBehaviourBase
    {
        public override Composite<object> Composite => InitializeCitizenStoryEntitiesAction();
    }
}

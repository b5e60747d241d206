/*
 * Follows the ways into and out of the shop: repeated and refused purchases, prompts that lead
 * elsewhere, quest tasks that point at shelves, and filters that decide what a shelf holds. Most
 * tests send events to a headless game and check which windows are open. Others build a filter on
 * a bare scene object and call it directly. The last two tests run small behaviour trees, defined
 * at the end, against the game's own shop mediator; the trees record what reached them in a
 * property that the test reads.
 */
using Common.Tree;
using static Tormelin.Tests.ShopPages;

namespace Tormelin.Tests;

/// <summary>The ways that lead into the shop and out of it.</summary>
public sealed class ShopWaysTest
{
    private const string Thanks = "popup_prompt_generic_alert_default";

    [Test]
    public void ACellSellsAgainAndARefusedPurchaseIsNotThankedFor()
    {
        using var game = HeadlessGame.Start();
        // 200 coins pay for two bundles at 60 each and leave the 80 checked below.
        game.SetStock("coins", 200);
        long timber = game.Stock("timber");
        OpenShelf(game, "supplies");
        for (int i = 0; i < 2; i++)
        {
            game.Window(Shelf)["grid"].Row("Bundle of timber").Click();
            game.Window(Offer + "_resource").Click("buy");
            game.Window(Thanks);
            game.Press(Keys.Escape);
        }

        Assert.That((game.Stock("coins"), game.Stock("timber")), Is.EqualTo((80L, timber + 20)));

        var offer = game.Offer("timber_bundle");
        Send(game, ViewEventAction.SelectItem, offer);
        game.Window(Offer + "_resource");
        // The coins vanish while the offer window is open, and the check on the mediator goes on
        // to a purchase that cannot be paid. The window must stay, with no thanks and no timber.
        game.SetStock("coins", 0);
        game.Game.Mvc.View.Mediator<ScenicShopMediator>()!.CheckExceedsLimit(offer, game.Definition<InherenceDefinition>("shop_market"));
        game.Run(0.5);
        Assert.That((game.IsOpen(Thanks), game.IsOpen(Offer + "_resource"), game.Stock("timber")), Is.EqualTo((false, true, timber + 20)));
    }

    [Test]
    public void ALackingLicenceLeadsToTheOfficeOnceItStands()
    {
        const string Lack = "popup_prompt_deficiency_marketlicense";
        // Rich hands back the game it was given, so the using still disposes it.
        using var game = TileObjectPages.Rich(HeadlessGame.Start());
        game.SetStock("hands", 50);
        Send(game, ViewEventAction.SelectItem, game.Offer("buy inn01"));
        game.Window(Offer).Click("buy");
        game.Window(Lack).Click("where");
        game.Run(0.5);
        // While no merchant house stands, "where" has no place to lead to: it closes its prompt
        // and leaves the offer open.
        Assert.That((game.IsOpen(Lack), game.IsOpen(Offer)), Is.EqualTo((false, true)));

        TileObjectPages.Stand(game, "merchant_house01");
        // Set to zero after the house stands, so that the licence is lacking again even if the
        // house brought any.
        game.SetStock("market_license", 0);
        game.Window(Offer).Click("buy");
        game.Window(Lack).Click("where");
        game.Window("popup_info_main_building_merchant");
        Assert.That(game.IsOpen(Offer), Is.False);

        // Two licences allow two inns, after which none is left to be had. The licences are then
        // taken away, so the cell has two reasons to refuse, and the reached limit must win.
        game.SetStock("market_license", 2);
        game.Build("inn01");
        game.Build("inn01");
        game.SetStock("market_license", 0);
        OpenShelf(game, "homes");
        Assert.That(game.Window(Shelf)["grid"].Row("Inn").Texts, Does.Contain("All yours"), "a licence would not help");
    }

    /// <summary>
    /// The action is the same in both cases; the parameter alone decides whether the prompt stays.
    /// Either way the event is passed on once, with the owner given at opening, by which it is
    /// picked out from other answers.
    /// </summary>
    [TestCase(ViewEventAction.Open, "OpenBackupUpload", true)]
    [TestCase(ViewEventAction.Open, "Other", false)]
    public void OnlyTheUploadLeavesItsPromptOpen(ViewEventAction action, string parameter, bool stays)
    {
        const string Prompt = "popup_prompt_exit_game";
        using var game = HeadlessGame.Start();
        var answers = game.Listen<ScenicDefaultCustomEventNotification>();
        var prompt = new ScenicPromptSimpleViewComponent(game.Facade, Prompt, "griffin");
        game.Send(new ScenicOpenPromptNotification(prompt, this));
        game.Window(Prompt);
        prompt.SendEvent(prompt, new ViewEventArguments(action, parameter));
        game.Run(0.1);
        Assert.That((game.IsOpen(Prompt), answers.Single(answer => answer.Owner == this).Parameter), Is.EqualTo((stays, parameter)));
    }

    /// <summary>
    /// The deed is hidden when both hold: its own requirements are not met and its twin has reached
    /// its limit. The other two cases each change one half of that and must show it.
    /// </summary>
    [TestCase(OfferState.NoRequirements, OfferState.LimitExceeded, false)]
    [TestCase(OfferState.NoRequirements, OfferState.OK, true)]
    [TestCase(OfferState.OK, OfferState.LimitExceeded, true)]
    public void ADeedThatCannotBeHadIsHiddenOnceItsTwinIsBought(OfferState deedState, OfferState twinState, bool isShown)
    {
        using var game = HeadlessGame.Start();
        var filter = new SceneObject("shelf").Add<DialogueShopFilterCertificate>();
        (filter.OfferStates, filter.Tags) = ([OfferState.OK, OfferState.NoRequirements], ["offer", "offer_locked"]);
        var (deed, twin) = (game.Offer("golden_deed1"), game.Offer("potato_deed1"));
        (deed.State, twin.State) = (deedState, twinState);
        Assert.That(filter.FilterOfferItems([deed, twin], game.Facade).ContainsKey(deed), Is.EqualTo(isShown));
    }

    [Test]
    public void AFilterOfCategoriesThatFailsSaysWhatIsMissing()
    {
        using var game = HeadlessGame.Start();
        // Gives the game a list to collect logged errors in, so that they can be examined below.
        game.ExpectedErrors = [];
        var filter = new SceneObject("overview").Add<DialogueShopCategoryFilterDefault>();
        var category = game.Facade.DefinitionManager.Categories.Entries.First();
        // Two things are missing at once, the second entry and the shop definition. The call
        // throws, yet both must be named in the log; "2 / 2" is the position of the null entry,
        // counted from one, and the number of entries.
        Assert.Throws<NullReferenceException>(() => filter.FilterCategories([category, null!], null!, game.Facade.ItemManager));
        game.Run(0.1);

        Assert.That(game.ExpectedErrors, Has.Count.EqualTo(2));
        Assert.That(game.ExpectedErrors, Has.One.Contains("shopDefinition is null").And.One.Contains("entry is null, 2 / 2"));
    }

    [Test]
    public void EveryTaskThatPointsIntoTheShopFindsItsShelfAndItsCell()
    {
        using var game = HeadlessGame.Start();
        List<string> faults = [];
        var quests = game.Facade.DefinitionManager.Roots.Entries.OfType<QuestDefinition>().ToList();
        // Makes sure that linked categories are read at all; without any, the loops below would
        // find nothing to check and pass.
        Assert.That(game.Definition<QuestDefinition>("quest lamps_in_the_lane").QuestObserveTasks[0].LinkedCategoryDefinition, Is.Not.Null);
        foreach (var quest in quests)
        {
            // Takes the highest player level the quest asks for: demands of 2 and 4 give 4. The
            // appended 1 is the lowest level and keeps Max from failing on a quest that asks for
            // none.
            game.SetStock("level", quest.Requirements.Where(needed => needed.ObserveDefinitionsIds.Contains(KnownIds.PlayerLevel))
                .Select(needed => needed.ObserveMinimumAmount).Append(1).Max());
            foreach (var task in quest.QuestObserveTasks.Where(task => task.LinkedCategoryDefinition != null))
            {
                Send(game, ViewEventAction.SelectCategory, task.LinkedCategoryDefinition!, task.HighlightOffers.ToArray());
                game.Run(0.2);
                // A missing shelf is reported before a missing mark, and a mark is expected only
                // where the task names offers. Faults are collected so that one run shows them
                // all.
                if (UiRoot.Current!.Object.GetBelow<DialogueShopCategoryBase>() is not { } shelf)
                    faults.Add($"{quest.Name}: no shelf");
                else if (task.HighlightOffers.Any() && shelf.Object.GetBelow<WidgetHighlightIcon>() == null)
                    faults.Add($"{quest.Name}: no marked cell");
                Send(game, ViewEventAction.Close);
            }
        }

        Assert.That(faults, Is.Empty, string.Join('\n', faults));
    }

    [Test]
    public void AnotherTreeMayAskBeforeItSells()
    {
        using var game = HeadlessGame.Start();
        var shop = game.Definition<InherenceDefinition>("shop_market");
        var behaviour = new AskingShop { Mediator = game.Game.Mvc.View.Mediator<ScenicShopMediator>()!, ShopDefinition = shop };
        var tree = QueuedTreeExecuter.For(behaviour.Composite);
        var answers = game.Listen<ScenicDefaultCustomEventNotification>();
        // The update names the shop as its owner, which is what lets it through to the action that
        // opens the prompt. Escape then makes the prompt answer, again with the shop as owner.
        tree.Tick(new NotificationEvent(new OfferUpdatedNotification { OfferItem = game.Offer("buy dawn_meadow"), Owner = shop }));
        game.Window("popup_prompt_purchase");
        game.Press(Keys.Escape);
        game.Run(0.1);

        // An answer for another owner and an event with another parameter must both pass unheard.
        // The real answer and the parameter "own" then count one each, which makes 2.
        tree.Tick(new NotificationEvent(new ScenicDefaultCustomEventNotification { Owner = this }));
        tree.Tick(new ViewEventArguments(ViewEventAction.Open, "other"));
        Assert.That(behaviour.Heard, Is.Zero);
        tree.Tick(new NotificationEvent(answers.Single(answer => shop.Equals(answer.Owner))));
        tree.Tick(new ViewEventArguments(ViewEventAction.Open, "own"));
        Assert.That(behaviour.Heard, Is.EqualTo(2));
    }

    [Test]
    public void AnOfferWithABrokenPriceCountsAsOneWithoutAnExchange()
    {
        using var game = HeadlessGame.Start();
        game.ExpectedErrors = [];
        var shop = game.Definition<InherenceDefinition>("shop_market");
        var behaviour = new ExchangingShop { Mediator = game.Game.Mvc.View.Mediator<ScenicShopMediator>()!, ShopDefinition = shop };
        var offer = game.Offer("buy cottage01");
        // An invoice without a definition breaks the price. The tree must log one error and fall
        // through to its second branch instead of throwing.
        offer.Invoices = [new(null!, 0) { TotalFeeAmount = 1 }];
        QueuedTreeExecuter.For(behaviour.Composite).Tick(new ViewEventArguments(ViewEventAction.Apply) { ObjectParameter = offer });
        game.Step();
        Assert.That((behaviour.HasExchange, game.ExpectedErrors.Count), Is.EqualTo((false, 1)));
    }

    private sealed class ExchangingShop : UIShopBehaviourBase
    {
        /// <summary>
        /// Null until the tree has run, so a tree that reached neither branch is told apart from
        /// one that found no exchange.
        /// </summary>
        public bool? HasExchange { get; private set; }

        /// <summary>
        /// The selector tries the second action when the decorator turns the offer away, so false
        /// means the first branch was refused.
        /// </summary>
        public override Composite<object> Composite => new PrioritySelector(
            HasOfferedDefinitionExchangeOfferDecorator(new TreeAction(_ => HasExchange = true)), new TreeAction(_ => HasExchange = false));
    }

    private sealed class AskingShop : UIShopBehaviourBase
    {
        public int Heard { get; private set; }

        /// <summary>
        /// Each branch has its own condition, so one tick raises Heard by one at most. Opening the
        /// prompt does not count.
        /// </summary>
        public override Composite<object> Composite => new PrioritySelector(
            IsOfferUpdatedOwnerDecorator(OpenPurchasePromptAction("popup_prompt_purchase", "Icons/purchase_zone")),
            IsCustomEventOwnerDecorator(new TreeAction(_ => Heard++)),
            IsShopEventParameterNameDecorator("own", new TreeAction(_ => Heard++)));
    }
}

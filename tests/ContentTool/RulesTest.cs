/*
 * Runs rules of the content tool on tiny sources that break them, and then all rules on the
 * repository's own assets. A case names the rule's type, a piece of the fault it must tell, and
 * the source; the test creates the rule by reflection and hands it a Content built from the
 * edition. The sources must be readable without faults, so that what is found comes from the rule
 * and not from Edition.
 */
using Tormelin.Tests;

namespace ContentTool.Tests;

/// <summary>
/// Sources are raw strings: the indentation of the closing quotes is cut from every line, and what
/// remains is the nesting that the reader sees. They are not interpolated, so {{pepper}} reaches
/// the reader with both pairs of braces. Things such as coins, wheat and gems are used without
/// being declared, because TinyEdition brings them along, and a case declares little more than its
/// fault needs.
/// </summary>
public sealed class RulesTest
{
    /// <summary>
    /// Some faults come from sums or distances. In "coins from nothing" 20 coins buy 10 wheat, and
    /// 9 of them sell in three lots of 3 for 21 coins, one more than was paid. In the wheel's case
    /// 50 wheat buy 5 gems, while a further spin costs 1 or 2. Of the streets, 1 1, 1 2 and 2 2
    /// touch each other, and 5 5 touches none. Other faults are circles: two quests that each come
    /// after the other, or two artifacts that lend each other.
    /// </summary>
    [TestCase(typeof(UpgradesClimb), "covers other tiles", """
        decoration gate
            tab: crops
            cost: 1 coins
            level 2
                size: 2 x 2
        """)]
    [TestCase(typeof(BuildingsCanBeHad), "is sold nowhere", "decoration gate")]
    [TestCase(typeof(BuildingsCanBeHad), "stays a building site for ever", "site pit")]
    [TestCase(typeof(ConditionsCanBeAnswered), "wheat has no Quest", """
        condition odd
            watches: wheat
            property: QuestQuestTimeFinished
        """)]
    [TestCase(typeof(ConditionsCanBeAnswered), "ObservedProperty can't read", """
        condition odd
            watches: wheat
            property: ResourceStockAmount
        """)]
    [TestCase(typeof(RewardsGiveSomething), "gives nothing", "reward hope")]
    [TestCase(typeof(RewardsGiveSomething), "lends things that lend", """
        artifact a
            lends now: 1 b
        artifact b
            lends now: 1 a
        """)]
    [TestCase(typeof(RewardsGiveSomething), "gives a quest", """
        artifact letter
            lends now: 1 quest errand
        quest errand: Errand
            who: hen
            chapter: crops
            reward: 1 coins
        """)]
    [TestCase(typeof(QuestsCanEnd), "waits for itself", """
        quest chicken: Chicken
            who: hen
            chapter: crops
            after: egg
            reward: 1 coins
        quest egg: Egg
            who: hen
            chapter: crops
            after: chicken
            reward: 1 coins
        start 1
            everything
        """)]
    [TestCase(typeof(QuestsCanEnd), "may be done before it is told", """
        quest errand: Errand
            who: hen
            chapter: crops
            task: gain 3 wheat
                text: Bring in the harvest
            reward: 1 coins
        """)]
    [TestCase(typeof(CustomersOrdersAreWhole), "ends before it begins", """
        market row
        stalls row
            merchants: nobody
            stall: 1 wheat for 9 coins, level 8 to 4
        """)]
    [TestCase(typeof(LandsTouch), "can't be reached", """
        land home
            at: 0 0
        land corner
            at: 10 10
            cost: 1 coins
        start 1
            land: home
        """)]
    [TestCase(typeof(StartWorldIsSound), "stands on gate", """
        decoration gate
        land home
            at: 0 0
        store storeroom
        start 1
            everything
        start 2
            place gate: 5 5, 5 5
        """)]
    [TestCase(typeof(StartWorldIsSound), "is given twice", """
        land home
            at: 0 0
        store storeroom
        start 1
            everything
            land: home, home
        """)]
    [TestCase(typeof(StartWorldIsSound), "stands on no land", """
        decoration gate
        store storeroom
        start 1
            everything
        start 2
            place gate: 5 5
        """)]
    [TestCase(typeof(StartWorldIsSound), "no street leads to 5 5", """
        street lane
        land home
            at: 0 0
        store storeroom
        start 1
            everything
        start 2
            place lane: 1 1, 1 2, 2 2, 5 5
        """)]
    [TestCase(typeof(MissingGoodsCanBeFound), "neither sold nor home-made", """
        decoration gate
            tab: crops
            cost: 1 wheat
        """)]
    [TestCase(typeof(GoodsAreWanted), "nothing ever asks for it", "good salt: Salt")]
    [TestCase(typeof(PacksLeadBackToTheShelf), "has to become 8283", """
        offer sack
            sells: 10 wheat
            from: shop_market
            cost: 20 coins
        """)]
    [TestCase(typeof(NothingComesFromNothing), "makes coins from nothing > sack > sale", """
        offer sack
            sells: 10 wheat
            from: shop_market
            cost: 20 coins
        offer sale
            sells: 7 coins
            from: shop_market
            cost: 3 wheat
        """)]
    [TestCase(typeof(NothingComesFromNothing), "brings more gems than it costs", """
        meter wheel_coin
        meter wheel_bought
        offer sale
            sells: 1 gems
            from: shop_market
            cost: 10 wheat
        wheel well
            needs: level 1
            slots: 2
            more spins: 1 gems, 2 gems
            number 1: 1 coins, 50 wheat
        """)]
    [TestCase(typeof(TextsAreComplete), "de-DE is missing", "good salt: Salt")]
    [TestCase(typeof(TextsAreComplete), "the text stump_description is missing", """
        wild stump: Stump
            leaves: 1 wheat
        """)]
    [TestCase(typeof(TextsAreComplete), "contains itself", """
        good salt: {{pepper}}
        good pepper: {{salt}}
        """)]
    [TestCase(typeof(TextsAreComplete), "there is no text pepper", "good salt: More than {{pepper}}")]
    public void FindsWhatTheGameWouldSwallow(Type rule, string fault, string source)
    {
        using var tiny = new TinyEdition();
        var edition = tiny.Read(source);
        // A source that the reader itself rejects would prove nothing about the rule.
        Assert.That(edition.Faults, Is.Empty);
        // Has.Some lets the rule find further faults in so small a source, as long as the wanted
        // one is among them.
        Assert.That(((EditionRule)Activator.CreateInstance(rule)!).Faults(new Content(edition)), Has.Some.Contains(fault));
    }

    [Test]
    public void TheGameItselfHasNoFaults()
    {
        var edition = Edition.Read(Repository.File("assets"));
        Assert.That(edition.Faults, Is.Empty);
        var content = new Content(edition);
        // Finds the rules by reflection, so a new subclass in that assembly takes part without
        // being listed. It needs a public constructor without parameters and can't be abstract, or
        // creating it fails.
        var rules = typeof(EditionRule).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(EditionRule)));
        Assert.That(rules.SelectMany(rule => ((EditionRule)Activator.CreateInstance(rule)!).Faults(content)), Is.Empty);
    }
}

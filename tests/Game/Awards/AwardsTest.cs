/*
 * Opens the awards window in a headless game and compares its banners with the quests and the
 * stock. The second test gives goods in portions and lets Expect reopen the window after each, so
 * that every check reads a banner built from the latest count.
 */
using static Tormelin.Tests.AwardsPages;

namespace Tormelin.Tests;

public sealed class AwardsTest
{
    [Test]
    public void EveryAwardButTheLevelsHangsThereAndSaysMoreWhereItCountsOn()
    {
        using var game = HeadlessGame.Start();
        // Asked for twice, the window must still open once: a single Escape below has to leave no
        // popup.
        for (int request = 0; request < 2; request++)
            game.Send(new ScenicDefaultCustomEventNotification { Event = ViewEventAction.Open, Parameter = "Achievements" });
        var banners = game.Window(Awards)["grid"].Rows;
        Assert.That(banners, Has.Count.EqualTo(20));
        Assert.That(banners[0].Text("title"), Is.EqualTo("Warm Oven"));
        Assert.That(banners.Select(banner => banner.Text("rewards")), Is.All.EqualTo("1"));

        // Awards for collectables need a further text, so each of their tiers is looked up by its
        // tag with "_more" added.
        var collections = game.World.Quests.Select(quest => quest.Definition).Where(quest => quest.Family == Family.QuestAchievement)
            .SelectMany(quest => quest.QuestObserveTasks)
            .Where(tier => tier.ObserveDefinitions.Any(thing => thing.Family == Family.ResourceCollectable));
        Assert.That(collections.Select(tier => $"{tier.LocalizationTag}_more").Where(tag => !game.Facade.I18nManager.HasText(tag)),
            Is.Empty);

        game.Press(Keys.Escape);
        game.Run(0.3);
        Assert.That(game.OpenWindows.Where(name => name.StartsWith("popup", StringComparison.Ordinal)), Is.Empty);
    }

    [Test]
    public void ABannerFollowsItsAwardFromTierToTier()
    {
        using var game = HeadlessGame.Start();
        game.Give("bread", 5);
        Expect(game, "Warm Oven", 0, "Bake 20 loaves of bread.", "5 / 20", "1");
        // Makes 50 loaves in all: 20 finish the first tier and the other 30 count towards the next
        // 180.
        game.Give("bread", 45);
        Expect(game, "Warm Oven", 1, "Bake 180 more loaves of bread.", "30 / 180", "2");
        game.Give("bread", 2000);
        Expect(game, "Warm Oven", 3, "Bake 1,000 loaves of bread.", "All done!");

        // The star won at 110 stays when the joy falls to 10, and the next tier starts from 0.
        game.SetStock("joy", 110);
        game.SetStock("joy", 10);
        Expect(game, "Patron", 1, "Bring more joy to the village: another 200.", "0 / 200", "2");
    }

    private static void Expect(HeadlessGame game, string title, int stars, params string[] texts)
    {
        game.Run(1);
        game.CloseWindows();
        Open(game);
        var window = game.Window(Awards);
        var banner = window["grid"].Row(title);
        Assert.That(banner.Texts, Is.EqualTo([title, .. texts]));
        Assert.That(banner.All("won"), Has.Count.EqualTo(stars));
        window.Click("shut");
        Assert.That(game.IsOpen(Awards), Is.False);
    }
}

using static Tormelin.Tests.QuestPages;

namespace Tormelin.Tests;

public sealed class ErrandTest : IDisposable
{
    private readonly HeadlessGame game = Town.Start(level: 1);

    private CharacterDisplayObject? Tilda =>
        game.Seen<CharacterDisplayObject>().SingleOrDefault(figure => figure.Object.Name.StartsWith("tilda", StringComparison.Ordinal));

    public void Dispose() => game.Dispose();

    [Test]
    public void TildaWalksWithHerErrandUntilItIsDoneAlsoAfterARestart()
    {
        Assert.That(Tilda, Is.Null);
        OfferErrand();
        Ask("citizen_story01", Description);
        game.Restart();
        var description = Ask("citizen_story01", Description);

        // With nothing else left to save, the acceptance has to be worth a save by itself.
        game.Execute(new ProgressSaveNotification());
        description.Click("next");
        game.Window(Tasks).Click("accept");
        game.Restart();
        game.Give("bread", 4);
        Ask("citizen_story_running01", Tasks).Click("give");
        game.Run(0.5);
        game.CloseWindows();

        Ask("citizen_story_yield01", Outro).Click("next");
        game.Window(Reward).Click("take");
        game.RunUntil(() => Tilda == null, seconds: 5);
        var icons = Town.Icons().Select(icon => icon.Name).ToList();
        Assert.That(icons, Has.One.StartsWith("effect_story_npc01").And.One.StartsWith("sprite_reward_jumping"));
        Assert.That(icons, Has.None.StartsWith("citizen_story"));
    }

    [Test]
    public void HerBubbleIsSeenOnlyWhileSheHasAStreet()
    {
        game.TearUpStreets();
        OfferErrand();
        for (int round = 0; round < 2; round++)
        {
            game.Run(1);
            Assert.That(Tilda, Is.Null);
            Assert.That(Town.Icons().Select(icon => icon.Name), Has.None.StartsWith("citizen_story"));
            game.LayStreet();
            Ask("citizen_story01", Description);
            game.CloseWindows();
            game.TearUpStreets();
        }
    }

    private void OfferErrand()
    {
        Quest(game, "something_useless").QuestTimeFinished = game.World.CurrentTick;
        game.SetStock("level", 4);
    }

    private WindowPart Ask(string bubble, string window)
    {
        game.Run(1);
        Assert.That(Tilda?.Bubble(), Is.EqualTo(bubble));
        game.Tap(Tilda!);
        return game.Window(window);
    }
}

namespace Tormelin.Tests;

public sealed class FirstHourTest
{
    [Test]
    public void ANewcomerIsLedThroughEveryLesson([Values] bool restartsInEach)
    {
        using var game = HeadlessGame.Start(Newcomer.Setup);
        var player = new Newcomer(game);
        HashSet<string> begun = [], seen = [];
        player.PlayUntil(() =>
        {
            int known = begun.Count;
            begun.UnionWith(player.Running);
            if (restartsInEach && begun.Count > known)
            {
                game.Restart();
                player.AwaitCalm();
            }

            // When he has read a quest and sees his land again, something that points is before his eyes.
            if (player.TopWindow == null && player.Running is [var quest] && quest != "quest rent_day" && seen.Add(quest))
                Assert.That(player.Markers.Count + player.Arrows.Concat(player.Bubbles).Count(Newcomer.IsInView), Is.Positive, quest);
            return player.Lessons.All(quest => quest.QuestTimeFinished > 0);
        });

        game.CloseWindows();
        Assert.That(seen, Has.Count.EqualTo(26));
        Assert.That(player.Followed, Is.EquivalentTo(Enum.GetValues<UISection>().Skip(1)));
        Assert.That(player.Arrows, Is.Empty);
        Assert.That(player.Markers, Is.Empty);
        Assert.That(game.World.Resources.GetEntryByDefinition(KnownIds.HardCurrency)!.StockTotalDecreasedAmount, Is.EqualTo(2));
    }
}

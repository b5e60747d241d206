using static Vorn.Scenic.UISection;

namespace Tormelin.Tests;

public sealed class FirstHourTest
{
    /// <summary>What a player finds when he has read a lesson: the button that glows, or so many arrows or bubbles.</summary>
    private static readonly Dictionary<string, (UISection Button, int Icons)> Pointers = new()
    {
        ["one_warm_window"] = (None, 1),
        ["big_book"] = (QuestBookHudButton, 0),
        ["roof_for_tilda"] = (ShopHudButton, 0),
        ["honest_coins"] = (ShopHudButton, 0),
        ["smell_of_morning"] = (ShopHudButton, 0),
        ["bit_to_the_left"] = (MoveToolHudButton, 0),
        ["long_planks"] = (ShopHudButton, 0),
        ["rolled_up_sleeves"] = (None, 1),
        ["sharp_teeth"] = (None, 1),
        ["lamps_in_the_lane"] = (ShopHudButton, 0),
        ["second_floor"] = (None, 1),
        ["first_furrow"] = (ShopHudButton, 0),
        ["rain_in_a_box"] = (ShopHudButton, 0),
        ["first_loaf"] = (None, 1),
        ["six_stalls"] = (None, 1),
        ["extra_extra"] = (NewsHudButton, 0),
        ["bigger_boots"] = (None, 5),
        ["dry_feet"] = (ShopHudButton, 0),
        ["hats_in_the_grass"] = (None, 8),
        ["page_two"] = (QuestBookHudButton, 0),
        ["stamp_for_the_mist"] = (None, 4),
        ["something_useless"] = (ShopHudButton, 0),
        ["eleven_boxes"] = (None, 4),
        ["grandmas_reeds"] = (None, 1),
        ["tower_without_stairs"] = (None, 1),
        ["knock_on_the_hill"] = (None, 1),
    };

    /// <remarks>He begins on a Saturday on which Gundo and the snow days wait too. A restart also follows each finished task.</remarks>
    [Test]
    public void ANewcomerIsLedThroughEveryLesson([Values] bool restartsInEach)
    {
        using var game = HeadlessGame.Start(Newcomer.Setup with { Date = new(2026, 12, 5, 12, 0, 0, default) });
        var player = new Newcomer(game);
        string[] later = [FilmPages.BoosterButton, FestivePages.Bundle, .. FestivePages.Festivals.Select(festival => festival.Icon)];
        HashSet<(uint Quest, int Tasks)> begun = [];
        Dictionary<string, (UISection, int)> seen = [];
        player.PlayUntil(() =>
        {
            int known = begun.Count;
            begun.UnionWith(player.Lessons.Where(quest => quest.ViewState == QuestViewState.Running)
                .Select(quest => (quest.DefinitionId, quest.FinishedTaskIds.Count)));
            if (restartsInEach && begun.Count > known)
            {
                game.Restart();
                player.AwaitCalm();
            }

            if (game.Stock("level") < 5)
                Assert.That(later.Where(game.IsOpen), Is.Empty, "nothing vies with the first lessons");
            if (player.TopWindow == null && player.Running is [var quest] && quest != "quest rent_day")
                Look(quest["quest ".Length..]);
            return player.Lessons.All(quest => quest.QuestTimeFinished > 0);
        });

        game.CloseWindows();
        Assert.That(seen, Is.EquivalentTo(Pointers));
        Assert.That(player.Followed, Is.EquivalentTo(Enum.GetValues<UISection>().Skip(1)));
        Assert.That(player.Arrows, Is.Empty);
        Assert.That(player.Markers, Is.Empty);
        Assert.That(game.World.Resources.GetEntryByDefinition(KnownIds.HardCurrency)!.StockTotalDecreasedAmount, Is.EqualTo(2));

        void Look(string lesson)
        {
            var icons = player.Arrows.Concat(player.Bubbles).ToList();
            var button = player.Markers.SingleOrDefault()?.Section ?? None;
            if (seen.TryAdd(lesson, (button, icons.Count)))
                Assert.That(button != None || icons.Exists(Newcomer.IsInView), $"nothing points before his eyes in {lesson}");
        }
    }
}

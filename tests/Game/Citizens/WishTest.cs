using System.Numerics;

namespace Tormelin.Tests;

/// <summary>A new player has 20 timber, and the only wish is for 13 of them.</summary>
public sealed class WishTest : IDisposable
{
    private const string Prompt = "popup_prompt_citizen_task";

    private readonly HeadlessGame game = Town.Start(level: 5);

    private ViewCitizenTaskEntity? Wish => game.Tasks().FirstOrDefault(task => task is { IsStarted: true });

    public void Dispose() => game.Dispose();

    [TestCase(100, "happy", 36)]
    [TestCase(90, "satisfied", 34)]
    [TestCase(80, "sad", 31)]
    [TestCase(60, "scared", 29)]
    public void ATapOnTheCitizenLeadsToHisWishAndHeCheersWhenItIsGranted(int satisfaction, string face, int coins)
    {
        game.SetStock("joy", satisfaction);
        var citizen = AwaitWish();
        Assert.That((citizen.Bubble(), citizen.Clip()), Is.EqualTo(($"citizen_score_{face}01", "attention")));

        game.Tap(citizen);
        var window = game.Window(Prompt);
        Assert.That(window.Get<UIAdvancedTexture>("picture/icon").Part, Is.EqualTo(UiSkin.Find($"citizen_score_{face}", "ui")!.Source));
        long before = game.Stock("coins");
        window.Click("ok");
        game.RunUntil(() => citizen.Clip() == "joy", seconds: 1);
        Assert.That((game.Stock("timber"), citizen.Bubble(), Wish), Is.EqualTo((7, (string?)null, (object?)null)));
        Assert.That(game.Stock("coins") - before, Is.EqualTo(coins).Within(1));
        game.RunUntil(() => citizen.Clip()?.StartsWith("walk", StringComparison.Ordinal) == true, seconds: 3);
    }

    [TestCase(false)]
    [TestCase(true)]
    public void WhenNobodyHelpsHeSighsAndWalksOn(bool looksFirst)
    {
        var citizen = AwaitWish();
        var place = citizen.Position;
        if (looksFirst)
        {
            game.Tap(citizen);
            game.Window(Prompt);
            game.Press(Keys.Escape);
        }

        game.RunUntil(() => citizen.Clip() == "sad", seconds: 11);
        Assert.That((citizen.Position, citizen.Bubble()), Is.EqualTo((place, (string?)null)));
        Assert.That(game.OpenWindows, Is.EqualTo((string[])["hud_base"]));
        game.RunUntil(() => citizen.Position != place, seconds: 3);
    }

    [Test]
    public void HeWaitsWhileThePlayerLooksAndLeavesWithoutASighAfterwards()
    {
        var citizen = AwaitWish();
        game.Tap(citizen);
        var window = game.Window(Prompt);
        game.Run(11);
        Assert.That(citizen.Bubble(), Is.Not.Null);
        window.Click("close");
        game.Run(0.5);
        Assert.That(citizen.Bubble(), Is.Null);
        Assert.That(citizen.Clip(), Does.StartWith("walk"));
    }

    [Test]
    public void HisBubbleStandsOverHisHeadHeAnswersThePointerAndHisCheerIsHeard()
    {
        var citizen = AwaitWish();
        var bubble = Town.Icons().Single(icon => icon.Name.StartsWith("citizen_", StringComparison.Ordinal));
        float head = citizen.Object.FindBelow("body", inactive: false)!.Get<Renderer>()!.Bounds.Max.Y;
        Assert.That(bubble.Transform.Position.Y, Is.EqualTo(head).Within(0.15f));

        game.LookAt(citizen.Transform.Position);
        game.Hover(game.PointOf(citizen.Transform.Position + new Vector3(0, 0.25f, 0)));
        game.Run(0.3);
        Assert.That(game.Backend.Pointer, Is.EqualTo(PointerShape.Hand));

        List<string> heard = [];
        AudioPlayer.Current!.Played += heard.Add;
        game.Tap(citizen);
        game.Window(Prompt).Click("ok");
        game.Run(1);
        Assert.That(heard, Has.One.EqualTo("citizen_joy"));
    }

    [Test]
    public void AWishThatEndsWhileThereIsNoStreetLeavesNobodyWaving()
    {
        var citizen = AwaitWish();
        game.TearUpStreets();
        game.SetStock("timber", 0);
        game.Run(0.5);
        game.LayStreet();
        game.RunUntil(() => citizen.Clip()?.StartsWith("walk", StringComparison.Ordinal) == true, seconds: 2);
        Assert.That(citizen.Bubble(), Is.Null);
    }

    [Test]
    public void OnlyWhatCanBePaidIsWishedFor()
    {
        var citizen = AwaitWish();
        var taps = game.Listen<ScenicIngameIconSelectedNotification>();
        game.Tap(citizen);
        // A double click must not leave a window behind whose wish is gone.
        game.Send(taps.Single());
        game.Window(Prompt);
        game.SetStock("timber", 12);
        game.Run(0.5);
        Assert.That(citizen.Bubble(), Is.Null);
        Assert.That(game.OpenWindows, Is.EqualTo((string[])["hud_base"]));
        for (int i = 0; i < 200; i++)
        {
            game.Step(0.25f);
            Assert.That(Wish, Is.Null);
        }
    }

    [Test]
    public void WhatIsSpentInTheLastMomentIsListedAsLacking()
    {
        game.Tap(AwaitWish());
        var window = game.Window(Prompt);
        // Without a commit, which would end the wish beforehand.
        game.World.Resources.DecreaseStock(game.Definition<ResourceDefinition>("timber"), 12);
        window.Click("ok");
        Assert.That(game.Window($"{Prompt}_error")["page"].Texts, Has.Some.Contains("5"));
        game.Press(Keys.Escape);
        game.RunUntil(() => Wish == null, seconds: 11);
    }

    [Test]
    public void WishesThatOverlapEachEndInTheirOwnTime()
    {
        var first = AwaitWish();
        game.Run(4);
        game.Game.Mvc.View.Mediator<ScenicCitizenTaskMediator>()!.SetCreateTaskTimer(0.01f);
        game.RunUntil(() => game.Tasks().Count(task => task is { IsStarted: true }) == 2, seconds: 1);
        game.RunUntil(() => first.Clip() == "sad", seconds: 7);

        var second = game.FigureOf(Wish!.ParentItem);
        Assert.That((first.Bubble(), second.Bubble() != null), Is.EqualTo(((string?)null, true)));
        game.RunUntil(() => second.Clip() == "sad", seconds: 7);
    }

    private CharacterDisplayObject AwaitWish()
    {
        for (int i = 0; i < 170 && Wish == null; i++)
            game.Step(0.25f);
        game.Run(0.6);
        return game.FigureOf(Wish!.ParentItem);
    }
}

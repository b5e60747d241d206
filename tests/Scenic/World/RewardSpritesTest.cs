/*
 * Checks how RewardSpritesDisplayObject shows rewards as flying sprites and then as words.
 * ShowFlock writes the blueprint, creates the object, hands over the rewards and starts it; the
 * tests then advance time, tap sprites with OnSelected and count the sprites and labels below it.
 * Soft currency flies by itself, whereas a stone waits for a tap or until its time runs out.
 */
namespace Vorn.Scenic.Tests;

public sealed class RewardSpritesTest : PlayfieldFixture
{
    /// <summary>
    /// The inner objects "jump" and "words" are templates, which the first element refers to with
    /// "@" and their names. Offset "1 0" is the distance between neighbouring sprites that wait.
    /// </summary>
    private const string Blueprint = """
        <object>
          <RewardSpritesDisplayObject JumpSpriteBlueprint="@jump#TrajectoryBehaviour" FadeSpriteBlueprint="@words"
            Delay="0.5" Center="0 2" Offset="1 0"/>
          <object name="jump">
            <TrajectoryBehaviour StartAutomatically="false" Duration="0.5"/><BoxCollider/><ScenicCollider/>
            <object name="glow"/>
          </object>
          <object name="words"><TweenAlpha From="1" To="0" Duration="1"/><UiLabel/></object>
        </object>
        """;

    [Test]
    public void CoinsFlyAtOnceAndTheRestWaitsForATap()
    {
        var stone = new ResourceDefinition { Id = 500, LocalizationTag = "Stone" };
        var show =
            Show(new(stone, 3), new(new ResourceDefinition { Id = KnownIds.SoftCurrency, LocalizationTag = "Coins" }, 120), new(stone, 5));
        Assert.That(Words(), Is.EqualTo(["120 COINS"]));

        Step(72);
        var waiting = show.Object.GetAllBelow<TrajectoryBehaviour>();
        // Two sprites wait, 1 apart and centred on x 0, which puts them at -0.5 and 0.5.
        Assert.That(waiting.Select(sprite => sprite.Transform.LocalPosition.X).Order(), Is.EqualTo([-0.5f, 0.5f]).Within(0.05f));
        show.OnSelected(waiting[0].Transform);
        // A second tap on the same sprite must not bring its words twice: the count is the coins'
        // label plus one.
        show.OnSelected(waiting[0].Transform);
        Assert.That(Words(), Has.Count.EqualTo(2));

        Step(48 * 4);
        // The stone that was not tapped has gone by itself in the meantime. Labels stay below the
        // object after their time, so the coins are still counted.
        Assert.That(Words(), Is.EquivalentTo(["120 COINS", "3 STONE", "5 STONE"]), "nothing is left lying");
        show.Reset();
        Assert.That(show.Object.Children.Where(part => part.Active), Is.Empty);

        List<string> Words() => [.. show.Object.GetAllBelow<UiLabel>().Select(label => label.Text)];
    }

    [Test]
    public void OnlyWhatWaitsGlowsAndDoesSoEachTime()
    {
        var stone = new ResourceDefinition { Id = 500 };
        var show = Show(new(stone, 3), new(new ResourceDefinition { Id = KnownIds.SoftCurrency }, 1), new(stone, 5));
        // The second round runs on the same object after Reset, which shows that the glow comes
        // back when sprites are used again.
        for (int time = 0; time < 2; time++)
        {
            Step(30);
            Assert.That(Glows(), Is.EqualTo(2));
            Step(48 * 5);
            Assert.That(Glows(), Is.Zero);
            show.Reset();
            show.TriggerStart();
        }

        // A hidden glow still exists below its sprite, so the search has to leave out inactive
        // objects.
        int Glows() =>
            show.Object.GetAllBelow<TrajectoryBehaviour>().Count(sprite => sprite.Object.FindBelow("glow", inactive: false) != null);
    }

    /// <summary>
    /// The limit is 6 here: 2 coins give 2 pictures, but 17 give only 6.
    /// </summary>
    [TestCase(2, 2)]
    [TestCase(17, 6)]
    public void SeveralCoinsFlyUnderOneLineOfWords(int amount, int pictures)
    {
        var show = ShowFlock(6, new RewardDefinition.RewardStruct(new ResourceDefinition { Id = KnownIds.SoftCurrency }, amount));
        Assert.That(show.Object.GetAllBelow<TrajectoryBehaviour>(), Has.Count.EqualTo(pictures));
        Step(48 * 5);
        Assert.That(show.Object.GetAllBelow<TrajectoryBehaviour>(), Is.Empty);
        Assert.That(show.Object.GetAllBelow<UiLabel>(), Has.Count.EqualTo(1));
    }

    /// <summary>
    /// The name comes first, then a colon and the number, because a Russian noun after a number
    /// would have to change its ending.
    /// </summary>
    [Test]
    public void RussianNamesNeedNotAgreeWithTheNumber()
    {
        Facade.I18nManager.SetSupported("ru-RU");
        Facade.I18nManager.SetCulture("ru-RU");
        var show =
            Show(new RewardDefinition.RewardStruct(new ResourceDefinition { Id = KnownIds.SoftCurrency, LocalizationTag = "Монеты" }, 9));
        Assert.That(show.Object.GetBelow<UiLabel>()!.Text, Is.EqualTo("МОНЕТЫ: 9"));
    }

    [Test]
    public void NoWordsCoverOthersThatCanStillBeRead()
    {
        var show = Show(new(new ResourceDefinition { Id = 500 }, 3), new(new ResourceDefinition { Id = KnownIds.Experience }, 1));
        Step(36);
        // Stone waits with its collider enabled while the experience is already on its way, so
        // Single finds just the stone.
        show.OnSelected(
            show.Object.GetAllBelow<TrajectoryBehaviour>().Single(sprite => sprite.Object.Get<ScenicCollider>()!.Enabled).Transform);
        float[] lines = [.. show.Object.GetAllBelow<UiLabel>().Select(label => label.Transform.LocalPosition.Y)];
        // The label that came first must have made room upwards by the time the second appears.
        Assert.That(lines[0] - lines[1], Is.GreaterThan(10));
    }

    /// <summary>
    /// With a limit of 1 a reward gets one sprite whatever its amount, which lets the tests count
    /// sprites per reward.
    /// </summary>
    private RewardSpritesDisplayObject Show(params RewardDefinition.RewardStruct[] rewards) => ShowFlock(1, rewards);

    private RewardSpritesDisplayObject ShowFlock(int mostFlying, params RewardDefinition.RewardStruct[] rewards)
    {
        WriteBlueprint("rewards", Blueprint);
        var show = Engine.Blueprint.Create("rewards").Get<RewardSpritesDisplayObject>()!;
        // The limit and the data have to be in place before TriggerStart, which sets off the
        // sprites.
        show.MostFlying = mostFlying;
        show.SetCustomData(new() { { "items", rewards }, { "facade", Facade } });
        show.TriggerStart();
        return show;
    }
}

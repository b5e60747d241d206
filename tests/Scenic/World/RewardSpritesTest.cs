namespace Vorn.Scenic.Tests;

public sealed class RewardSpritesTest : PlayfieldFixture
{
    private const string Blueprint = """
        <object>
          <RewardSpritesDisplayObject JumpSpriteBlueprint="@jump#TrajectoryBehaviour" FadeSpriteBlueprint="@words" Delay="0.5" Center="0 2" Offset="1 0"/>
          <object name="jump"><TrajectoryBehaviour StartAutomatically="false" Duration="0.5"/><BoxCollider/><ScenicCollider/></object>
          <object name="words"><UiLabel/></object>
        </object>
        """;

    [Test]
    public void CoinsFlyAtOnceAndTheRestWaitsForATap()
    {
        WriteBlueprint("rewards", Blueprint);
        var show = Engine.Blueprint.Create("rewards").Get<RewardSpritesDisplayObject>()!;
        var stone = new ResourceDefinition { Id = 500, LocalizationTag = "Stone" };
        show.SetCustomData(new()
        {
            { "items", new RewardDefinition.RewardStruct[] { new(stone, 3), new(new ResourceDefinition { Id = KnownIds.SoftCurrency, LocalizationTag = "Coins" }, 120), new(stone, 5) } },
            { "facade", Facade },
        });
        show.TriggerStart();
        Assert.That(Words(), Is.EqualTo(["120 COINS"]));

        Step(72);
        var waiting = show.Object.GetAllBelow<TrajectoryBehaviour>();
        Assert.That(waiting.Select(sprite => sprite.Transform.LocalPosition.X).Order(), Is.EqualTo([-0.5f, 0.5f]).Within(0.05f));
        show.OnSelected(waiting[0].Transform);
        show.OnSelected(waiting[0].Transform);
        Assert.That(Words(), Has.Count.EqualTo(2));

        Step(48 * 4);
        Assert.That(Words(), Is.EquivalentTo(["120 COINS", "3 STONE", "5 STONE"]), "nothing is left lying");
        show.Reset();
        Assert.That(show.Object.Children.Where(part => part.Active), Is.Empty);

        List<string> Words() => [.. show.Object.GetAllBelow<UiLabel>().Select(label => label.Text)];
    }

    [Test]
    public void RussianNamesNeedNotAgreeWithTheNumber()
    {
        Facade.I18nManager.SetSupported("ru-RU");
        Facade.I18nManager.SetCulture("ru-RU");
        WriteBlueprint("rewards", Blueprint);
        var show = Engine.Blueprint.Create("rewards").Get<RewardSpritesDisplayObject>()!;
        var coins = new ResourceDefinition { Id = KnownIds.SoftCurrency, LocalizationTag = "Монеты" };
        show.SetCustomData(new() { { "items", new RewardDefinition.RewardStruct[] { new(coins, 9) } }, { "facade", Facade } });
        show.TriggerStart();
        Assert.That(show.Object.GetBelow<UiLabel>()!.Text, Is.EqualTo("МОНЕТЫ: 9"));
    }
}

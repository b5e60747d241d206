using static Vorn.Controller.Tests.FieldSteps;

namespace Vorn.Controller.Tests;

/// <summary>What each kind of tile object can do: one that can be moved enters editing, one that can be torn down falls.</summary>
public class TileObjectRulesTest
{
    private readonly TestGame game = new(
        (5, """
            [{"i":1,"f":"IdleBuildingDecorations"},{"i":2,"f":"IdleBuildingMainBuilding","Asset":"castle"},
            {"i":3,"f":"IdleBuildingMainBuilding","Asset":"merchant_house01"},
            {"i":4,"f":"IdleBuildingMainBuilding","Asset":"tribe_shaman_tent01"},
            {"i":5,"f":"IdleBuildingQuestBuildingDefault","Asset":"birdcage01"},
            {"i":6,"f":"IdleBuildingQuestBuildingDefault","Asset":"well"},
            {"i":7,"f":"IdleBuildingQuestBuildingStatic"},{"i":8,"f":"IdleBuildingEnvironmentStatic"},
            {"i":9,"f":"IdleBuildingEnvironmentDefault"}]
            """),
        (12, """[{"i":12,"f":"StreetBasic"}]"""),
        (15, """[{"i":15,"f":"TileObjectBuildingSiteStatic"}]"""),
        Playfields,
        Ground,
        (53, """[{"i":53,"f":"HarvestBuildingPlants"},{"i":54,"f":"IdleBuildingDecorations"}]"""));

    [TestCase(1u, true, true)]
    [TestCase(2u, false, false)]
    [TestCase(3u, true, true)]
    [TestCase(4u, true, false)]
    [TestCase(5u, true, true)]
    [TestCase(6u, true, false)]
    [TestCase(7u, false, false)]
    [TestCase(8u, false, false)]
    [TestCase(9u, true, true)]
    [TestCase(12u, true, true)]
    [TestCase(15u, false, false)]
    [TestCase(53u, true, true)]
    public void EachKindHasItsOwn(uint definition, bool canBeMoved, bool canBeRemoved)
    {
        var item = game.Place<TileObjectItem>(definition);
        game.Fire(item, new EditEnterEvent());
        Assert.That(item.ActionState == TileObjectActionState.Editing, Is.EqualTo(canBeMoved));
        game.Fire(item, new EditExitEvent());
        Assert.That(item.ActionState, Is.EqualTo(TileObjectActionState.Default));

        game.Fire(item, new RemoveEvent());
        Assert.That(item.ViewState == TileObjectViewState.Destructing, Is.EqualTo(canBeRemoved));
    }

    [Test]
    public void AKindWithoutRulesIsNamed()
    {
        game.ExpectedErrors = [];
        var item = game.Place<TileObjectItem>(54);
        game.Fire(item, new EditEnterEvent());
        game.Fire(item, new RemoveEvent());
        Assert.That((item.ActionState, item.ViewState), Is.EqualTo((TileObjectActionState.Default, TileObjectViewState.Undefined)));
        Assert.That(game.ExpectedErrors, Has.One.Contains(nameof(Family.IdleBuildingDecorations)));
    }

    [Test]
    public void WildGrowthOffTheLandIsMereScenery()
    {
        var tree = game.Place<TileObjectItem>(9);
        tree.PositionTileX = 100;
        game.Wait();
        Assert.That(tree.ViewState, Is.EqualTo(TileObjectViewState.Idle));
        tree.PositionTileX = 5;
        game.Fire(tree, new RemoveEvent());
        Assert.That(tree.ViewState, Is.EqualTo(TileObjectViewState.Idle), "its rules have ended");
    }

    [Test]
    public void StartForEverythingThatStandsAfterLoading()
    {
        var hut = game.Book<TileObjectItem>(1);
        game.Playfield().PersistentStock.TryAdd(hut);
        game.Execute(new PlayfieldSetupTileObjectsBehaviourNotification());
        Assert.That(hut.ViewState, Is.EqualTo(TileObjectViewState.Idle));
    }
}

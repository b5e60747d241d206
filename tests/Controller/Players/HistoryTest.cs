using static Vorn.Controller.Tests.FieldSteps;

namespace Vorn.Controller.Tests;

public class HistoryTest
{
    private const uint Patch = 3, Wheat = 4, Rye = 5, Harvests = 40, RyeSown = 41;

    // Each harvest leaves a plant and its patch behind. The content asks how much was harvested, and how often rye was sown.
    private readonly TestGame game = new(
        (3, """[{"i":12}]"""),
        (5, """[{"i":3,"f":"IdleBuildingPatch"}]"""),
        (8, """[{"i":20,"P25":12}]"""),
        (10, """[{"i":40,"P115":[4,5],"P114":98}, {"i":41,"P115":[5],"P114":55}]"""),
        (14, """
            [{"i":50,"f":"OfferConstruct","P12":3,"P14":[4,5]}, {"i":51,"f":"OfferConstruct","P12":4,"P14":[3]},
            {"i":52,"f":"OfferConstruct","P12":5,"P14":[3]}]
            """),
        Playfields,
        Ground,
        (53, """
            [{"i":4,"f":"HarvestBuildingPlantDecay","P59":100,"P58":[20]},
            {"i":5,"f":"HarvestBuildingPlantDecay","P59":100,"P58":[20]}]
            """));

    [Test]
    public void OfWhatIsOnlyAddedUpOneObjectRemains()
    {
        game.Place<TileObjectItem>(Patch);
        foreach (uint seed in new uint[] { 51, 51, 51, 52, 52, 51 })
        {
            Sow(seed);
            game.Wait(100);
            game.Fire(game.Items.HarvestBuildings.First!, new ApplyEvent());
        }

        Sow(51);
        Assert.That(CountPast(Patch, Wheat, Rye), Is.EqualTo([7, 4, 2]));

        game.Execute(new PlayerSetupTileObjectsNotification());
        Assert.That(CountPast(Patch, Wheat, Rye), Is.EqualTo([2, 1, 2]), "the plant that grows still needs its patch");
        Assert.That((Total(Harvests), Total(RyeSown)), Is.EqualTo((6, 2)));

        game.Wait(100);
        game.Fire(game.Items.HarvestBuildings.First!, new ApplyEvent());
        Assert.That((Total(Harvests), game.Playfield().PersistentStock.Single().DefinitionId), Is.EqualTo((7, Patch)));
    }

    private void Sow(uint offer) => game.Replace(game.Offer(offer), game.Items.IdleBuildings.First!);

    private long Total(uint requirement) => game.Content.Requirements[requirement]!.GetPropertyTotal(game.Items);

    private IEnumerable<int> CountPast(params uint[] definitions) => definitions.Select(definition =>
        game.Items.TileObjects.GetEntriesByDefinition(definition, true).Count(item => item.IsArchived()));
}

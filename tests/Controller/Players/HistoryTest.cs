/*
 * Checks that thinning out the archive of old tile objects leaves the totals of the requirements
 * unchanged. Sow swaps the idle patch for a plant, a wait and an ApplyEvent harvest it, and a
 * patch then stands ready for the next round. PlayerSetupTileObjectsNotification does the
 * thinning. CountPast shows how many archived objects are left, and Total shows what the
 * requirements still add up to.
 */
using static Vorn.Controller.Tests.FieldSteps;

namespace Vorn.Controller.Tests;

public class HistoryTest
{
    private const uint Patch = 3, Wheat = 4, Rye = 5, Harvests = 40, RyeSown = 41;

    // Each harvest leaves a plant and its patch behind. The content asks how much was harvested, and how often rye was sown.
    private readonly TestGame game = new(
        (3, """[{"i":12}]"""),
        (5, """[{"i":3,"f":"IdleBuildingPatch"}]"""),
        (8, """[{"i":20,"GainDefinitionId":12}]"""),
        (10, """
            [{"i":40,"ObserveDefinitionsIds":[4,5],"ObservePropertyId":98}, {"i":41,"ObserveDefinitionsIds":[5],"ObservePropertyId":55}]
            """),
        (14, """
            [{"i":50,"f":"OfferConstruct","OfferedDefinitionId":3,"OfferOwnerDefinitionsIds":[4,5]},
             {"i":51,"f":"OfferConstruct","OfferedDefinitionId":4,"OfferOwnerDefinitionsIds":[3]},
            {"i":52,"f":"OfferConstruct","OfferedDefinitionId":5,"OfferOwnerDefinitionsIds":[3]}]
            """),
        Playfields,
        Ground,
        (53, """
            [{"i":4,"f":"HarvestBuildingPlantDecay","ProduceTimeDuration":100,"ProduceRewardsIds":[20]},
            {"i":5,"f":"HarvestBuildingPlantDecay","ProduceTimeDuration":100,"ProduceRewardsIds":[20]}]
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

        // This seventh sowing uses up the seventh patch. The six harvests before it were four of
        // wheat and two of rye, and the new plant is not archived yet.
        Sow(51);
        Assert.That(CountPast(Patch, Wheat, Rye), Is.EqualTo([7, 4, 2]));

        // Wheat shrinks from 4 to 1, as just its sum is asked for, while both rye plants stay
        // because requirement 41 counts sowings. Of the 7 patches 2 are left, one of them for the
        // plant that still grows.
        game.Execute(new PlayerSetupTileObjectsNotification());
        Assert.That(CountPast(Patch, Wheat, Rye), Is.EqualTo([2, 1, 2]), "the plant that grows still needs its patch");
        Assert.That((Total(Harvests), Total(RyeSown)), Is.EqualTo((6, 2)));

        // One more harvest after the thinning has to raise the total from 6 to 7, so new results
        // add to the kept sum.
        game.Wait(100);
        game.Fire(game.Items.HarvestBuildings.First!, new ApplyEvent());
        Assert.That((Total(Harvests), game.Playfield().PersistentStock.Single().DefinitionId), Is.EqualTo((7, Patch)));
    }

    /// <summary>
    /// The first idle building has to be the patch, so a plant must be harvested before the next
    /// one is sown.
    /// </summary>
    private void Sow(uint offer) => game.Replace(game.Offer(offer), game.Items.IdleBuildings.First!);

    private long Total(uint requirement) => game.Content.Requirements[requirement]!.GetPropertyTotal(game.Items);

    /// <summary>
    /// Passing true brings in archived entries, and the filter then drops the living ones. The
    /// counts follow the order of the given definitions.
    /// </summary>
    private IEnumerable<int> CountPast(params uint[] definitions) => definitions.Select(definition =>
        game.Items.TileObjects.GetEntriesByDefinition(definition, true).Count(item => item.IsArchived()));
}

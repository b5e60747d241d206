/*
 * Checks buildings on the tile grid and along their upgrades: footprints, drawing order,
 * neighbours, land, limits, production and the search through upgrade offers. P3 is the size along
 * x and P5 along z, each 1 when left out. A footprint runs from its anchor down in x and up in z,
 * and most expected results follow from that. Place creates a building at an anchor, but a test
 * must add it to a playfield's PersistentStock itself where that matters.
 */
namespace Vorn.Model.Tests;

public class TileObjectTest
{
    [Test]
    public void FootprintsReachFromTheAnchorToSmallerXAndGreaterZ()
    {
        // The wide building at 5,5 covers x 3 to 5 and z 5 to 6. Of the four others only the one
        // at 3,6 lies within; the rest stand one tile outside. The building is in the list too and
        // must not report itself.
        var world = new TestWorld((15, """[{"i":1,"P3":3,"P5":2},{"i":2}]"""));
        var wide = Place(world, 1, 5, 5);
        var others = new[] { (2, 5), (3, 6), (6, 5), (5, 7) }.Select(at => Place(world, 2, at.Item1, at.Item2)).ToArray();

        Assert.That(wide.GetIntersectingTileObjects([wide, .. others], 5, 5), Is.EqualTo([others[1]]));
        Assert.That(wide.IsTileInside(3, 6), Is.True);
        Assert.That(wide.IsTileInside(2, 5), Is.False);
    }

    /// <summary>
    /// The first building covers x 4 to 5 and z 5 to 6. The result is 1 when the other stands at
    /// greater x or smaller z, -1 when it stands at smaller x or greater z, and 0 when the
    /// footprints overlap.
    /// </summary>
    [TestCase(6, 5, 1)]
    [TestCase(3, 9, -1)]
    [TestCase(4, 7, -1)]
    [TestCase(4, 4, 1)]
    [TestCase(4, 6, 0)]
    public void ThingsStandBesideOrOnEachOther(int x, int z, int side)
    {
        var world = new TestWorld((15, """[{"i":1,"P3":2,"P5":2},{"i":2}]"""));
        Assert.That(new TileObjectCompare().Compare(Place(world, 1, 5, 5), Place(world, 2, x, z)), Is.EqualTo(side));
    }

    [Test]
    public void NeighboursTouchAlsoAtACorner()
    {
        var world = new TestWorld((15, """[{"i":1,"P3":2,"P5":2},{"i":2}]"""));
        var square = Place(world, 1, 5, 5);
        // The square covers x 4 to 5 and z 5 to 6. The first two touch its sides and the next two
        // only its corners. The last two leave a gap of one tile and must be missing.
        var around = new[] { (6, 5), (5, 7), (3, 4), (6, 7), (7, 5), (5, 8) }
            .Select(at => Place(world, 2, at.Item1, at.Item2)).ToArray();

        Assert.That(square.GetAdjacentTileObjectItems([square, .. around]), Is.EqualTo(around[..4]));
    }

    [Test]
    public void OnlyTheOwnLandCanBeBuiltOn()
    {
        // Zone 21 is the triangle 0,0 to 10,0 to 10,8, whose border counts as land. Zone 22 is
        // never created for the player, so its land must not help. Zone 23 has an empty outline
        // and contains no point.
        var world = new TestWorld(
            (15, """[{"i":1},{"i":2,"P3":4}]"""),
            (17, """[{"i":17}]"""),
            (21, """[{"i":21,"P145":"M 0 0 H 10 V 8"},{"i":22,"P145":"M 12 0 H 8 V 8"},{"i":23,"P145":""}]"""));
        var playfield = world.Create<PlayfieldItem>(17);
        var hut = world.Content.TileObjects[1]!;
        var hall = world.Content.TileObjects[2]!;
        Assert.That(hut.CheckIsTileObjectPlaceable(playfield, 10, 8), Is.False, "no land yet");

        world.Create<PlayfieldZoneItem>(21);
        world.Player.Commit();
        Assert.That(hut.CheckIsTileObjectPlaceable(playfield, 10, 8), Is.True);
        Assert.That(hut.CheckIsTileObjectPlaceable(playfield, 11, 8), Is.False);
        // The hall is four tiles wide and covers x 9 to 12, of which 9 and 10 lie on the zone.
        // That is enough for the loose check but not for the complete one.
        Assert.That(hall.CheckIsTileObjectPlaceable(playfield, 12, 0), Is.True, "partly inside");
        Assert.That(hall.CheckIsTileObjectPlaceableAndCompleteInside(playfield, 12, 0), Is.False);
        Assert.That(world.Content.PlayfieldZones[23]!.IsPointInsideZone(0, 0), Is.False);

        var standing = Place(world, 1, 4, 4);
        playfield.PersistentStock.TryAdd(standing);
        // The hall would cover x 2 to 5 at z 4 and so the hut on 4,4.
        Assert.That(hall.CheckIsTileObjectPlaceable(playfield, 5, 4), Is.False);
        Assert.That(standing.CheckIsTileObjectPlaceable(playfield), Is.True, "never in its own way");
        Assert.That(standing.HasChanged(4, 4, 0, playfield), Is.False);
    }

    [Test]
    public void TheWholeChainOfUpgradesIsOneBuildingUnderTheLimit()
    {
        // P51 allows one building of definition 1. Its only item is archived after the upgrade,
        // but the live successor linked through FloatingUpgradedTo still uses up the limit. The
        // place becomes free once the successor is archived too.
        var world = new TestWorld((15, """[{"i":1,"P51":1},{"i":2}]"""));
        var old = world.Create<TileObjectItem>(1);
        var upgraded = world.Create<TileObjectItem>(2);
        old.FloatingUpgradedTo.TryAdd(upgraded);
        world.Player.Archive(old);
        world.Player.Commit();
        Assert.That(world.Content.TileObjects[1]!.LimitReached(world.Items, 1), Is.True);

        world.Player.Archive(upgraded);
        world.Player.Commit();
        Assert.That(world.Content.TileObjects[1]!.LimitReached(world.Items, 1), Is.False);
        // The amount asked for must be positive; 0 is refused instead of being answered.
        Assert.That(() => world.Content.TileObjects[1]!.LimitReached(world.Items, 0), Throws.ArgumentException);
    }

    /// <summary>Building 3 is reached from 1 over 2, and leads back to 2, as fields and plants do.</summary>
    [Test, CancelAfter(5000)]
    public void UpgradesAreFollowedButNeverInCircles()
    {
        // Each offer leads from the buildings in P14 to the one in P12. That gives 1 to 2, 2 to 3
        // and 3 back to 2, with shop offer 10 as the entry to 1. Buildings 4 and 5 only lead to
        // each other and have no entry.
        var world = new TestWorld(
            (14, """
                [{"i":10,"f":"OfferShop","P12":1},
                 {"i":11,"f":"OfferConstruct","P12":2,"P14":[1]},
                 {"i":12,"f":"OfferConstruct","P12":3,"P14":[2]},
                 {"i":13,"f":"OfferConstruct","P12":2,"P14":[3]},
                 {"i":14,"f":"OfferConstruct","P12":5,"P14":[4]},
                 {"i":15,"f":"OfferConstruct","P12":4,"P14":[5]}]
                """),
            (15, """[{"i":1},{"i":2,"P9":2},{"i":3,"P9":3},{"i":4},{"i":5}]"""),
            (17, """[{"i":17}]"""));
        var buildings = world.Content.TileObjects;
        var playfield = world.Create<PlayfieldItem>(17);

        // The search goes back from 3 over 2 to 1, the one sold in the shop. For 4 it runs in a
        // ring and must end with nothing found.
        Assert.That(buildings[3]!.GetBasicShopOffers().Select(offer => offer.Id), Is.EqualTo([10]));
        Assert.That(buildings[4]!.GetBasicShopOffers(), Is.Empty);
        // Forward from 1 the highest P9 on the way is the 3 of building 3.
        Assert.That(buildings[1]!.GetMaximumBuildingLevel(world.Items), Is.EqualTo(3));
        Assert.That(buildings[4]!.GetFirstOfTypeInUpgrades<HarvestBuildingDefinition>(), Is.Null);
        Assert.That(buildings[3]!.GetItemOnPlayfield(playfield, true), Is.Null);

        var standing = Place(world, 1, 0, 0);
        playfield.PersistentStock.TryAdd(standing);
        // With true, a standing predecessor is accepted for building 3; with false, only building
        // 3 itself would do.
        Assert.That(buildings[3]!.GetItemOnPlayfield(playfield, true), Is.SameAs(standing));
        Assert.That(buildings[3]!.GetItemOnPlayfield(playfield, false), Is.Null);
    }

    [Test]
    public void ProcessesTellHowFarTheyAre()
    {
        var world = new TestWorld((53, """[{"i":1,"P59":60,"P74":0}]"""));
        var farm = world.Create<HarvestBuildingItem>(1);
        Assert.That(farm.CalculateCurrentProductionRatio(0), Is.EqualTo(1), "no cycle was ever started");

        // A cycle lasts 60 seconds and ends at 100, so it began at 40. At 70 half is done. At 10,
        // 30 seconds before the start, the ratio is -0.5, so callers must expect values below 0.
        farm.ProduceTimeFinish = 100 * TimeSpan.TicksPerSecond;
        Assert.That(farm.CalculateCurrentProductionRatio(70 * TimeSpan.TicksPerSecond), Is.EqualTo(0.5f));
        Assert.That(farm.CalculateCurrentProductionRatio(10 * TimeSpan.TicksPerSecond), Is.EqualTo(-0.5f));
        // P74 is 0 here, and a process without duration counts as complete instead of dividing by
        // zero.
        Assert.That(farm.CalculateCurrentDestructingRatio(0), Is.EqualTo(1));
    }

    [Test]
    public void AnUpgradedBuildingKeepsTheProductionOfItsPredecessors()
    {
        // Offer 10 belongs to building 1 and offer 11 to building 2. The upgraded farm must find
        // its predecessor for offer 10 through UpgradeFromItems.
        var world = new TestWorld(
            (14, """[{"i":10,"f":4,"P14":[1]},{"i":11,"f":4,"P14":[2]}]"""), (53, """[{"i":1,"P59":5},{"i":2}]"""));
        var old = world.Create<HarvestBuildingItem>(1);
        var farm = world.Create<HarvestBuildingItem>(2);
        farm.UpgradeFromItems.TryAdd(old);

        Assert.That(farm.GetHarvestBuildingByOfferDefinition(world.Content.Offers[10]!), Is.SameAs(old));
        farm.ProduceActiveItem = old;
        Assert.That(farm.CurrentProducerDefinition, Is.SameAs(old.Definition));
        // Nobody resets ProduceActiveItem here. Once the old building is removed, the farm must
        // fall back to its own definition.
        world.Player.Remove(old);
        Assert.That(farm.CurrentProducerDefinition, Is.SameAs(farm.Definition));
    }

    private static TileObjectItem Place(TestWorld world, uint definition, int x, int z)
    {
        var item = world.Create<TileObjectItem>(definition);
        (item.PositionTileX, item.PositionTileZ) = (x, z);
        return item;
    }
}

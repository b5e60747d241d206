/*
 * Checks the street net and what walks on it: the reduction of tiles to nodes, paths between
 * nodes, the choice of a way on, and the size of the crowd. Map turns a string of tiles into a net
 * and Name writes a node back in the same form, so that the expectations can be read as tiles.
 * StreetRoutes draws walks over such a net, and NavigationMapPath measures progress as a share
 * from 0 to 1.
 */
using Common.Math;
using static Vorn.Scenic.ScenicConfig.SystemPerformanceType;

namespace Vorn.Scenic.Tests;

/// <summary>Tiles are written as two digits, x and z.</summary>
public sealed class StreetMapTest
{
    /// <summary>
    /// Runs 4 tiles along x and then 3 along z, so its nodes are 00, 40 and 43 and its length is 7.
    /// </summary>
    private const string Corner = "00 10 20 30 40 41 42 43";

    /// <summary>
    /// Tiles given twice count once, and the smaller net 77 78 is dropped. The first tile stays a
    /// node even within a straight run, as 20 does, but the ends of that run link past it.
    /// </summary>
    [TestCase("", "")]
    [TestCase("00 00 10 20", "00>20 20>00")]
    [TestCase("20 00 10 30 40", "20>00,40 00>40 40>00")]
    [TestCase(Corner, "00>40 40>00,43 43>40")]
    [TestCase("77 78 01 11 21 10 12", "01>11 11>01,21,10,12 21>11 10>11 12>11")]
    public void TheMapIsTheLargestNetWithoutItsStraightRuns(string tiles, string expected)
    {
        var map = Map(tiles);
        var nodes = map.Nodes.Select(node => $"{Name(node)}>{string.Join(',', node.Neighbors.Select(map.GetNode).Select(Name))}");
        Assert.That(string.Join(' ', nodes), Is.EqualTo(expected));
    }

    [Test]
    public void NodesAreFoundByTheirTiles()
    {
        var (map, larger) = (Map(Corner), Map($"{Corner} 50 60"));
        // The match goes by tile and not by index, as the larger net has other nodes in its list.
        Assert.That(Name(larger.GetEquivalentNode(map.Nodes[2])), Is.EqualTo("43"));
        Assert.That(() => map.GetEquivalentNode(larger.FindNode(6, 0)!), Throws.TypeOf<KeyNotFoundException>());
        // From (3, 2) it is about 1.4 to 43 and 2.2 to 40.
        Assert.That(Name(map.GetNearestNode(new Vector3F(3, 0, 2))!), Is.EqualTo("43"));
        Assert.That(Map("").GetNearestNode(default), Is.Null);
    }

    [Test]
    public void NodesKnowTheirShareOfAPathAndWhatTheWayToThemCosts()
    {
        var nodes = Map(Corner).Nodes;
        var path = new NavigationMapPath(nodes);
        // Node 40 lies at 4 / 7 = 0.571, so 0.57 still belongs to 00 and 0.58 to 40. A share below
        // 0 gives the first node.
        Assert.That(((float[])[-1, 0.57f, 0.58f, 1]).Select(path.LerpNode).Select(Name), Is.EqualTo((string[])["00", "00", "40", "43"]));

        nodes[1].SetParent(nodes[0]);
        nodes[1].Estimate(nodes[2]);
        // 4 tiles lead from the parent and 3 are left to 43; the cost of 43 by way of 40 is their
        // sum, 7.
        Assert.That((nodes[1].Cost, nodes[1].Estimation, nodes[2].GetCost(nodes[1])), Is.EqualTo((4, 3, 7)));
    }

    /// <summary>
    /// The leg he is on counts in full, even behind him: 0.5 is 3.5 tiles, before 40, so the
    /// missing 00 breaks the path. At 0.6 he is 4.2 tiles on, past 40, and 00 no longer matters.
    /// </summary>
    [TestCase(Corner, 0, true)]
    [TestCase("00 10 20 30 40 41 42", 0.9f, false)]
    [TestCase("10 20 30 40 41 42 43", 0.5f, false)]
    [TestCase("10 20 30 40 41 42 43", 0.6f, true)]
    [TestCase("00 10 01 02 03 13 23 33 43 42 41 40 30", 0.1f, false, Description = "all nodes are left, but there is a gap")]
    public void APathHoldsWhileWhatLiesAheadIsPaved(string tiles, float walked, bool isValid) =>
        Assert.That(new NavigationMapPath(Map(Corner).Nodes).IsPathValid(walked, Map(tiles)), Is.EqualTo(isValid));

    /// <summary>
    /// In the last case the tiles form a block of 2 x 4. The corner 33 is passed, and 32 ends the
    /// walk because 31 and 42 both meet it.
    /// </summary>
    [TestCase(Corner, "43 40 00", Description = "a dead end turns him back")]
    [TestCase($"{Corner} 53 63", "43 63", Description = "a corner leads on")]
    [TestCase("40 41 42 43 33 32 31 30", "43 33 32")]
    public void AWalkGoesOnToTheNextCrossroad(string tiles, string expected)
    {
        var path = new NavigationMapPath(Map(Corner).Nodes);
        var routes = new StreetRoutes(Map(tiles));
        // The choice is random, so one run could hit the expected way by luck.
        for (int i = 0; i < 20; i++)
        {
            var next = routes.GenerateContinueRandomPath(path, path.Nodes[^1], path.Nodes[^2])!;
            Assert.That(string.Join(' ', next.Nodes.Select(Name)), Is.EqualTo(expected));
        }
    }

    [Test]
    public void ARingIsWalkedInPiecesAndALoneTileNotAtAll()
    {
        var ring = new StreetRoutes(Map("00 10 20 21 22 12 02 01"));
        var path = ring.GenerateRandomPath()!;
        // A ring has no crossroad at which to stop, so the walk is cut off at ten nodes.
        Assert.That(ring.GenerateContinueRandomPath(path, path.Nodes[1], path.Nodes[0])!.Nodes, Has.Length.EqualTo(10));
        Assert.That(new StreetRoutes(Map("00 22")).GenerateRandomPath(), Is.Null);
    }

    [TestCase("00 10 20 30 40 50 51", "50", Description = "the street was lengthened")]
    [TestCase("00 10 20 01", "20", Description = "the next tile is gone")]
    [TestCase("00 10 01 11", null, Description = "his own tile is gone")]
    [TestCase("20 55 56 66", null, Description = "his tile has left the net")]
    public void AWalkerFindsHisWayOnFromWhereHeIs(string tiles, string? towards)
    {
        var path = new NavigationMapPath(Map("00 10 20 30 40").Nodes);
        // The old path is 4 tiles long, which puts him at x 2.3, on tile 20 and heading for 30.
        var way = new StreetRoutes(Map(tiles)).FindWayOn(path, 2.3f / 4);
        Assert.That(way is { } found ? Name(found.Path.Nodes[^1]) : null, Is.EqualTo(towards));
        // The new way has to begin where he stands, or he would jump. Without a way the comparison
        // falls back to 2.3 and passes.
        Assert.That(way?.Path.Points.LerpPoint(way.Value.Delta).X ?? 2.3f, Is.EqualTo(2.3f).Within(0.001f));
    }

    /// <summary>
    /// Both values count: at level 30 on a fast machine, satisfaction 101 gives 20 walkers and 60
    /// gives 5.
    /// </summary>
    [TestCase(Fast, 1, 100, 0)]
    [TestCase(VerySlow, 10, 85, 5)]
    [TestCase(Fast, 30, 101, 20)]
    [TestCase(Fast, 30, 60, 5)]
    [TestCase(Slow, 6, 100, 7)]
    [TestCase(Medium, 9, 80, 4)]
    public void TheCrowdGrowsWithLevelAndSatisfaction(ScenicConfig.SystemPerformanceType machine, int level, int satisfaction, int count) =>
        Assert.That(CrowdSize.Get(machine, level, satisfaction), Is.EqualTo(count));

    /// <summary>
    /// A coordinate is a single digit, 0 to 9. Dropping empty entries makes "" a map without tiles.
    /// </summary>
    private static NavigationMapStreet Map(string tiles) =>
        new(tiles.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(tile => new Vector2I(tile[0] - '0', tile[1] - '0')));

    private static string Name(NavigationMapStreet.Node node) => $"{node.X}{node.Z}";
}

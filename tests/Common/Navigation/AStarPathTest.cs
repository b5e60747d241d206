using Common.Navigation;

namespace Common.Tests;

public sealed class AStarPathTest
{
    [Test]
    public void OppositeCornersAreFourStepsApart()
    {
        var grid = Grid("...", "...", "...");
        var path = new AStarPath(grid).CalculatePath(grid[0], grid[8]);
        Assert.That(path, Has.Count.EqualTo(5));
        Assert.That((path[0], path[^1], path[^1].Cost), Is.EqualTo((grid[0], grid[8], 4)));
    }

    [Test]
    public void PathLeadsAroundWalls()
    {
        var grid = Grid(".....", ".###.", "...#.", ".#...");
        var path = new AStarPath(grid).CalculatePath(grid[10], grid[14]);
        Assert.That(path.Select(node => node.Id), Is.EqualTo([10, 11, 12, 17, 18, 19, 14]));
    }

    [Test]
    public void ShorterWayReplacesLongerOne()
    {
        // From 0 the detour over 1 reaches 3 first, the way over 2 is shorter.
        Place[] places = [new(0, 0, 0), new(1, 0, 3), new(2, 2, 0), new(3, 4, 0), new(4, 9, 0)];
        places[0].Neighbors = [1, 2];
        places[1].Neighbors = [3];
        places[2].Neighbors = [3];
        places[3].Neighbors = [4];
        places[1].Bonus = 12;
        var path = new AStarPath(places).CalculatePath(places[0], places[4]);
        Assert.That(path.Select(node => node.Id), Is.EqualTo([0, 2, 3, 4]));
        Assert.That(places[3].Cost, Is.EqualTo(4));
    }

    [Test]
    public void EndsNeedNotMeet()
    {
        var grid = Grid(".#.");
        var paths = new AStarPath(grid);
        Assert.That(paths.CalculatePath(grid[2], grid[2]), Is.EqualTo([grid[2], grid[2]]));
        Assert.That(
            () => paths.CalculatePath(grid[0], grid[2]),
            Throws.InvalidOperationException.With.Message.EqualTo("Open list is empty without target found!"));
        Assert.That(
            () => paths.CalculatePath(grid[0], new Place(9, 0, 0)),
            Throws.InvalidOperationException.With.Message.EqualTo("Node not in list!"));
    }

    private static Place[] Grid(params string[] rows)
    {
        int width = rows[0].Length;
        var places = rows.SelectMany((row, z) => row.Select((_, x) => new Place((z * width) + x, x, z))).ToArray();
        foreach (var place in places)
        {
            place.Neighbors = [.. places
                .Where(other => Place.Distance(place, other) == 1 && rows[other.Z][other.X] == '.')
                .Select(other => other.Id)];
        }

        return places;
    }

    private sealed class Place(int id, int x, int z) : AStarNode(id)
    {
        public int X => x;

        public int Z => z;

        /// <summary>Makes the place look nearer to the target than it is.</summary>
        public int Bonus { get; set; }

        public static int Distance(AStarNode a, AStarNode b) =>
            System.Math.Abs(((Place)a).X - ((Place)b).X) + System.Math.Abs(((Place)a).Z - ((Place)b).Z);

        public override void Estimate(AStarNode target) => Estimation = Distance(this, target) - Bonus;

        public override int GetCost(AStarNode parent) => parent.Cost + Distance(this, parent);

        public override void SetParent(AStarNode parent)
        {
            Parent = parent;
            Cost = GetCost(parent);
        }
    }
}

/*
 * Turns a land block into a zone with an outline on the tile grid and, if it has a cost, an offer
 * that sells it and experience for unlocking it. The rectangle is also kept by name in lands.
 */
using Vorn.Model;

namespace ContentTool;

internal sealed partial class Edition
{
    /// <summary>
    /// Sides are counted in whole cells: 25 tiles give 2 steps.
    /// </summary>
    private const int Cell = 10;

    /// <summary>Outlines by name, in tiles.</summary>
    private readonly Dictionary<string, (int X, int Z, int Width, int Depth)> lands = [];

    private void MakeLand(Node node)
    {
        // The cost is taken before Begin, or Fill would set it on the zone.
        var (at, size, cost) = (node.Need("at"), node.Find("covers"), node.Find("cost"));
        var (x, z) = Pair(at, " ");
        // Land that doesn't say what it covers is one cell.
        var (width, depth) = size is null ? (Cell, Cell) : Pair(size, " x ");
        lands[node.Name] = (x, z, width, depth);
        var zone = Begin(Group.Zone, Family.None, node.Name, node);
        zone[Property.PlayfieldZoneSvgPathData] = Outline(x, z, width, depth);
        // Free land gets neither offer nor experience.
        if (cost is null)
            return;
        // 500 coins teach 20 + 5 = 25.
        zone[Property.PlayfieldZoneUnlockRewards] = new List<Reference> { Experience(Worth(cost), node, 5) };
        var offer = Add(Group.Offer, $"buy {node.Name}", node, Family.OfferShop);
        offer[Property.OfferOfferedDefinition] = new Reference(node.Name, node);
        offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new("playfield01", node) };
        offer[Property.OfferOfferChargeDefinitions] = Prices(cost);
    }

    /// <summary>A corner at each cell's edge, so that neighbours share two of them; the last step is left to "z".</summary>
    private static string Outline(int x, int z, int width, int depth)
    {
        // 20 by 10 tiles at 0 0 give "M0 0 h10 h10 v10 h-10 h-10 z".
        var steps = new[] { ($" h{Cell}", width), ($" v{Cell}", depth), ($" h-{Cell}", width), ($" v-{Cell}", depth) }
            .SelectMany(side => Enumerable.Repeat(side.Item1, side.Item2 / Cell)).SkipLast(1);
        return $"M{x} {z}{string.Concat(steps)} z";
    }

    private static (int, int) Pair(Node line, string between) =>
        line.Value.Split(between) is [var first, var second] && int.TryParse(first, out int a) && int.TryParse(second, out int b)
            ? (a, b)
            : throw line.Fault($"is not \"20{between}10\"");
}

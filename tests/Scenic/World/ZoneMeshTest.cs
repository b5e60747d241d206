/*
 * Checks the meshes that ScenicPlayfieldRepresentationFactory builds for zones of tiles: the plain
 * grid, the sliced grid and the frame of a rectangle. Tiles supplies the positions and MeshOf
 * takes the mesh from the resulting object. The expected values rest on four vertices to a piece,
 * in the order top, right, left, bottom.
 */
using System.Numerics;
using Common.Math;

namespace Vorn.Scenic.Tests;

public sealed class ZoneMeshTest : ContentFixture
{
    private static readonly Vector3F One = new(1, 1, 1);

    [Test]
    public void ATileIsADiamondInItsPicture()
    {
        var whole = MeshOf(ScenicPlayfieldRepresentationFactory.CreateGrid([new(3, 0, 5)], default, null, One));
        // Tile (3, 5) has its middle at x 3 + 5 = 8 and its lowest point at y (5 - 3) / 2 = 1; the
        // diamond is 2 wide and 1 high.
        Assert.That(whole.Vertices, Is.EqualTo([new Vector3(8, 2, 0), new(9, 1.5f, 0), new(7, 1.5f, 0), new(8, 1, 0)]));
        Vector2[] diamond = [new(0.5f, 0.5f), new(1, 0.25f), new(0, 0.25f), new(0.5f, 0)];
        Assert.That(whole.UV, Is.EqualTo(diamond));

        var sliced = MeshOf(ScenicPlayfieldRepresentationFactory.CreateGridSliced([new(3, 0, 5)], default, null, One));
        // The sliced picture has cells a quarter in size, and a tile without neighbours takes the
        // one at u 0.75, v 0.
        Assert.That(sliced.UV, Is.EqualTo(diamond.Select(point => (point * 0.25f) + new Vector2(0.75f, 0))));
    }

    [TestCase(3, 3, 9)]
    [TestCase(1, 3, 3)]
    [TestCase(4, 1, 4)]
    public void EachTileOfAZoneHasItsPiece(int width, int depth, int pieces) => Assert.That(
        MeshOf(ScenicPlayfieldRepresentationFactory.CreateGridSliced(Tiles(width, depth), default, null, One)).Vertices,
        Has.Length.EqualTo(pieces * 4));

    [Test]
    public void AFrameHasEightPiecesAndReachesHalfATileFurther()
    {
        var mesh = MeshOf(ScenicPlayfieldRepresentationFactory.CreateGridSlicedOptimized(Tiles(5, 3), null));
        // 8 pieces of 4 vertices make 32. The zone alone is 5 + 3 = 8 wide, and half a tile more
        // on each side adds 2.
        Assert.That((mesh.Vertices.Length, mesh.Vertices.Max(at => at.X) - mesh.Vertices.Min(at => at.X)), Is.EqualTo((32, 10f)));
    }

    [Test]
    public void PiecesEndWhereThePictureRepeats()
    {
        var mesh = MeshOf(ScenicPlayfieldRepresentationFactory.CreateGrid(Tiles(5, 1), new(1, 0, 0), null, new(2, 1, 2)));
        // From the top vertex to the right one x grows by 1 per tile, so the difference is the
        // piece's length in tiles.
        float[] lengths = [.. mesh.Vertices.Chunk(4).Select(quad => quad[1].X - quad[0].X)];
        // The picture is 2 tiles long and the offset puts its first seam after one tile, which
        // splits 5 into 1, 2 and 2.
        Assert.That(lengths, Is.EqualTo([1, 2, 2]));
    }

    /// <summary>
    /// The default size is zero in each direction, so the picture could not be repeated over any
    /// tile.
    /// </summary>
    [Test]
    public void NoRoomForThePictureIsRefused() =>
        Assert.That(() => ScenicPlayfieldRepresentationFactory.CreateGrid(Tiles(1, 1), default, null, default),
            Throws.InstanceOf<ArgumentOutOfRangeException>());

    private static Mesh MeshOf(SceneObject zone) => zone.Get<MeshRenderer>()!.SharedMesh;

    /// <summary>
    /// Goes along x first, starting at 1, and z from 0: with width 5, i = 5 gives (1, 0, 1).
    /// </summary>
    private static IEnumerable<Vector3F> Tiles(int width, int depth) =>
        Enumerable.Range(0, width * depth).Select(i => new Vector3F(1 + (i % width), 0, i / width));
}

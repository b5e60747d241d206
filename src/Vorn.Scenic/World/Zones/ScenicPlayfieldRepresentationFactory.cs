/*
 * Reduces tiles to the rectangle around them and covers it with textured pieces. CreateGrid and
 * CreateCells walk it row by row from the lower corner, cutting it where the picture repeats and
 * at the far edges, and hand each piece to a ZoneMeshBuilder. CreateCells serves CreateGridSliced
 * and CreateGridOld, which differ in how they scale and shift the picture, and adds a trigger
 * collider. CreateGridSlicedOptimized lays eight pieces without any division. The objects hang
 * below one static container and take their numbers from one static counter.
 */
using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>
/// Makes flat meshes that lie on the ground: for the zones of the playfield, and for the grid below something that is being
/// moved. A picture on them repeats every <c>division</c> tiles, counted from <c>uvOrigin</c>.
/// </summary>
public static partial class ScenicPlayfieldRepresentationFactory
{
    // A step of nothing would go on for ever.
    private const float SmallestStep = 0.001f;

    /// <summary>
    /// Shared by the different kinds of mesh and never reset, so two objects don't get the same
    /// number before it overflows.
    /// </summary>
    private static int number;
    private static SceneObject? container;

    /// <param name="points">The tiles that the mesh encloses.</param>
    /// <param name="uvOrigin">Where the picture begins.</param>
    /// <param name="division">Tiles after which it repeats.</param>
    public static SceneObject CreateGrid(IEnumerable<Vector3F> points, Vector3F uvOrigin, Material? material, Vector3F division)
    {
        CheckDivision(division);
        var area = Area.Around(points);
        var quads = new ZoneMeshBuilder();
        for (float z = area.MinZ; z <= area.MaxZ;)
        {
            // partZ is the share of the picture left in this row. With origin 3, division 2 and z
            // 0 it is 0.5, so the row is 1 high; at z 1 it is a whole 1, and the row reaches 3.
            float partZ = GetFractionOrOne((uvOrigin.Z - z) / division.Z), height = Math.Max(SmallestStep, division.Z * partZ);
            float coveredZ = Math.Min(1, (area.MaxZ - z) / height);
            for (float x = area.MinX; x <= area.MaxX;)
            {
                // Along x the fraction is the part already passed, so 0 is a valid start here.
                // With origin 0, division 2 and x 1, the piece starts at 0.5 in the picture and
                // ends at x 2 if the area reaches that far.
                float partX = GetFraction((uvOrigin.X + x) / division.X);
                float coveredX = Math.Min(1, (area.MaxX - x) / (division.X * (1 - partX)));
                // The loops include the far edge, where nothing is left to cover. This drops the
                // empty piece there, and in a row that starts at MaxZ it ends the row before
                // anything is added.
                if (MathFunctions.ApproxEquals(Math.Min(coveredX, coveredZ), 0))
                    break;

                float width = MathF.Abs(partX - Math.Min(1, partX + coveredX)), next = x + Math.Max(SmallestStep, division.X * width);
                quads.Add(x, next, z, z + (height * coveredZ), partX, partX + width, 1 - partZ, coveredZ);
                x = next;
            }

            z += height;
        }

        return quads.Build(CreateObject("playfieldZone"), material);
    }

    /// <summary>
    /// Like <see cref="CreateGrid"/>, but each tile takes the part of the picture that belongs to its place within the whole.
    /// </summary>
    /// <inheritdoc cref="CreateGrid"/>
    public static SceneObject CreateGridSliced(IEnumerable<Vector3F> points, Vector3F uvOrigin, Material? material, Vector3F division)
    {
        var area = Area.Around(points);
        return CreateCells(area, uvOrigin, division, "playfieldSlicedZone", material, (x, z) =>
        {
            // In an area of 3 by 3 tiles the cell at MinX and MinZ has neighbours behind it on
            // both axes, 2 + 4 = 6, and the middle one has 15. GroundUVs holds an entry for each
            // sum from 0 to 15. The comparisons with the far sides expect cells one tile wide that
            // start on whole tiles.
            int mask = (x != area.MinX ? 1 : 0) + (x != area.MaxX - 1 ? 2 : 0) + (z != area.MaxZ - 1 ? 4 : 0) + (z != area.MinZ ? 8 : 0);
            return (0.25f, GroundUVs[mask]);
        });
    }

    /// <summary>A grid over a rectangle.</summary>
    /// <inheritdoc cref="CreateGrid"/>
    public static SceneObject CreateGridOld(Vector3F min, Vector3F max, Vector3F uvOrigin, Material? material, Vector3F division) =>
        CreateCells(new(min.X, max.X, min.Z, max.Z), uvOrigin, division, "playfieldOldZone", material, (_, _) => (1, Vector2.Zero));

    /// <summary>Only the frame around the tiles, half a tile wider than they are.</summary>
    public static SceneObject CreateGridSlicedOptimized(IEnumerable<Vector3F> points, Material? material)
    {
        var area = Area.Around(points);
        // These shares serve both as places in the widened area and as picture coordinates. A
        // single tile from 0 to 1 is widened to -0.5 to 1.5 and cut at -0.1 and 1.1, so the border
        // grows with the area.
        float[] lines = [0, 0.2f, 0.8f, 1];
        float[] xs = [.. lines.Select(line => float.Lerp(area.MinX - 0.5f, area.MaxX + 0.5f, line))];
        float[] zs = [.. lines.Select(line => float.Lerp(area.MinZ - 0.5f, area.MaxZ + 0.5f, line))];
        var quads = new ZoneMeshBuilder();
        for (int a = 0; a < 3; a++)
        {
            for (int b = 0; b < 3; b++)
            {
                // The middle piece is left out, which makes it a frame.
                if ((a, b) != (1, 1))
                    quads.AddTurned(xs[a], xs[a + 1], zs[b], zs[b + 1], lines[a], lines[a + 1], lines[b], lines[b + 1]);
            }
        }

        return quads.Build(CreateObject("playfieldZone"), material);
    }

    /// <summary>
    /// Calls place once for each cell with its lower corner; the answer scales the cell's picture
    /// coordinates and then shifts them.
    /// </summary>
    private static SceneObject CreateCells(
        Area area, Vector3F uvOrigin, Vector3F division, string name, Material? material,
        Func<float, float, (float Scale, Vector2 Offset)> place)
    {
        CheckDivision(division);
        var quads = new ZoneMeshBuilder();
        for (float z = area.MinZ; z <= area.MaxZ;)
        {
            float partZ = GetFractionOrOne((uvOrigin.Z - z) / division.Z), height = Math.Max(SmallestStep, division.Z * partZ);
            float coveredZ = Math.Min(1, (area.MaxZ - z) / height);
            for (float x = area.MinX; x <= area.MaxX;)
            {
                // Unlike in CreateGrid, x is treated as z is: partX is what is left of the
                // picture, so the coordinates start at 1 - partX. A whole cell of which half fits
                // runs from 0 to 0.5.
                float partX = GetFractionOrOne((uvOrigin.X - x) / division.X), width = Math.Max(SmallestStep, division.X * partX);
                float coveredX = Math.Min(1, (area.MaxX - x) / width);
                if (MathFunctions.ApproxEquals(Math.Min(coveredX, coveredZ), 0))
                    break;

                var (scale, offset) = place(x, z);
                quads.Add(x, x + (width * coveredX), z, z + (height * coveredZ), 1 - partX, coveredX, 1 - partZ, coveredZ, scale, offset);
                x += width;
            }

            z += height;
        }

        var sceneObject = quads.Build(CreateObject(name), material);
        // The collider takes its measures from the mesh, so the mesh has to be built first.
        var bounds = sceneObject.Get<MeshRenderer>()!.SharedMesh.Bounds;
        var collider = sceneObject.Add<BoxCollider>();
        (collider.Trigger, collider.Center, collider.Size) = (true, bounds.Center, bounds.Size);
        return sceneObject;
    }

    private static SceneObject CreateObject(string name)
    {
        // Also true when the container has been destroyed in the meantime, so a new one is made
        // then.
        if (container is not { Exists: true })
            container = new SceneObject("_Playfield");
        return new SceneObject($"{name}{++number:000}", container);
    }

    private static void CheckDivision(Vector3F division)
    {
        // Put as a negation so that NaN is refused as well, as comparing it gives false. Y is not
        // looked at, because the meshes are flat.
        if (!(division.X > 0 && division.Z > 0))
            throw new ArgumentOutOfRangeException(nameof(division), division, "A picture needs some room before it repeats.");
    }

    private static float GetFraction(float value) => MathFunctions.Frac(MathFunctions.Abs(value));

    /// <summary>
    /// On a border of the picture a whole repeat lies ahead, not a piece of size 0: 2 gives 1,
    /// while 2.25 and -2.25 both give 0.25.
    /// </summary>
    private static float GetFractionOrOne(float value) => GetFraction(value) is var part && MathFunctions.ApproxEquals(part, 0) ? 1 : part;

    /// <summary>A tile (x, z) covers x - 1 to x and z to z + 1.</summary>
    private readonly record struct Area(float MinX, float MaxX, float MinZ, float MaxZ)
    {
        /// <summary>
        /// Tiles (1, 0) and (3, 2) give x 0 to 3 and z 0 to 3, gaps included. Without tiles each
        /// minimum stays above its maximum, so the loops over the area don't run.
        /// </summary>
        public static Area Around(IEnumerable<Vector3F> tiles) => tiles.Aggregate(
            new Area(float.MaxValue, float.MinValue, float.MaxValue, float.MinValue),
            (
                area,
                tile) => new(Math.Min(area.MinX, tile.X - 1), Math.Max(area.MaxX, tile.X), Math.Min(area.MinZ, tile.Z),
                    Math.Max(area.MaxZ, tile.Z + 1)));
    }
}

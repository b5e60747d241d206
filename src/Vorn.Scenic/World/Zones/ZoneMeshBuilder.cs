/*
 * Collects quads as four corners each in two parallel lists, then turns them into one mesh on a
 * given object. Callers add their pieces first and call Build last. The lists are not emptied by
 * it, so a builder serves a single mesh.
 */
using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>Gathers flat pieces of ground for one mesh.</summary>
internal sealed class ZoneMeshBuilder
{
    private static readonly Color32 HalfWhite = new(255, 255, 255, 127);

    private readonly List<Vector3> vertices = [];
    private readonly List<Vector2> uvs = [];

    /// <summary>The far edge first, from the left to the right.</summary>
    public void Add(
        float left, float right, float near, float far, float fromU, float toU, float fromV, float toV, float scale = 1,
        Vector2 offset = default)
    {
        // The corners and their picture coordinates have to keep the same order, four of each per
        // quad, because Build counts quads by fours.
        vertices.AddRange([Project(left, far), Project(right, far), Project(left, near), Project(right, near)]);
        // For a full tile Picture gives (0, 0.25) at 0, 0 and (0.5, 0.5) at 0, 1. Scaled by 0.25
        // and shifted by (0.75, 0), the first becomes (0.75, 0.0625).
        uvs.AddRange([
            (Picture(fromU, toV) * scale) + offset, (Picture(toU, toV) * scale) + offset,
            (Picture(fromU, fromV) * scale) + offset, (Picture(toU, fromV) * scale) + offset]);
    }

    /// <summary>The left edge first, from near to far.</summary>
    public void AddTurned(float left, float right, float near, float far, float fromU, float toU, float fromV, float toV)
    {
        // The order of Add moved on by a quarter turn: the quad faces the same way but is split
        // along its other diagonal.
        vertices.AddRange([Project(left, near), Project(left, far), Project(right, near), Project(right, far)]);
        uvs.AddRange([Picture(fromU, fromV), Picture(fromU, toV), Picture(toU, fromV), Picture(toU, toV)]);
    }

    public SceneObject Build(SceneObject sceneObject, Material? material)
    {
        var renderer = sceneObject.Add<MeshRenderer>();
        renderer.SharedMesh = new Mesh
        {
            Vertices = [.. vertices],
            UV = [.. uvs],
            Triangles = Quad.Triangles(vertices.Count / 4),
            Colors = [.. Enumerable.Repeat(HalfWhite, vertices.Count)],
        };
        // Without a material the renderer keeps what it has.
        if (material != null)
            renderer.SharedMaterial = material;
        return sceneObject;
    }

    private static Vector3 Project(float x, float z)
    {
        var place = ScenicConfig.IsometricTransform.SpaceToScreen(new Vector3F(x, 0, z));
        return new(place.X, place.Y, 0);
    }

    /// <summary>A tile is a diamond in the lower half of its picture.</summary>
    private static Vector2 Picture(float a, float b) => new(0.5f * (a + b), (0.25f * (b - a)) + 0.25f);
}

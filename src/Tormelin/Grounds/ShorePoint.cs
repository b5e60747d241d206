using System.Numerics;

namespace Tormelin;

/// <summary>A place where the lawn ends. Lengths are in tiles.</summary>
/// <param name="At">Its x and z.</param>
/// <param name="Drop">How far the sea lies below it, in units of the world.</param>
/// <param name="Beach">How much sand lies between it and the water.</param>
/// <param name="Along">The way along the coast up to here.</param>
internal readonly record struct ShorePoint(Vector2 At, Vector2 Outward, float Drop, float Beach, float Along)
{
    public bool IsCliff => Drop > 0.6f;

    /// <summary>At the height of the lawn, so far beyond its edge.</summary>
    public Vector3 OnLawn(float beyond) => Place(beyond, 0);

    /// <summary>At the height of the sea, so far beyond the lawn's edge or the cliff's foot.</summary>
    public Vector3 OnSand(float beyond) => Place(beyond + (Drop * 0.5f), -Drop);

    /// <summary>So far out from the water's edge.</summary>
    public Vector3 OnWater(float beyond) => OnSand(Beach + beyond);

    private Vector3 Place(float beyond, float height) =>
        Playfield.ToWorld(At.X + (Outward.X * beyond), At.Y + (Outward.Y * beyond), height);
}

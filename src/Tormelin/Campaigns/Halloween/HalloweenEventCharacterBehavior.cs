using Common.Math;

namespace Tormelin;

/// <summary>One ghost: it drifts from crossroad to crossroad and never rests.</summary>
public sealed class HalloweenEventCharacterBehavior(IDisplayObject displayObject)
{
    // From a tile's coordinates to its middle.
    private static readonly Vector3F Middle = new(-0.5f, 0, 0.5f);

    // Tiles per second.
    private readonly float moveSpeed = ((Rnd.Value * 0.5f) + 1.1f) * 0.56f;
    private StreetRoutes routes = null!;
    private NavigationMapPath? path;

    // The share of the path that lies behind it.
    private float walked;

    public IDisplayObject DisplayObject => displayObject;

    /// <summary>It goes on if its way is still there, and else appears anywhere on the new streets.</summary>
    public void Follow(StreetRoutes streets)
    {
        routes = streets;
        if (!routes.HasWays || path?.IsPathValid(walked, routes.Map) != true)
            (path, walked) = (routes.GenerateRandomPath(), Rnd.Value);
        displayObject.Transform.Object.SetActive(path != null);
        Run(0);
    }

    public void Run(float delta)
    {
        if (path == null)
            return;

        walked += moveSpeed / path.Points.Length * delta;
        if (walked > 1)
            (path, walked) = (routes.GenerateContinueRandomPath(path, path.Nodes[^1], path.Nodes[^2]) ?? routes.GenerateRandomPath()!, 0);

        var direction = path.Points.LerpDirection(walked);
        displayObject.SetPosition(path.Points.LerpPoint(walked) + Middle);
        displayObject.SetRotation(direction is { X: < 0 } or { X: 0, Z: < 0 } ? 0 : MathF.PI / 4);
    }
}

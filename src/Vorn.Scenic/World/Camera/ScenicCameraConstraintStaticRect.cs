using System.Numerics;

namespace Vorn.Scenic;

/// <summary>The view stays inside a rectangle of the world; where it is larger, the upper and the left edge count.</summary>
public sealed class ScenicCameraConstraintStaticRect(Vector2 boundUpperLeft, Vector2 boundLowerRight) : IScenicCameraConstraint
{
    public Vector3 GetConstraintPosition(ScenicCamera camera, Vector3 position)
    {
        float halfHeight = camera.OrthographicSize, halfWidth = halfHeight * Screen.Width / Screen.Height;
        return position with
        {
            X = Keep(position.X, boundUpperLeft.X + halfWidth, boundLowerRight.X - halfWidth, leastWins: true),
            Y = Keep(position.Y, boundLowerRight.Y + halfHeight, boundUpperLeft.Y - halfHeight, leastWins: false),
        };
    }

    private static float Keep(float value, float least, float greatest, bool leastWins) =>
        leastWins ? Math.Max(Math.Min(value, greatest), least) : Math.Min(Math.Max(value, least), greatest);
}

namespace Common.Math;

/// <summary>
/// A flight from start to target: the straight line, lifted by half a sine wave. Its height grows with the square root
/// of the distance, so that far throws stay on the screen.
/// </summary>
public static class Trajectory
{
    /// <summary>The perimeter of an ellipse with the half-axes a and b, by Ramanujan's second approximation.</summary>
    public static float ExtentEllipse(float a, float b)
    {
        float q = (a - b) / (a + b);
        float h = q * (q * 3);
        float r = MathFunctions.Sqrt(4 - h);
        return (a + b) * MathFunctions.PIF * ((h / (r + 10)) + 1);
    }

    public static float GetTotalDistance(Vector3F startPosition, Vector3F targetPosition, float amplitudeFactor)
    {
        GetTotalDistanceAndAmplitude(startPosition, targetPosition, amplitudeFactor, out float totalDistance, out _);
        return totalDistance;
    }

    public static void GetTotalDistanceAndAmplitude(
        Vector3F startPosition,
        Vector3F targetPosition,
        float amplitudeFactor,
        out float totalDistance,
        out float amplitude)
    {
        float root = MathFunctions.Sqrt((targetPosition - startPosition).GetLength());
        amplitude = root * amplitudeFactor;
        totalDistance = ExtentEllipse(root * 0.5f, amplitude);
    }

    /// <summary>The place after a part of the total distance, lifted along the direction.</summary>
    public static Vector3F GetPositionByDistance(
        Vector3F startPosition,
        Vector3F targetPosition,
        Vector3F direction,
        float amplitudeFactor,
        float distance)
    {
        GetTotalDistanceAndAmplitude(
            startPosition, targetPosition, amplitudeFactor, out float totalDistance, out float amplitude);

        // A flight to where it starts has no length, and its ellipse is not a number.
        if (!(totalDistance > 0))
            return startPosition;

        float t = distance / totalDistance;
        float lift = amplitude * MathFunctions.Sin(t * MathFunctions.PIF);
        return startPosition.Lerp(targetPosition, t) + (direction * lift);
    }
}

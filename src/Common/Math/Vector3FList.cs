namespace Common.Math;

/// <summary>A path through points, walked by the share of its length that lies behind.</summary>
public sealed class Vector3FList
{
    private readonly float[] distances;

    /// <param name="points">Kept as it is; the lengths don't follow later changes.</param>
    public Vector3FList(Vector3F[] points)
    {
        Points = points;
        distances = new float[points.Length - 1];
        for (int i = 0; i < distances.Length; i++)
        {
            distances[i] = (points[i + 1] - points[i]).GetLength();
            Length += distances[i];
        }
    }

    public Vector3F[] Points { get; }

    public float Length { get; }

    public Vector3F LerpPoint(float amount)
    {
        int segment = FindSegment(amount, out float rest);
        return segment < 0
            ? Points[^1]
            : Points[segment] + ((Points[segment + 1] - Points[segment]) * (rest / distances[segment]));
    }

    /// <summary>From one point to the next, not of unit length.</summary>
    public Vector3F LerpDirection(float amount)
    {
        int segment = FindSegment(amount, out _);
        return segment < 0 ? Points[^1] - Points[^2] : Points[segment + 1] - Points[segment];
    }

    // Segments without length are never found, so nobody divides by zero. -1 is the end of the path.
    private int FindSegment(float amount, out float rest)
    {
        float target = MathF.Min(MathF.Max(amount, 0), 1) * Length;
        float behind = 0;
        for (int i = 0; i < distances.Length; i++)
        {
            float next = behind + distances[i];
            if (target < next)
            {
                rest = target - behind;
                return i;
            }

            behind = next;
        }

        rest = 0;
        return -1;
    }
}

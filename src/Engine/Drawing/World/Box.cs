using System.Numerics;

namespace Engine;

/// <summary>An upright box; it may be flat.</summary>
public readonly record struct Box(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public static Box Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    /// <summary>The smallest box around all points; empty at the origin without any.</summary>
    public static Box Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty)
            return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return new Box(min, max);
    }

    /// <summary>The smallest box around both.</summary>
    public Box Enclose(in Box other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The smallest upright box around this one after a move, turn or change of size.</summary>
    public Box Within(in Matrix4x4 place)
    {
        var center = Vector3.Transform(Center, place);
        var half = Size / 2;
        var reach = Vector3.Abs(new Vector3(place.M11, place.M12, place.M13)) * half.X
            + Vector3.Abs(new Vector3(place.M21, place.M22, place.M23)) * half.Y
            + Vector3.Abs(new Vector3(place.M31, place.M32, place.M33)) * half.Z;
        return new Box(center - reach, center + reach);
    }

    /// <param name="distance">Where the ray enters, in lengths of its direction; 0 if it begins inside.</param>
    public bool Hit(Ray ray, out float distance)
    {
        float enter = 0, leave = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float from = Min[axis] - ray.Origin[axis], to = Max[axis] - ray.Origin[axis], speed = ray.Direction[axis];
            if (speed == 0)
            {
                if (from > 0 || to < 0)
                    leave = -1;
                continue;
            }
            enter = Math.Max(enter, Math.Min(from / speed, to / speed));
            leave = Math.Min(leave, Math.Max(from / speed, to / speed));
        }
        distance = enter;
        return enter <= leave;
    }
}

using System.Globalization;

namespace Common.Math;

public partial struct Vector2F
{
    public static bool operator ==(Vector2F u, Vector2F v) => u.Equals(v);

    public static bool operator !=(Vector2F u, Vector2F v) => !u.Equals(v);

    // Every component has to fulfil the relation, so neither u < v nor u >= v may hold.
    public static bool operator >(Vector2F u, Vector2F v) => u.X > v.X && u.Y > v.Y;

    public static bool operator <(Vector2F u, Vector2F v) => u.X < v.X && u.Y < v.Y;

    public static bool operator >=(Vector2F u, Vector2F v) => u.X >= v.X && u.Y >= v.Y;

    public static bool operator <=(Vector2F u, Vector2F v) => u.X <= v.X && u.Y <= v.Y;

    public static bool ApproxEqual(Vector2F v, Vector2F u) => ApproxEqual(v, u, MathFunctions.EpsilonF);

    public static bool ApproxEqual(Vector2F v, Vector2F u, float tolerance) =>
        MathFunctions.ApproxEquals(v.X, u.X, tolerance)
        && MathFunctions.ApproxEquals(v.Y, u.Y, tolerance);

    /// <summary>Compares as floats do: a vector that holds NaN does not equal itself.</summary>
    public readonly bool Equals(Vector2F other) => X == other.X && Y == other.Y;

    public override readonly bool Equals(object? obj) => obj is Vector2F other && Equals(other);

    public override readonly int GetHashCode() => VectorParts.Hash(X) ^ VectorParts.Hash(Y);

    /// <summary>Finds the first vector in the text, as <see cref="ToString"/> writes it.</summary>
    /// <exception cref="ParseException">The text holds no vector.</exception>
    /// <exception cref="FormatException">A component is no number.</exception>
    public static Vector2F Parse(string text) => new(VectorParts.Parse(text, VectorParts.Pattern2()));

    public override readonly string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X:G7}, {Y:G7})");
}

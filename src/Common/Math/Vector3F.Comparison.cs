using System.Globalization;

namespace Common.Math;

public partial struct Vector3F
{
    public static bool operator ==(Vector3F u, Vector3F v) => u.Equals(v);

    public static bool operator !=(Vector3F u, Vector3F v) => !u.Equals(v);

    // Every component has to fulfil the relation, so neither u < v nor u >= v may hold.
    public static bool operator >(Vector3F u, Vector3F v) => u.X > v.X && u.Y > v.Y && u.Z > v.Z;

    public static bool operator <(Vector3F u, Vector3F v) => u.X < v.X && u.Y < v.Y && u.Z < v.Z;

    public static bool operator >=(Vector3F u, Vector3F v) => u.X >= v.X && u.Y >= v.Y && u.Z >= v.Z;

    public static bool operator <=(Vector3F u, Vector3F v) => u.X <= v.X && u.Y <= v.Y && u.Z <= v.Z;

    public static bool ApproxEqual(Vector3F v, Vector3F u) => ApproxEqual(v, u, MathFunctions.EpsilonF);

    public static bool ApproxEqual(Vector3F v, Vector3F u, float tolerance) =>
        MathFunctions.ApproxEquals(v.X, u.X, tolerance)
        && MathFunctions.ApproxEquals(v.Y, u.Y, tolerance)
        && MathFunctions.ApproxEquals(v.Z, u.Z, tolerance);

    /// <summary>Compares as floats do: a vector that holds NaN does not equal itself.</summary>
    public readonly bool Equals(Vector3F other) => X == other.X && Y == other.Y && Z == other.Z;

    public override readonly bool Equals(object? obj) => obj is Vector3F other && Equals(other);

    public override readonly int GetHashCode() => VectorParts.Hash(X) ^ VectorParts.Hash(Y) ^ VectorParts.Hash(Z);

    /// <summary>Finds the first vector in the text, as <see cref="ToString"/> writes it.</summary>
    /// <exception cref="ParseException">The text holds no vector.</exception>
    /// <exception cref="FormatException">A component is no number.</exception>
    public static Vector3F Parse(string text) => new(VectorParts.Parse(text, VectorParts.Pattern3()));

    public override readonly string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X:G7}, {Y:G7}, {Z:G7})");
}

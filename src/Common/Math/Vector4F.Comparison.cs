using System.Globalization;

namespace Common.Math;

public partial struct Vector4F
{
    public static bool operator ==(Vector4F u, Vector4F v) => u.Equals(v);

    public static bool operator !=(Vector4F u, Vector4F v) => !u.Equals(v);

    // Every component has to fulfil the relation, so neither u < v nor u >= v may hold.
    public static bool operator >(Vector4F u, Vector4F v) => u.X > v.X && u.Y > v.Y && u.Z > v.Z && u.W > v.W;

    public static bool operator <(Vector4F u, Vector4F v) => u.X < v.X && u.Y < v.Y && u.Z < v.Z && u.W < v.W;

    public static bool operator >=(Vector4F u, Vector4F v) => u.X >= v.X && u.Y >= v.Y && u.Z >= v.Z && u.W >= v.W;

    public static bool operator <=(Vector4F u, Vector4F v) => u.X <= v.X && u.Y <= v.Y && u.Z <= v.Z && u.W <= v.W;

    public static bool ApproxEqual(Vector4F v, Vector4F u) => ApproxEqual(v, u, MathFunctions.EpsilonF);

    public static bool ApproxEqual(Vector4F v, Vector4F u, float tolerance) =>
        MathFunctions.ApproxEquals(v.X, u.X, tolerance)
        && MathFunctions.ApproxEquals(v.Y, u.Y, tolerance)
        && MathFunctions.ApproxEquals(v.Z, u.Z, tolerance)
        && MathFunctions.ApproxEquals(v.W, u.W, tolerance);

    /// <summary>Compares as floats do: a vector that holds NaN does not equal itself.</summary>
    public readonly bool Equals(Vector4F other) => X == other.X && Y == other.Y && Z == other.Z && W == other.W;

    public override readonly bool Equals(object? obj) => obj is Vector4F other && Equals(other);

    public override readonly int GetHashCode() => VectorParts.Hash(X) ^ VectorParts.Hash(Y) ^ VectorParts.Hash(Z) ^ VectorParts.Hash(W);

    /// <summary>Finds the first vector in the text, as <see cref="ToString"/> writes it.</summary>
    /// <exception cref="ParseException">The text holds no vector.</exception>
    /// <exception cref="FormatException">A component is no number.</exception>
    public static Vector4F Parse(string text) => new(VectorParts.Parse(text, VectorParts.Pattern4()));

    public override readonly string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X:G7}, {Y:G7}, {Z:G7}, {W:G7})");
}

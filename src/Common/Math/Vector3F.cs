/*
 * Holds three mutable floats with their conversions to and from arrays and dictionaries, access by
 * index, and the length. Normalize and ClampZero change the variable they are called on, while
 * Normalized and GetUnit return a new value. The scaling itself is done by the division operator,
 * after a check that the length isn't zero.
 */
namespace Common.Math;

/// <summary>Three floats: a position, direction or size. In the playfield's space X and Z lie on the ground and Y is the height.</summary>
public partial struct Vector3F(float x, float y, float z) : IEquatable<Vector3F>
{
    /// <summary>
    /// A changing method called on one of these readonly fields works on a temporary copy, so the
    /// constants keep their values.
    /// </summary>
    public static readonly Vector3F Zero = new(0, 0, 0);
    public static readonly Vector3F One = new(1, 1, 1);
    public static readonly Vector3F XAxis = new(1, 0, 0);
    public static readonly Vector3F YAxis = new(0, 1, 0);
    public static readonly Vector3F ZAxis = new(0, 0, 1);

    public Vector3F(Vector3F other)
        : this(other.X, other.Y, other.Z)
    {
    }

    /// <summary>
    /// Needs at least three entries; further ones are ignored.
    /// </summary>
    public Vector3F(float[] components)
        : this(components[0], components[1], components[2])
    {
    }

    /// <summary>Reads what <see cref="GetObjectData"/> wrote.</summary>
    public Vector3F(IReadOnlyDictionary<string, float> values)
        : this(values[nameof(X)], values[nameof(Y)], values[nameof(Z)])
    {
    }

    public float X { get; set; } = x;

    public float Y { get; set; } = y;

    public float Z { get; set; } = z;

    public float this[int index]
    {
        readonly get => index switch
        {
            0 => X,
            1 => Y,
            2 => Z,
            _ => throw VectorParts.NoSuchIndex(),
        };
        set
        {
            switch (index)
            {
                case 0: X = value; break;
                case 1: Y = value; break;
                case 2: Z = value; break;
                default: throw VectorParts.NoSuchIndex();
            }
        }
    }

    /// <summary>
    /// Builds a new array, so later changes to it don't reach the vector.
    /// </summary>
    public static explicit operator float[](Vector3F v) => [v.X, v.Y, v.Z];

    public static explicit operator Vector3F(float[] components) => new(components);

    /// <summary>
    /// Replaces entries that already have these keys. The constructor that reads them uses the same
    /// property names, so both must change together.
    /// </summary>
    public readonly void GetObjectData(IDictionary<string, float> values)
    {
        values[nameof(X)] = X;
        values[nameof(Y)] = Y;
        values[nameof(Z)] = Z;
    }

    public readonly Vector3F Clone() => this;

    /// <summary>
    /// Spares the root where lengths are only compared: (2, 3, 6) gives 49. A component beyond
    /// about 1.8E19 overflows to infinity.
    /// </summary>
    public readonly float GetLengthSquared() => (X * X) + (Y * Y) + (Z * Z);

    public readonly float GetLength() => MathF.Sqrt(GetLengthSquared());

    /// <exception cref="DivideByZeroException">The vector has no length; it stays as it was.</exception>
    public void Normalize()
    {
        float length = GetLength();
        // Squares that underflow to zero end here as well. A NaN length passes the check and makes
        // the components NaN.
        if (length == 0)
            throw new DivideByZeroException("Trying to normalize a vector with length of zero.");

        this /= length;
    }

    public readonly Vector3F Normalized()
    {
        // A copy of the struct, so the vector itself stays unchanged; (2, 3, 6) gives 2/7, 3/7,
        // 6/7. Without length, Normalize throws.
        var unit = this;
        unit.Normalize();
        return unit;
    }

    public readonly Vector3F GetUnit() => Normalized();

    public void ClampZero() => ClampZero(MathFunctions.EpsilonF);

    public void ClampZero(float tolerance)
    {
        X = MathFunctions.Clamp(X, 0, tolerance);
        Y = MathFunctions.Clamp(Y, 0, tolerance);
        Z = MathFunctions.Clamp(Z, 0, tolerance);
    }
}

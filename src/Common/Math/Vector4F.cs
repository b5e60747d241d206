/*
 * Holds four mutable floats, reached by property or by index 0 to 3, and converts them from and to
 * arrays and dictionaries. As a struct it is copied on assignment, so the setters, Normalize and
 * ClampZero change only the variable they are called on. No length is stored: Normalize asks
 * GetLength, which takes the root of GetLengthSquared, so a changed component counts at once.
 */
namespace Common.Math;

/// <summary>Four floats: an area on a picture.</summary>
public partial struct Vector4F(float x, float y, float z, float w) : IEquatable<Vector4F>
{
    public static readonly Vector4F Zero = new(0, 0, 0, 0);
    public static readonly Vector4F XAxis = new(1, 0, 0, 0);
    public static readonly Vector4F YAxis = new(0, 1, 0, 0);
    public static readonly Vector4F ZAxis = new(0, 0, 1, 0);
    public static readonly Vector4F WAxis = new(0, 0, 0, 1);

    public Vector4F(Vector4F other)
        : this(other.X, other.Y, other.Z, other.W)
    {
    }

    /// <summary>
    /// Takes the first four elements and ignores further ones; a shorter array throws
    /// IndexOutOfRangeException.
    /// </summary>
    public Vector4F(float[] components)
        : this(components[0], components[1], components[2], components[3])
    {
    }

    /// <summary>Reads what <see cref="GetObjectData"/> wrote.</summary>
    public Vector4F(IReadOnlyDictionary<string, float> values)
        : this(values[nameof(X)], values[nameof(Y)], values[nameof(Z)], values[nameof(W)])
    {
    }

    public float X { get; set; } = x;

    public float Y { get; set; } = y;

    public float Z { get; set; } = z;

    public float W { get; set; } = w;

    public float this[int index]
    {
        readonly get => index switch
        {
            0 => X,
            1 => Y,
            2 => Z,
            3 => W,
            _ => throw VectorParts.NoSuchIndex(),
        };
        set
        {
            switch (index)
            {
                case 0: X = value; break;
                case 1: Y = value; break;
                case 2: Z = value; break;
                case 3: W = value; break;
                default: throw VectorParts.NoSuchIndex();
            }
        }
    }

    public static explicit operator float[](Vector4F v) => [v.X, v.Y, v.Z, v.W];

    public static explicit operator Vector4F(float[] components) => new(components);

    public readonly void GetObjectData(IDictionary<string, float> values)
    {
        // The property names are the keys, here and in the dictionary constructor, so renaming a
        // property makes data stored under the old key unreadable.
        values[nameof(X)] = X;
        values[nameof(Y)] = Y;
        values[nameof(Z)] = Z;
        values[nameof(W)] = W;
    }

    public readonly Vector4F Clone() => this;

    /// <summary>
    /// Needs no root, which is enough for comparing lengths: (1, 2, 2, 4) gives 1 + 4 + 4 + 16 =
    /// 25, and GetLength gives 5.
    /// </summary>
    public readonly float GetLengthSquared() => (X * X) + (Y * Y) + (Z * Z) + (W * W);

    public readonly float GetLength() => MathF.Sqrt(GetLengthSquared());

    /// <exception cref="DivideByZeroException">The vector has no length; it stays as it was.</exception>
    public void Normalize()
    {
        float length = GetLength();
        if (length == 0)
            throw new DivideByZeroException("Trying to normalize a vector with length of zero.");

        // Divides each component, so (3, 0, 4, 0) with length 5 becomes about (0.6, 0, 0.8, 0).
        this /= length;
    }

    public void ClampZero() => ClampZero(MathFunctions.EpsilonF);

    public void ClampZero(float tolerance)
    {
        X = MathFunctions.Clamp(X, 0, tolerance);
        Y = MathFunctions.Clamp(Y, 0, tolerance);
        Z = MathFunctions.Clamp(Z, 0, tolerance);
        W = MathFunctions.Clamp(W, 0, tolerance);
    }
}

/*
 * Holds the vector's state, two mutable floats, with its ways in and out (array, dictionary,
 * index) and its length. As a struct it is copied on assignment, so Normalize and ClampZero change
 * only the variable they are called on. UnitPerp relies on that and normalizes a local value,
 * leaving its own vector as it was.
 */
namespace Common.Math;

/// <summary>A pair of floats: sizes and positions on a picture.</summary>
public partial struct Vector2F(float x, float y) : IEquatable<Vector2F>
{
    /// <summary>
    /// Calling Normalize or ClampZero on a readonly field like this works on a temporary copy, so
    /// the constant keeps its value.
    /// </summary>
    public static readonly Vector2F Zero = new(0, 0);
    public static readonly Vector2F XAxis = new(1, 0);
    public static readonly Vector2F YAxis = new(0, 1);

    public Vector2F(Vector2F other)
        : this(other.X, other.Y)
    {
    }

    /// <summary>
    /// Needs at least two entries; further ones are ignored.
    /// </summary>
    public Vector2F(float[] components)
        : this(components[0], components[1])
    {
    }

    /// <summary>Reads what <see cref="GetObjectData"/> wrote.</summary>
    public Vector2F(IReadOnlyDictionary<string, float> values)
        : this(values[nameof(X)], values[nameof(Y)])
    {
    }

    public float X { get; set; } = x;

    public float Y { get; set; } = y;

    public float this[int index]
    {
        readonly get => index switch
        {
            0 => X,
            1 => Y,
            _ => throw VectorParts.NoSuchIndex(),
        };
        set
        {
            switch (index)
            {
                case 0: X = value; break;
                case 1: Y = value; break;
                default: throw VectorParts.NoSuchIndex();
            }
        }
    }

    public static explicit operator float[](Vector2F v) => [v.X, v.Y];

    public static explicit operator Vector2F(float[] components) => new(components);

    /// <summary>
    /// The keys are the property names, so renaming X or Y breaks the reading of data written
    /// before.
    /// </summary>
    public readonly void GetObjectData(IDictionary<string, float> values)
    {
        values[nameof(X)] = X;
        values[nameof(Y)] = Y;
    }

    public readonly Vector2F Clone() => this;

    public readonly float GetLengthSquared() => (X * X) + (Y * Y);

    public readonly float GetLength() => MathF.Sqrt(GetLengthSquared());

    /// <exception cref="DivideByZeroException">The vector has no length; it stays as it was.</exception>
    public void Normalize()
    {
        float length = GetLength();
        // Also true for components so small that their squares underflow to zero, such as 1E-30.
        if (length == 0)
            throw new DivideByZeroException("Trying to normalize a vector with length of zero.");

        this /= length;
    }

    /// <summary>A quarter turn clockwise where Y points up.</summary>
    public readonly Vector2F Perp() => new(Y, -X);

    public readonly Vector2F UnitPerp()
    {
        // (3, 4) turns to (4, -3) and becomes (0.8, -0.6). A vector without length makes Normalize
        // throw.
        var unit = Perp();
        unit.Normalize();
        return unit;
    }

    public void ClampZero() => ClampZero(MathFunctions.EpsilonF);

    public void ClampZero(float tolerance)
    {
        X = MathFunctions.Clamp(X, 0, tolerance);
        Y = MathFunctions.Clamp(Y, 0, tolerance);
    }
}

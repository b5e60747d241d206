/*
 * Calculates with four floats, treating W just like X, Y and Z. The operators hold the formulas
 * and most named methods call them, so the two forms agree; overloads with a ref result store the
 * same value in the caller's variable. Zero divisors and overflow don't throw but leave infinity
 * or NaN in the components concerned.
 */
namespace Common.Math;

public partial struct Vector4F
{
    public static Vector4F operator -(Vector4F v) => new(-v.X, -v.Y, -v.Z, -v.W);

    public static Vector4F operator +(Vector4F u, Vector4F v) => new(u.X + v.X, u.Y + v.Y, u.Z + v.Z, u.W + v.W);

    /// <summary>
    /// The number is added to W too: (1, 2, 3, 1) + 1 is (2, 3, 4, 2).
    /// </summary>
    public static Vector4F operator +(Vector4F v, float s) => new(v.X + s, v.Y + s, v.Z + s, v.W + s);

    public static Vector4F operator +(float s, Vector4F v) => new(s + v.X, s + v.Y, s + v.Z, s + v.W);

    public static Vector4F operator -(Vector4F u, Vector4F v) => new(u.X - v.X, u.Y - v.Y, u.Z - v.Z, u.W - v.W);

    public static Vector4F operator -(Vector4F v, float s) => new(v.X - s, v.Y - s, v.Z - s, v.W - s);

    public static Vector4F operator -(float s, Vector4F v) => new(s - v.X, s - v.Y, s - v.Z, s - v.W);

    public static Vector4F operator *(Vector4F v, float s) => new(v.X * s, v.Y * s, v.Z * s, v.W * s);

    public static Vector4F operator *(float s, Vector4F v) => new(s * v.X, s * v.Y, s * v.Z, s * v.W);

    /// <summary>
    /// W is divided along with the rest, so (2, 4, 6, 2) / 2 is (1, 2, 3, 1). Dividing by zero
    /// turns a component of 0 into NaN and others into infinity.
    /// </summary>
    public static Vector4F operator /(Vector4F v, float s) => new(v.X / s, v.Y / s, v.Z / s, v.W / s);

    public static Vector4F operator /(float s, Vector4F v) => new(s / v.X, s / v.Y, s / v.Z, s / v.W);

    public static Vector4F Negate(Vector4F v) => -v;

    public static Vector4F Add(Vector4F v, Vector4F w) => v + w;

    /// <summary>
    /// The operands are copies, so result may be the same variable as v or w; its old value is not
    /// read.
    /// </summary>
    public static void Add(Vector4F v, Vector4F w, ref Vector4F result) => result = v + w;

    public static Vector4F Add(Vector4F v, float s) => v + s;

    public static void Add(Vector4F v, float s, ref Vector4F result) => result = v + s;

    public static Vector4F Subtract(Vector4F v, Vector4F w) => v - w;

    public static void Subtract(Vector4F v, Vector4F w, ref Vector4F result) => result = v - w;

    public static Vector4F Subtract(Vector4F v, float s) => v - s;

    public static void Subtract(Vector4F v, float s, ref Vector4F result) => result = v - s;

    public static Vector4F Subtract(float s, Vector4F v) => s - v;

    public static void Subtract(float s, Vector4F v, ref Vector4F result) => result = s - v;

    public static Vector4F Multiply(Vector4F u, float s) => u * s;

    public static void Multiply(Vector4F u, float s, ref Vector4F result) => result = u * s;

    /// <summary>
    /// Component by component, unlike the operators, which take a single number on one side. A zero
    /// in v affects only its own component of the result.
    /// </summary>
    public static Vector4F Divide(Vector4F u, Vector4F v) => new(u.X / v.X, u.Y / v.Y, u.Z / v.Z, u.W / v.W);

    public static void Divide(Vector4F u, Vector4F v, ref Vector4F result) => result = Divide(u, v);

    public static Vector4F Divide(Vector4F v, float s) => v / s;

    public static void Divide(Vector4F v, float s, ref Vector4F result) => result = v / s;

    public static Vector4F Divide(float s, Vector4F v) => s / v;

    public static void Divide(float s, Vector4F v, ref Vector4F result) => result = s / v;

    /// <summary>
    /// W counts in full: (1, 2, 3, 4) with (1, 1, 1, 1) gives 10. With itself, a vector gives the
    /// square of its length over all four components.
    /// </summary>
    public static float DotProduct(Vector4F u, Vector4F v) => (u.X * v.X) + (u.Y * v.Y) + (u.Z * v.Z) + (u.W * v.W);
}

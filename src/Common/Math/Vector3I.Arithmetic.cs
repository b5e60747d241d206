/*
 * Calculates with triples of whole numbers. The operators hold the formulas, most named methods
 * call them, and overloads with a ref result store the same value in the caller's variable. Unlike
 * the float vectors, a zero divisor throws a DivideByZeroException instead of giving infinity, so
 * callers have to rule it out first, as Normalize does with its length.
 */
namespace Common.Math;

public partial record struct Vector3I
{
    /// <summary>
    /// int.MinValue has no positive counterpart and stays negative when it wraps around.
    /// </summary>
    public static Vector3I operator -(Vector3I v) => new(-v.X, -v.Y, -v.Z);

    public static Vector3I operator +(Vector3I u, Vector3I v) => new(u.X + v.X, u.Y + v.Y, u.Z + v.Z);

    public static Vector3I operator +(Vector3I v, int s) => new(v.X + s, v.Y + s, v.Z + s);

    public static Vector3I operator +(int s, Vector3I v) => new(s + v.X, s + v.Y, s + v.Z);

    public static Vector3I operator -(Vector3I u, Vector3I v) => new(u.X - v.X, u.Y - v.Y, u.Z - v.Z);

    public static Vector3I operator -(Vector3I v, int s) => new(v.X - s, v.Y - s, v.Z - s);

    public static Vector3I operator -(int s, Vector3I v) => new(s - v.X, s - v.Y, s - v.Z);

    public static Vector3I operator *(Vector3I v, int s) => new(v.X * s, v.Y * s, v.Z * s);

    public static Vector3I operator *(int s, Vector3I v) => new(s * v.X, s * v.Y, s * v.Z);

    /// <summary>
    /// Fractions are dropped: (7, -7, 1) / 2 is (3, -3, 0). Scaling back by 2 therefore doesn't
    /// restore the vector.
    /// </summary>
    public static Vector3I operator /(Vector3I v, int s) => new(v.X / s, v.Y / s, v.Z / s);

    /// <summary>
    /// One zero component is enough to throw, so the axis vectors can't stand on the right. 10 /
    /// (3, 4, -20) is (3, 2, 0).
    /// </summary>
    public static Vector3I operator /(int s, Vector3I v) => new(s / v.X, s / v.Y, s / v.Z);

    public static Vector3I Negate(Vector3I v) => -v;

    public static Vector3I Add(Vector3I v, Vector3I w) => v + w;

    /// <summary>
    /// The operands are copies, so result may be the same variable as v or w.
    /// </summary>
    public static void Add(Vector3I v, Vector3I w, ref Vector3I result) => result = v + w;

    public static Vector3I Add(Vector3I v, int s) => v + s;

    public static void Add(Vector3I v, int s, ref Vector3I result) => result = v + s;

    public static Vector3I Subtract(Vector3I v, Vector3I w) => v - w;

    public static void Subtract(Vector3I v, Vector3I w, ref Vector3I result) => result = v - w;

    public static Vector3I Subtract(Vector3I v, int s) => v - s;

    public static void Subtract(Vector3I v, int s, ref Vector3I result) => result = v - s;

    public static Vector3I Subtract(int s, Vector3I v) => s - v;

    public static void Subtract(int s, Vector3I v, ref Vector3I result) => result = s - v;

    public static Vector3I Multiply(Vector3I u, int s) => u * s;

    public static void Multiply(Vector3I u, int s, ref Vector3I result) => result = u * s;

    /// <summary>
    /// No component of v may be zero. (9, 8, 7) by (2, 3, 7) gives (4, 2, 1).
    /// </summary>
    public static Vector3I Divide(Vector3I u, Vector3I v) => new(u.X / v.X, u.Y / v.Y, u.Z / v.Z);

    public static void Divide(Vector3I u, Vector3I v, ref Vector3I result) => result = Divide(u, v);

    public static Vector3I Divide(Vector3I v, int s) => v / s;

    public static void Divide(Vector3I v, int s, ref Vector3I result) => result = v / s;

    public static Vector3I Divide(int s, Vector3I v) => s / v;

    public static void Divide(int s, Vector3I v, ref Vector3I result) => result = s / v;

    /// <summary>
    /// Large components wrap: (50000, 0, 0) with itself would be 2500000000 but comes out as
    /// -1794967296.
    /// </summary>
    public static int DotProduct(Vector3I u, Vector3I v) => (u.X * v.X) + (u.Y * v.Y) + (u.Z * v.Z);

    /// <summary>
    /// The order sets the sign: XAxis with YAxis gives ZAxis, swapped it gives -ZAxis. The products
    /// can wrap as in DotProduct.
    /// </summary>
    public static Vector3I CrossProduct(Vector3I u, Vector3I v) => new(
        (u.Y * v.Z) - (u.Z * v.Y),
        (u.Z * v.X) - (u.X * v.Z),
        (u.X * v.Y) - (u.Y * v.X));

    public static void CrossProduct(Vector3I u, Vector3I v, ref Vector3I result) => result = CrossProduct(u, v);
}

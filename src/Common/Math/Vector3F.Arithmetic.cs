/*
 * Supplies the arithmetic on float triples that Normalize, Lerp, Trajectory and Vector3FList build
 * on. The operators hold the formulas and most named methods call them; the component-wise Divide
 * and the two products carry their own. Overloads with a ref result store the same value in the
 * caller's variable.
 */
namespace Common.Math;

public partial struct Vector3F
{
    public static Vector3F operator -(Vector3F v) => new(-v.X, -v.Y, -v.Z);

    public static Vector3F operator +(Vector3F u, Vector3F v) => new(u.X + v.X, u.Y + v.Y, u.Z + v.Z);

    public static Vector3F operator +(Vector3F v, float s) => new(v.X + s, v.Y + s, v.Z + s);

    public static Vector3F operator +(float s, Vector3F v) => new(s + v.X, s + v.Y, s + v.Z);

    public static Vector3F operator -(Vector3F u, Vector3F v) => new(u.X - v.X, u.Y - v.Y, u.Z - v.Z);

    public static Vector3F operator -(Vector3F v, float s) => new(v.X - s, v.Y - s, v.Z - s);

    /// <summary>
    /// Subtracts each component from the number: 10 - (1, 2, 3) is (9, 8, 7).
    /// </summary>
    public static Vector3F operator -(float s, Vector3F v) => new(s - v.X, s - v.Y, s - v.Z);

    public static Vector3F operator *(Vector3F v, float s) => new(v.X * s, v.Y * s, v.Z * s);

    public static Vector3F operator *(float s, Vector3F v) => new(s * v.X, s * v.Y, s * v.Z);

    /// <summary>
    /// A zero s doesn't throw but gives infinity, or NaN where the component is 0 too. Normalize
    /// therefore checks the length before it divides.
    /// </summary>
    public static Vector3F operator /(Vector3F v, float s) => new(v.X / s, v.Y / s, v.Z / s);

    public static Vector3F operator /(float s, Vector3F v) => new(s / v.X, s / v.Y, s / v.Z);

    public static Vector3F Negate(Vector3F v) => -v;

    public static Vector3F Add(Vector3F v, Vector3F w) => v + w;

    /// <summary>
    /// The operands are copies, so result may be the same variable as v or w.
    /// </summary>
    public static void Add(Vector3F v, Vector3F w, ref Vector3F result) => result = v + w;

    public static Vector3F Add(Vector3F v, float s) => v + s;

    public static void Add(Vector3F v, float s, ref Vector3F result) => result = v + s;

    public static Vector3F Subtract(Vector3F v, Vector3F w) => v - w;

    public static void Subtract(Vector3F v, Vector3F w, ref Vector3F result) => result = v - w;

    public static Vector3F Subtract(Vector3F v, float s) => v - s;

    public static void Subtract(Vector3F v, float s, ref Vector3F result) => result = v - s;

    public static Vector3F Subtract(float s, Vector3F v) => s - v;

    public static void Subtract(float s, Vector3F v, ref Vector3F result) => result = s - v;

    public static Vector3F Multiply(Vector3F u, float s) => u * s;

    public static void Multiply(Vector3F u, float s, ref Vector3F result) => result = u * s;

    /// <summary>
    /// Works component by component: (8, 6, 4) by (2, 3, 4) gives (4, 2, 1). The operators above
    /// divide only by or into a single number.
    /// </summary>
    public static Vector3F Divide(Vector3F u, Vector3F v) => new(u.X / v.X, u.Y / v.Y, u.Z / v.Z);

    public static void Divide(Vector3F u, Vector3F v, ref Vector3F result) => result = Divide(u, v);

    public static Vector3F Divide(Vector3F v, float s) => v / s;

    public static void Divide(Vector3F v, float s, ref Vector3F result) => result = v / s;

    public static Vector3F Divide(float s, Vector3F v) => s / v;

    public static void Divide(float s, Vector3F v, ref Vector3F result) => result = s / v;

    /// <summary>
    /// Zero at right angles, negative for wider angles; for two unit vectors it is the cosine of
    /// the angle between them.
    /// </summary>
    public static float DotProduct(Vector3F u, Vector3F v) => (u.X * v.X) + (u.Y * v.Y) + (u.Z * v.Z);

    /// <summary>
    /// The result stands at right angles to both, and the order sets its sign: XAxis with YAxis
    /// gives ZAxis, swapped it gives -ZAxis. Parallel vectors give zero.
    /// </summary>
    public static Vector3F CrossProduct(Vector3F u, Vector3F v) => new(
        (u.Y * v.Z) - (u.Z * v.Y),
        (u.Z * v.X) - (u.X * v.Z),
        (u.X * v.Y) - (u.Y * v.X));

    public static void CrossProduct(Vector3F u, Vector3F v, ref Vector3F result) => result = CrossProduct(u, v);
}

/*
 * Calculates with pairs of floats, component by component. The operators hold the formulas and
 * most named methods call them, so a change to an operator reaches its named forms too. The
 * overloads with a ref result store the same value in the caller's variable. Division by zero and
 * overflow don't throw here: they yield infinity or NaN, which later steps carry on.
 */
namespace Common.Math;

public partial struct Vector2F
{
    public static Vector2F operator -(Vector2F v) => new(-v.X, -v.Y);

    public static Vector2F operator +(Vector2F u, Vector2F v) => new(u.X + v.X, u.Y + v.Y);

    /// <summary>
    /// Shifts both components: (3, 4) + 1 is (4, 5), not a vector that is longer by 1.
    /// </summary>
    public static Vector2F operator +(Vector2F v, float s) => new(v.X + s, v.Y + s);

    public static Vector2F operator +(float s, Vector2F v) => new(s + v.X, s + v.Y);

    public static Vector2F operator -(Vector2F u, Vector2F v) => new(u.X - v.X, u.Y - v.Y);

    public static Vector2F operator -(Vector2F v, float s) => new(v.X - s, v.Y - s);

    public static Vector2F operator -(float s, Vector2F v) => new(s - v.X, s - v.Y);

    public static Vector2F operator *(Vector2F v, float s) => new(v.X * s, v.Y * s);

    public static Vector2F operator *(float s, Vector2F v) => new(s * v.X, s * v.Y);

    public static Vector2F operator /(Vector2F v, float s) => new(v.X / s, v.Y / s);

    /// <summary>
    /// Divides the number by each component: 12 / (3, 4) is (4, 3).
    /// </summary>
    public static Vector2F operator /(float s, Vector2F v) => new(s / v.X, s / v.Y);

    public static Vector2F Negate(Vector2F v) => -v;

    public static Vector2F Add(Vector2F v, Vector2F w) => v + w;

    /// <summary>
    /// The operands arrive as copies, so result may be the same variable as v or w; its old value
    /// is not read.
    /// </summary>
    public static void Add(Vector2F v, Vector2F w, ref Vector2F result) => result = v + w;

    public static Vector2F Add(Vector2F v, float s) => v + s;

    public static void Add(Vector2F v, float s, ref Vector2F result) => result = v + s;

    public static Vector2F Subtract(Vector2F v, Vector2F w) => v - w;

    public static void Subtract(Vector2F v, Vector2F w, ref Vector2F result) => result = v - w;

    public static Vector2F Subtract(Vector2F v, float s) => v - s;

    public static void Subtract(Vector2F v, float s, ref Vector2F result) => result = v - s;

    public static Vector2F Subtract(float s, Vector2F v) => s - v;

    public static void Subtract(float s, Vector2F v, ref Vector2F result) => result = s - v;

    public static Vector2F Multiply(Vector2F u, float s) => u * s;

    public static void Multiply(Vector2F u, float s, ref Vector2F result) => result = u * s;

    public static Vector2F Divide(Vector2F u, Vector2F v) => new(u.X / v.X, u.Y / v.Y);

    public static void Divide(Vector2F u, Vector2F v, ref Vector2F result) => result = Divide(u, v);

    public static Vector2F Divide(Vector2F v, float s) => v / s;

    public static void Divide(Vector2F v, float s, ref Vector2F result) => result = v / s;

    public static Vector2F Divide(float s, Vector2F v) => s / v;

    public static void Divide(float s, Vector2F v, ref Vector2F result) => result = s / v;

    public static float DotProduct(Vector2F u, Vector2F v) => (u.X * v.X) + (u.Y * v.Y);

    /// <summary>
    /// Positive where v lies counterclockwise from u with Y pointing up, zero for parallel vectors.
    /// XAxis with YAxis gives 1, swapped it gives -1.
    /// </summary>
    public static float KrossProduct(Vector2F u, Vector2F v) => (u.X * v.Y) - (u.Y * v.X);
}

/*
 * Moves from one vector towards another; amount isn't clamped, so 1.5 overshoots.
 */
namespace Common.Math;

public static class Vector3FExtensions
{
    public static Vector3F Lerp(this Vector3F from, Vector3F to, float amount) => from + ((to - from) * amount);
}

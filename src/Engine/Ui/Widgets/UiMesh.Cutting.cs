/*
 * Trims rectangles in place by clamping each corner to the frame and moving its texture point by
 * the same share; one wholly outside stays, without area.
 */
using System.Numerics;

namespace Engine;

internal sealed partial class UiMesh
{
    /// <summary>Keeps what lies inside the frame; the rectangles must stand upright.</summary>
    public void Cut(in Rect frame)
    {
        for (int i = 0; i < count; i += 4)
        {
            // Copies, because the loop overwrites these corners while later ones still need the
            // old values.
            Vertex first = vertices[i], last = vertices[i + 3];
            Vector2 from = first.Position, size = last.Position - from, texture = last.Texture - first.Texture;
            for (int corner = 0; corner < 4; corner++)
            {
                ref var v = ref vertices[i + corner];
                var inside =
                    new Vector2(Math.Clamp(v.Position.X, frame.Left, frame.Right), Math.Clamp(v.Position.Y, frame.Bottom, frame.Top));
                // Cutting 0 to 10 at 4 gives a share of 0.4; an empty side takes 0 instead of
                // dividing by zero.
                var share = new Vector2(size.X == 0 ? 0 : (inside.X - from.X) / size.X, size.Y == 0 ? 0 : (inside.Y - from.Y) / size.Y);
                v = v with { Position = inside, Texture = first.Texture + share * texture };
            }
        }
    }
}

using System.Numerics;

namespace Engine;

internal sealed partial class UiMesh
{
    /// <summary>Keeps what lies inside the frame; the rectangles must stand upright.</summary>
    public void Cut(in Rect frame)
    {
        for (int i = 0; i < count; i += 4)
        {
            Vertex first = vertices[i], last = vertices[i + 3];
            Vector2 from = first.Position, size = last.Position - from, texture = last.Texture - first.Texture;
            for (int corner = 0; corner < 4; corner++)
            {
                ref var v = ref vertices[i + corner];
                var inside =
                    new Vector2(Math.Clamp(v.Position.X, frame.Left, frame.Right), Math.Clamp(v.Position.Y, frame.Bottom, frame.Top));
                var share = new Vector2(size.X == 0 ? 0 : (inside.X - from.X) / size.X, size.Y == 0 ? 0 : (inside.Y - from.Y) / size.Y);
                v = v with { Position = inside, Texture = first.Texture + share * texture };
            }
        }
    }

    /// <summary>Keeps a share of a single rectangle, from the top clockwise around the middle of the box.</summary>
    public void Sweep(in Rect box, float share)
    {
        if (count != 4)
            return;
        Vertex first = vertices[0], last = vertices[3];
        var texture = runs[0].Texture;
        Clear();
        // The rays to the corners, and the one where the picture ends.
        Span<float> rays = [0, 0.125f, 0.375f, 0.625f, 0.875f, 1];
        for (int i = 0; i < 5 && rays[i] < share; i++)
        {
            var corners = Add(texture, 1);
            corners[0] = At(box.Center);
            corners[1] = At(Edge(rays[i]));
            corners[2] = corners[3] = At(Edge(Math.Min(rays[i + 1], share)));
        }

        Vector2 Edge(float turn)
        {
            var (x, y) = MathF.SinCos(turn * MathF.Tau);
            float reach = 1 / Math.Max(Math.Abs(x), Math.Abs(y));
            var half = (last.Position - first.Position) / 2;
            return first.Position + half + new Vector2(x * reach * half.X, -y * reach * half.Y);
        }

        Vertex At(Vector2 position) => first with
        {
            Position = position,
            Texture = first.Texture + (position - first.Position) / (last.Position - first.Position) * (last.Texture - first.Texture),
        };
    }
}

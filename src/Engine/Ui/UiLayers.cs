using System.Numerics;

namespace Engine;

/// <summary>
/// The rectangles of a panel, gathered by texture. A picture joins an earlier layer of its texture unless something drawn
/// since then lies in its way; so a list whose rows mix pictures and texts takes a few draw calls, not two for each row.
/// </summary>
internal sealed class UiLayers
{
    private readonly List<Layer> layers = [];
    private int count;

    public void Clear() => count = 0;

    public void Add(UiMesh part, in Matrix4x4 world, float alpha)
    {
        int at = 0;
        foreach (var run in part.Runs)
        {
            var corners = part.Vertices.Slice(at, run.Quads * 4);
            at += corners.Length;
            var place = Bounds(corners).Within(world);
            var layer = Find(run.Texture, place);
            layer.Mesh.Add(run.Texture, corners, world, alpha);
            layer.Bounds = layer.Bounds.Enclosing(place);
        }
    }

    public void Draw(IBackend target)
    {
        for (int i = 0; i < count; i++)
            layers[i].Mesh.Draw(target);
    }

    public UiMesh Copy()
    {
        var copy = new UiMesh();
        for (int i = 0; i < count; i++)
            copy.Add(layers[i].Mesh, Matrix4x4.Identity, 1);
        return copy;
    }

    private static Rect Bounds(ReadOnlySpan<Vertex> corners)
    {
        var (low, high) = (corners[0].Position, corners[0].Position);
        foreach (ref readonly var corner in corners)
            (low, high) = (Vector2.Min(low, corner.Position), Vector2.Max(high, corner.Position));
        return new(low.X, low.Y, high.X, high.Y);
    }

    private Layer Find(Texture texture, in Rect place)
    {
        for (int i = count - 1; i >= 0; i--)
        {
            if (layers[i].Texture == texture)
                return layers[i];
            else if (layers[i].Bounds.Meets(place))
                break;
        }

        if (count == layers.Count)
            layers.Add(new Layer());
        var layer = layers[count++];
        layer.Mesh.Clear();
        (layer.Texture, layer.Bounds) = (texture, place);
        return layer;
    }

    private sealed class Layer
    {
        public UiMesh Mesh { get; } = new();
        public Texture? Texture { get; set; }
        public Rect Bounds { get; set; }
    }
}

/*
 * Gathers textured rectangles, four corners each, in one growing vertex array and hands them to
 * the backend. The runs store only a texture and a count, so where a run's corners begin is found
 * by adding up the counts before it. Runs and corners must therefore grow in step, which the Add
 * that takes a number of quads sees to; the other overloads end there. A widget's Mesh() clears
 * its mesh and lets Build fill it again.
 */
using System.Numerics;

namespace Engine;

/// <summary>Rectangles in drawing order, kept from frame to frame. Those with the same texture follow each other in one run.</summary>
internal sealed partial class UiMesh
{
    /// <summary>
    /// 16384 rectangles have 65536 corners, exactly as many as a ushort index can tell apart.
    /// </summary>
    private const int LargestDraw = 16384;
    private static readonly ushort[] Triangles = Quad.Triangles(LargestDraw);

    private Vertex[] vertices = [];
    private int count;
    private readonly List<Run> runs = [];

    public List<Run> Runs => runs;

    public Span<Vertex> Vertices => vertices.AsSpan(0, count);

    public void Clear()
    {
        count = 0;
        runs.Clear();
    }

    /// <summary>Room for rectangles: corners top left, top right, bottom left, bottom right.</summary>
    public Span<Vertex> Add(Texture texture, int quads)
    {
        // Only the last run is extended: a texture that returns after another one starts a new
        // run, which keeps the drawing order.
        if (runs.Count > 0 && runs[^1].Texture == texture)
            runs[^1] = runs[^1] with { Quads = runs[^1].Quads + quads };
        else
            runs.Add(new Run(texture, quads));
        int start = count;
        count += quads * 4;
        // Growing moves the corners to a new array, so a span taken earlier no longer points at
        // the mesh.
        if (count > vertices.Length)
            Array.Resize(ref vertices, Math.Max(count, vertices.Length * 2));
        // After Clear these may still hold old corners; the caller has to write all of them.
        return vertices.AsSpan(start, quads * 4);
    }

    /// <param name="color">Premultiplied.</param>
    public void Add(Texture texture, in Rect place, in Rect source, Color32 color, ushort edge = 0, ushort softness = 0)
    {
        var corners = Add(texture, 1);
        corners[0] = new(new(place.Left, place.Top), new(source.Left, source.Top), color, edge, softness);
        corners[1] = new(new(place.Right, place.Top), new(source.Right, source.Top), color, edge, softness);
        corners[2] = new(new(place.Left, place.Bottom), new(source.Left, source.Bottom), color, edge, softness);
        corners[3] = new(new(place.Right, place.Bottom), new(source.Right, source.Bottom), color, edge, softness);
    }

    /// <summary>Takes over another mesh at its place in the world.</summary>
    public void Add(UiMesh part, in Matrix4x4 world, float alpha)
    {
        int at = 0;
        foreach (var run in part.runs)
        {
            Add(run.Texture, part.vertices.AsSpan(at, run.Quads * 4), world, alpha);
            at += run.Quads * 4;
        }
    }

    public void Add(Texture texture, ReadOnlySpan<Vertex> corners, in Matrix4x4 world, float alpha)
    {
        // In 256ths: an alpha of 0.5 gives 128 and turns a channel of 200 into 100. From 256 on
        // colours are copied unchanged.
        int fade = (int)(alpha * 256);
        var x = new Vector2(world.M11, world.M12);
        var y = new Vector2(world.M21, world.M22);
        var origin = new Vector2(world.M41, world.M42);
        var to = Add(texture, corners.Length / 4);
        for (int i = 0; i < corners.Length; i++)
        {
            ref readonly var v = ref corners[i];
            to[i] = new Vertex(origin + v.Position.X * x + v.Position.Y * y, v.Texture, fade < 256 ? Fade(v.Color, fade) : v.Color,
                v.Edge, v.Softness);
        }
    }

    public void Draw(IBackend target)
    {
        int at = 0;
        foreach (var run in runs)
        {
            // A run of 20000 is drawn as 16384 and 3616. Each span starts at its own first corner,
            // so the same indices serve again.
            for (int left = run.Quads; left > 0; left -= LargestDraw)
            {
                int quads = Math.Min(left, LargestDraw);
                target.DrawTriangles(run.Texture, vertices.AsSpan(at, quads * 4), Triangles.AsSpan(0, quads * 6));
                at += quads * 4;
            }
        }
    }

    private static Color32 Fade(Color32 c, int by) =>
        new((byte)(c.R * by >> 8), (byte)(c.G * by >> 8), (byte)(c.B * by >> 8), (byte)(c.A * by >> 8));

    internal readonly record struct Run(Texture Texture, int Quads);
}

using System.Numerics;

namespace Engine;

/// <summary>A shape of triangles. A changed array counts once it is set again.</summary>
public sealed class Mesh
{
    private Box? bounds;

    public Vector3[] Vertices
    {
        get;
        set
        {
            bounds = null;
            Changed(field = value);
        }
    } = [];

    /// <summary>Points of the texture, one for each vertex; v grows upward.</summary>
    public Vector2[] UV { get; set => Changed(field = value); } = [];

    public ushort[] Triangles { get; set => Changed(field = value); } = [];

    /// <summary>One for each vertex, or none: white.</summary>
    public Color32[] Colors { get; set => Changed(field = value); } = [];

    public Box Bounds => bounds ??= Box.Around(Vertices);

    internal int Version { get; private set; }

    /// <summary>The component that may write to it; all others copy it first.</summary>
    internal MeshRenderer? Owner { get; set; }

    /// <summary>A rectangle whose vertices are top left, top right, bottom left, bottom right.</summary>
    public static Mesh Quad(in Rect place, in Rect source) => new()
    {
        Vertices =
        [
            new(place.Left, place.Top, 0), new(place.Right, place.Top, 0), new(place.Left, place.Bottom, 0),
            new(place.Right, place.Bottom, 0),
        ],
        UV =
        [
            new(source.Left, source.Top), new(source.Right, source.Top), new(source.Left, source.Bottom), new(source.Right, source.Bottom),
        ],
        Triangles = Engine.Quad.Triangles(1),
    };

    /// <summary>"-1 -1 1 1" is a rectangle from left and bottom to right and top, with the whole texture.</summary>
    public static Mesh Parse(string text) => Quad((Rect)TextValue.Read(typeof(Rect), text), Rect.Whole);

    public Mesh Copy() => new() { Vertices = [.. Vertices], UV = [.. UV], Triangles = [.. Triangles], Colors = [.. Colors] };

    private void Changed<T>(T _)
    {
        Version++;
        DrawList.LooksChanged = true;
    }
}

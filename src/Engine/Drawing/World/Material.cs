using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>What a surface is covered with, and when it is drawn.</summary>
public sealed class Material
{
    public const int DefaultQueue = 3000;

    internal static readonly AssetKind Kind =
        new(typeof(Material), "materials", AssetXml.Load, (alias, read) => ((XElement)read).Fill($"{alias}.xml", new Material()));

    public Texture? Texture { get; set => Changed(field = value); }

    /// <summary>Where in the texture a mesh begins, after <see cref="Scale"/>.</summary>
    public Vector2 Offset { get; set => Changed(field = value); }

    /// <summary>How often a mesh repeats the texture.</summary>
    public Vector2 Scale { get; set => Changed(field = value); } = Vector2.One;

    public Color32 Color { get; set => Changed(field = value); } = Color32.White;

    /// <summary>0 to 4095; lower ones are drawn first, whatever their depth.</summary>
    public int Queue { get; set => Changed(field = value); } = DefaultQueue;

    /// <summary>Adds light and hides nothing.</summary>
    public bool Glows { get; set => Changed(field = value); }

    internal int Version { get; private set; }

    /// <summary>The component that may write to it; all others copy it first.</summary>
    internal MeshRenderer? Owner { get; set; }

    public Material Copy() => new() { Texture = Texture, Offset = Offset, Scale = Scale, Color = Color, Queue = Queue, Glows = Glows };

    private void Changed<T>(T _)
    {
        Version++;
        DrawList.LooksChanged = true;
    }
}

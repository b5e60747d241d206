using System.Numerics;

namespace Engine;

/// <summary>Shows one picture of an atlas around its pivot: world art in its plainest form.</summary>
public sealed partial class SpriteRenderer : Renderer, IAlpha
{
    [Kept] private AtlasSprite? picture;

    [field: Kept] public string Atlas { get; set => Name(out field, value); } = "world";

    [field: Kept] public string Sprite { get; set => Name(out field, value); } = "";

    /// <summary>What the names stand for. It may be set itself, as moving figures do from frame to frame.</summary>
    public AtlasSprite? Picture
    {
        get => picture ??= Sprite.Length > 0 ? UiSkin.Picture(Sprite, Atlas) : null;
        set => Change(out picture, value);
    }

    [field: Kept] public Color32 Color { get; set => Change(out field, value); } = Color32.White;

    /// <summary>0 to 1, on top of the colour's own.</summary>
    [field: Kept] public float Alpha { get; set => Change(out field, value); } = 1;

    [field: Kept] public override int Queue { get; set => Change(out field, value); } = Material.DefaultQueue;

    [field: Kept] public bool FlipX { get; set => Change(out field, value); }

    /// <summary>From the object's origin to the picture's pivot, in units of the world.</summary>
    [field: Kept] public Vector2 Offset { get; set => Change(out field, value); }

    /// <summary>Adds light and hides nothing.</summary>
    [field: Kept] public bool Glows { get; set => Change(out field, value); }

    /// <summary>
    /// At the picture's upper edge (X) and at its lower one (Y): from 0 to 1 it turns white and vanishes. With more it
    /// vanishes before it reaches the edge.
    /// </summary>
    [field: Kept] public Vector2 Haze { get; set => Change(out field, value); }

    public override Box Bounds
    {
        get
        {
            var box = Picture?.WorldBox ?? default;
            var offset = new Vector3(Offset, 0);
            return new Box(new Vector3(box.Left, box.Bottom, 0) + offset, new Vector3(box.Right, box.Top, 0) + offset)
                .Within(Transform.World);
        }
    }

    private protected override void Measure(ref DrawItem item, Span<Vertex> corners)
    {
        item.Queue = Queue;
        item.Bounds = default;
        item.Texture = Picture?.Texture;
        if (picture == null)
            return;

        ref readonly var world = ref Transform.World;
        var (box, source) = (picture.WorldBox, picture.Source);
        if (FlipX)
            box = box with { Left = -box.Left, Right = -box.Right };
        var color = Alpha < 1 ? Color.Faded(Alpha) : Color;
        var paint = Glows ? color.Glowing : color.Premultiplied;
        var (x, y, center) = (new Vector2(world.M11, world.M12), new Vector2(world.M21, world.M22), new Vector2(world.M41, world.M42));
        center += x * Offset.X + y * Offset.Y;
        Vector2 left = center + x * box.Left, right = center + x * box.Right, top = y * box.Top, bottom = y * box.Bottom;
        var (above, below) = (Vertex.Haze(Haze.X), Vertex.Haze(Haze.Y));
        corners[0] = new Vertex(left + top, new(source.Left, source.Top), paint, 0, above);
        corners[1] = new Vertex(right + top, new(source.Right, source.Top), paint, 0, above);
        corners[2] = new Vertex(left + bottom, new(source.Left, source.Bottom), paint, 0, below);
        corners[3] = new Vertex(right + bottom, new(source.Right, source.Bottom), paint, 0, below);

        var min = Vector2.Min(Vector2.Min(corners[0].Position, corners[1].Position), Vector2.Min(corners[2].Position, corners[3].Position));
        var max = Vector2.Max(Vector2.Max(corners[0].Position, corners[1].Position), Vector2.Max(corners[2].Position, corners[3].Position));
        item.Bounds = new Rect(min.X, min.Y, max.X, max.Y);
        MeasureWind(ref item, corners, center);
    }

    private void Name(out string field, string value)
    {
        field = value;
        Picture = null;
    }

    private void Change<T>(out T field, T value)
    {
        field = value;
        Changed();
    }
}

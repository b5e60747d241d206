using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle that shows something; the nearest panel above draws it. Sizes are in UI units.
/// What it draws is kept until something changes, so a widget at rest costs next to nothing.
/// </summary>
public abstract class UiWidget : Component, IAlpha
{
    private readonly UiMesh mesh = new();
    private bool outdated = true;

    [Kept] private Vector2 given;

    /// <summary>0 takes the size of what is shown.</summary>
    public float Width
    {
        get => given.X > 0 ? given.X : NativeSize.X;
        set => Set(ref given.X, value);
    }

    /// <summary>0 takes the size of what is shown.</summary>
    public float Height
    {
        get => given.Y > 0 ? given.Y : NativeSize.Y;
        set => Set(ref given.Y, value);
    }

    /// <summary>Within the panel; greater is nearer to the player. Equals are drawn in the order of the tree.</summary>
    [field: Kept]
    public int Depth
    {
        get;
        set
        {
            if (field != value)
                UiPanel.Shape++;
            field = value;
        }
    }

    [field: Kept] public Color32 Color { get; set => Set(ref field, value); } = Color32.White;

    /// <summary>0 to 1, on top of the colour's own.</summary>
    [field: Kept] public float Alpha { get; set => Set(ref field, value); } = 1;

    [field: Kept] public Pivot Pivot { get; set => Set(ref field, value); }

    /// <summary>Clicks end here, also where no script listens. A window needs it on its ground, or they reach what lies below.</summary>
    [field: Kept]
    public bool Solid
    {
        get;
        set
        {
            field = value;
            UiPanel.Shape++;
        }
    }

    public UiPanel? Panel => Object.GetAbove<UiPanel>(inactive: true);

    /// <summary>The widget's place around its object's position.</summary>
    public Rect Box => Pivot.Box(new Vector2(Width, Height));

    /// <summary>Changes with everything that is drawn.</summary>
    internal int Version { get; private set; }

    /// <summary>The size that was set; 0 where there is none.</summary>
    private protected Vector2 GivenSize => given;

    private protected virtual Vector2 NativeSize => Vector2.Zero;

    /// <summary>
    /// Where the texts and pictures below an object lie together, in the space of another one; null where there are none.
    /// </summary>
    public static Rect? BoundsBelow(Transform relativeTo, Transform content, bool inactive = false) =>
        BoundsBelow(relativeTo, content, inactive ? static _ => true : static item => item.ActiveSelf);

    internal static Rect? BoundsBelow(Transform relativeTo, Transform content, Func<SceneObject, bool> counts)
    {
        if (!Matrix4x4.Invert(relativeTo.World, out var toLocal))
            return null;
        Rect? bounds = null;
        Enclose(ref bounds, toLocal, content, counts);
        return bounds;
    }

    /// <summary>Draws the widget anew. Only needed after changes that it cannot notice itself.</summary>
    public void Changed()
    {
        outdated = true;
        Version++;
    }

    /// <summary>Whole units for the position; what has a size of its own takes it.</summary>
    public virtual void MakePixelPerfect()
    {
        var at = Transform.LocalPosition;
        Transform.LocalPosition = new Vector3(MathF.Round(at.X), MathF.Round(at.Y), MathF.Round(at.Z));
    }

    internal UiMesh Mesh()
    {
        if (outdated)
        {
            outdated = false;
            mesh.Clear();
            if (Alpha > 0)
                Build(mesh);
        }
        return mesh;
    }

    /// <summary>Draws in the space of the object. Colours are premultiplied and hold the widget's alpha, not the panel's.</summary>
    private protected abstract void Build(UiMesh target);

    private protected Color32 Paint(Color32 color) => color.Faded(Alpha).Premultiplied;

    private protected void Set<T>(ref T slot, T value)
    {
        if (EqualityComparer<T>.Default.Equals(slot, value))
            return;
        slot = value;
        Changed();
    }

    protected override void OnEnable() => UiPanel.Shape++;

    protected override void OnDisable() => UiPanel.Shape++;

    private static void Enclose(ref Rect? bounds, in Matrix4x4 toLocal, Transform content, Func<SceneObject, bool> counts)
    {
        if (!counts(content.Object))
            return;
        if (content.Object.Get<UiWidget>() is { } widget)
        {
            var place = widget.Box.Within(content.World * toLocal);
            bounds = bounds?.Enclosing(place) ?? place;
        }
        foreach (var child in content)
            Enclose(ref bounds, toLocal, child, counts);
    }
}

using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the widgets below it, down to the next panel, and cuts them off at its clip region.
/// Below the UI root panels are drawn by depth; elsewhere a panel stands in the world like a sprite.
/// </summary>
public sealed partial class UiPanel : Component, IAlpha, IDrawable
{
    /// <summary>Greater is nearer to the player; equals are drawn in the order of the tree.</summary>
    [field: Kept]
    public int Depth
    {
        get;
        set
        {
            if (field != value)
                Shape++;
            field = value;
        }
    }

    /// <summary>0 to 1, for all widgets together, also those of panels below.</summary>
    [field: Kept] public float Alpha { get; set; } = 1;

    /// <summary>Shows only what lies in <see cref="ClipRegion"/>.</summary>
    public bool Clips;

    /// <summary>Centre x and y, width, height, around the panel's position.</summary>
    public Vector4 ClipRegion;

    /// <summary>Moves the region; scroll views move it against their own movement.</summary>
    public Vector2 ClipOffset;

    /// <summary>The region with its offset: centre x and y, width, height.</summary>
    public Vector4 FinalClip => new(ClipRegion.X + ClipOffset.X, ClipRegion.Y + ClipOffset.Y, ClipRegion.Z, ClipRegion.W);

    /// <summary>The region with its offset, around the panel's position.</summary>
    public Rect ClipBox
    {
        get
        {
            var (clip, half) = (FinalClip, new Vector2(ClipRegion.Z, ClipRegion.W) / 2);
            return new(clip.X - half.X, clip.Y - half.Y, clip.X + half.X, clip.Y + half.Y);
        }
    }

    /// <summary>Changes whenever a panel or widget comes, goes, moves in the tree or changes its depth.</summary>
    internal static int Shape { get; set; }

    /// <summary>Draws all widgets anew. Only needed after changes that they cannot notice themselves.</summary>
    public void Refresh()
    {
        foreach (var widget in Widgets)
            widget.Changed();
    }

    protected override void OnCreate() => DrawList.Add(this);

    protected override void OnEnable()
    {
        Shape++;
        DrawList.Enable(this, true);
    }

    protected override void OnDisable()
    {
        Shape++;
        DrawList.Enable(this, false);
    }

    protected override void OnDestroy() => DrawList.Remove(this);
}

namespace Engine;

/// <summary>What cameras have to know of a drawable, kept side by side in memory.</summary>
internal struct DrawItem
{
    public IDrawable? Source;
    public Transform Transform;

    /// <summary>Null for what draws itself.</summary>
    public Texture? Texture;

    /// <summary>In the world; empty for what is not to be seen.</summary>
    public Rect Bounds;

    public float Depth;
    public int Queue;

    /// <summary>The bit of its layer.</summary>
    public int Layer;

    /// <summary>Of the transform and of the look when it was measured.</summary>
    public int Version, Look;

    public bool Enabled;

    /// <summary>How far the <see cref="Wind"/> moves its upper edge, its lower edge and all of it.</summary>
    public float SwayTop, SwayBottom, Drift;

    public int Phase;

    /// <summary>The last frame in which a camera had it in its view.</summary>
    public int SeenFrame;
}

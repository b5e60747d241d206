using System.Numerics;

namespace Engine;

/// <summary>Something of its object that cameras see.</summary>
public abstract class Renderer : Component, IDrawable
{
    int IDrawable.Place { get; set; } = -1;

    int IDrawable.Look => Look;

    /// <summary>Whether any camera had it in its view in this frame or the last one.</summary>
    public bool WasVisible => DrawList.WasVisible(this);

    /// <summary>In the world.</summary>
    public abstract Box Bounds { get; }

    /// <summary>0 to 4095, usually <see cref="Material.DefaultQueue"/>; lower ones are drawn first, whatever their depth.</summary>
    public abstract int Queue { get; set; }

    private protected virtual int Look => 0;

    void IDrawable.Measure(ref DrawItem item, Span<Vertex> corners) => Measure(ref item, corners);

    void IDrawable.Draw(IBackend target, in Matrix4x4 view) => Draw(target);

    private protected abstract void Measure(ref DrawItem item, Span<Vertex> corners);

    private protected virtual void Draw(IBackend target)
    {
    }

    /// <summary>To be called when it looks different, but not when it has moved.</summary>
    private protected void Changed() => DrawList.Changed(this);

    protected override void OnCreate() => DrawList.Add(this);

    protected override void OnEnable()
    {
        DrawList.Enable(this, true);
        Changed();
    }

    protected override void OnDisable() => DrawList.Enable(this, false);

    protected override void OnDestroy() => DrawList.Remove(this);
}

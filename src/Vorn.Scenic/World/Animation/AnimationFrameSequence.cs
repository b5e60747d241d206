using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Shows parts of a picture one after the other, each for its own time. Nobody sees it, so it rests off the screen.</summary>
public sealed class AnimationFrameSequence : TileSprite
{
    public Frame[] Frames = [];

    private int currentFrame;
    private double nextChange;
    private byte rotation;

    public override void SetRotation(byte rotation)
    {
        this.rotation = rotation;
        base.SetRotation(rotation);
    }

    public void SetFrame(int index)
    {
        currentFrame = index;
        nextChange = Time.Now + Frames[index].Duration;
        SetUVs(rotation);
    }

    protected override void SetUVs(byte rotation)
    {
        var area = Frames[currentFrame].UVs;
        var (left, right) = rotation == 0 ? (area.X, area.X + area.Z) : (area.X + area.Z, area.X);
        float bottom = area.Y, top = area.Y + area.W;
        Vector2[] corners = [new(left, top), new(right, top), new(left, bottom), new(right, bottom)];
        var mesh = Mesh;
        mesh.UV = mesh.Vertices.Length == 8 ? [.. corners, .. corners] : corners;
    }

    protected override void OnStart() => SetFrame(0);

    protected override void OnUpdate()
    {
        if (Time.Now > nextChange && Object.Get<Renderer>()!.WasVisible)
            SetFrame((currentFrame + 1) % Frames.Length);
    }

    [Kept]
    public sealed class Frame
    {
        public string Name = "";

        /// <summary>In the texture: left, bottom, width, height.</summary>
        public Vector4 UVs;

        /// <summary>In seconds.</summary>
        public float Duration;
    }
}

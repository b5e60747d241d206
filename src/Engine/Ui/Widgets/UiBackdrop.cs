using System.Numerics;

namespace Engine;

/// <summary>Blurs all that was drawn before it and dims it towards the edges. It must cover the whole screen.</summary>
public sealed class UiBackdrop : UiWidget
{
    private const int Fields = 8;

    public UiBackdrop() => Color = new Color32(0x20, 0x40, 0x38, 0x80);

    /// <summary>In the corners; <see cref="UiWidget.Color"/> is the middle.</summary>
    [field: Kept] public Color32 EdgeColor { get; set => Set(ref field, value); } = new(0x10, 0x28, 0x30, 0xE0);

    private protected override void Build(UiMesh target)
    {
        var (box, visible) = (Box, UiRoot.Visible);
        var source =
            new Rect(0.5f + box.Left / visible.X, 0.5f - box.Bottom / visible.Y, 0.5f + box.Right / visible.X, 0.5f - box.Top / visible.Y);
        target.Add(Texture.Screen, box, source, Paint(Color32.White));
        var dim = target.Add(UiTexture.White, Fields * Fields);
        for (int i = 0; i < dim.Length; i++)
        {
            var (field, corner) = (i / 4, i % 4);
            var place = new Vector2(field % Fields + corner % 2, field / Fields + 1 - corner / 2) / Fields;
            float edge = Math.Min(1, 2 * Vector2.DistanceSquared(place, new Vector2(0.5f)));
            dim[i] = new Vertex(new Vector2(box.Left + box.Width * place.X, box.Bottom + box.Height * place.Y), Vector2.Zero,
                Paint(Color32.Lerp(Color, EdgeColor, edge)));
        }
    }
}

using System.Numerics;

namespace Engine;

/// <remarks>Here: how the <see cref="Wind"/> moves the picture. Bounds and colliders stay where they are.</remarks>
public sealed partial class SpriteRenderer
{
    // A picture with waves is cut into so many cells in each direction.
    private const int Cells = 8, Points = Cells + 1;

    // In units of the world: the rim of a bed stands still, and so far above it the waves have their full strength.
    private const float StillRim = 0.3f, Stalk = 0.4f;

    private const float WavePhasesPerUnit = 34;

    private static readonly ushort[] Grid = Quad.Weave(Points, Points);

    private (Vertex Vertex, float Reach, int Phase)[]? waving;

    /// <summary>How far it leans to each side, for each unit above its pivot.</summary>
    [field: Kept] public float Sway { get; set => Change(out field, value); }

    /// <summary>How far it slowly slides to each side.</summary>
    [field: Kept] public float Drift { get; set => Change(out field, value); }

    /// <summary>
    /// How far the waves that run through a field move its plants. The object's origin is the field's nearest corner,
    /// and the two edges that meet there stand still.
    /// </summary>
    [field: Kept] public float Waves { get; set => Change(out field, value); }

    private protected override void Draw(IBackend target)
    {
        if (picture == null || waving == null)
            return;
        Span<Vertex> moved = stackalloc Vertex[waving.Length];
        for (int i = 0; i < moved.Length; i++)
        {
            var (vertex, reach, phase) = waving[i];
            moved[i] = vertex with { Position = vertex.Position + new Vector2(reach * Wind.SwayAt(phase), 0) };
        }

        target.DrawTriangles(picture.Texture, moved, Grid);
    }

    private void MeasureWind(ref DrawItem item, ReadOnlySpan<Vertex> corners, Vector2 pivot)
    {
        (item.SwayTop, item.SwayBottom) = (Sway * (corners[0].Position.Y - pivot.Y), Sway * (corners[2].Position.Y - pivot.Y));
        item.Drift = Drift;
        if (Sway != 0 || Drift != 0)
        {
            item.Phase = Wind.PhaseAt(pivot);
            float reach = Math.Abs(item.SwayTop) + Drift;
            item.Bounds = item.Bounds with { Left = item.Bounds.Left - reach, Right = item.Bounds.Right + reach };
        }

        if (Waves == 0)
            return;
        item.Texture = null;
        waving ??= new (Vertex, float, int)[Points * Points];
        var (first, last, origin) = (corners[0], corners[3], Transform.Position);
        for (int i = 0; i < waving.Length; i++)
        {
            var part = new Vector2(i % Points, i / Points) / Cells;
            var place = first.Position + ((last.Position - first.Position) * part);
            float height = place.Y - origin.Y - (Math.Abs(place.X - origin.X) / 2);
            waving[i] = (
                first with { Position = place, Texture = first.Texture + ((last.Texture - first.Texture) * part) },
                Waves * Math.Clamp((height - StillRim) / Stalk, 0, 1),
                (int)((place.X - place.Y) * WavePhasesPerUnit));
        }
    }
}

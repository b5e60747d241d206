/*
 * Builds the mesh of a sprite: Build picks between nine slices and the whole picture, then cuts
 * the result to the filled part and mirrors it. Place keeps the picture's proportions, while the
 * first Slice stretches the middle and keeps the borders' size as long as there is room. The
 * second Slice works out the texture coordinates along one axis. Cutting comes before mirroring,
 * so FlipX also turns round the side from which the picture fills.
 */
namespace Engine;

public sealed partial class UiSprite
{
    private protected override void Build(UiMesh target)
    {
        if (Picture is not { } picture || Fill <= 0)
            return;
        bool hasBorder = picture.Border != default;
        var box = Box;
        if (Kind == SpriteKind.Sliced || (Kind == SpriteKind.Auto && hasBorder))
            Slice(target, picture, box);
        else
            Place(target, picture, box);

        if (Fill < 1)
            target.Cut(Filled(box));
        if (FlipX)
        {
            // Mirrors about the middle of the box, not of the picture: in a box from -10 to 30 a
            // corner at 0 moves to 20.
            foreach (ref var corner in target.Vertices)
                corner = corner with { Position = new(box.Left + box.Right - corner.Position.X, corner.Position.Y) };
        }
    }

    /// <summary>The whole picture in the middle of the box, as large as fits.</summary>
    private void Place(UiMesh target, AtlasSprite picture, Rect box)
    {
        // The smaller ratio wins: a picture of 100 by 50 in a box of 60 by 60 is scaled by 0.6 to
        // 60 by 30.
        float scale = Math.Min(box.Width / picture.Size.X, box.Height / picture.Size.Y);
        var size = picture.Size * scale;
        var corner = box.Center - size / 2;
        var place = new Rect(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);
        target.Add(picture.Texture, place.Shrunk(picture.Padding, scale * picture.PixelSize), picture.Source, Paint(Color));
    }

    private void Slice(UiMesh target, AtlasSprite picture, Rect box)
    {
        var (unit, border, padding, source) = (picture.PixelSize, picture.Border, picture.Padding, picture.Source);
        var place = box.Shrunk(padding, unit);
        // Without a border beyond its outline a side is stretched as a whole.
        bool wide = border.Left > -padding.Left, high = border.Bottom > -padding.Bottom;
        var (left, right) = wide ? (border.Left, border.Right) : (0, 0);
        var (bottom, top) = high ? (border.Bottom, border.Top) : (0, 0);
        // Borders that need more than the whole width shrink together: 20 and 20 in a width of 30
        // give 0.75, so 15 each and no middle. The 0.001 avoids a division by zero where there is
        // no border.
        float narrow = Math.Min(1, place.Width / Math.Max((left + right) * unit, 0.001f));
        float low = Math.Min(1, place.Height / Math.Max((bottom + top) * unit, 0.001f));
        float texelX = source.Width / picture.Pixels.Width, texelY = source.Height / picture.Pixels.Height;

        Span<float> x = [place.Left, place.Left + left * unit * narrow, place.Right - right * unit * narrow, place.Right];
        Span<float> y = [place.Bottom, place.Bottom + bottom * unit * low, place.Top - top * unit * low, place.Top];
        Span<float> u = stackalloc float[6], v = stackalloc float[6];
        // Room is the middle's width on screen, counted in picture pixels and turned into texture
        // coordinates. Without borders 1 is the whole texture's width, so nothing is left out.
        Slice(u, source.Left, source.Left + left * texelX, source.Right - right * texelX, source.Right,
            wide ? (x[2] - x[1]) / unit * texelX : 1);
        Slice(v, source.Bottom, source.Bottom + bottom * texelY, source.Top - top * texelY, source.Top,
            high ? (y[2] - y[1]) / unit * texelY : 1);
        var paint = Paint(Color);
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                // Columns and rows without extent, such as those of a missing border, add no
                // rectangle.
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                {
                    target.Add(picture.Texture, new Rect(x[column], y[row], x[column + 1], y[row + 1]),
                        new Rect(u[column * 2], v[row * 2], u[column * 2 + 1], v[row * 2 + 1]), paint);
                }
            }
        }
    }

    /// <summary>
    /// Beginning and end of the three slices. A middle with less room than in the picture shows less of it: squeezed together it would blur
    /// into its neighbours.
    /// </summary>
    private static void Slice(Span<float> slices, float from, float low, float high, float to, float room)
    {
        // A middle from 0.2 to 0.6 with room for 0.1 shows 0.35 to 0.45; with room for 0.4 or more
        // it is shown whole and stretched.
        float center = (low + high) / 2, half = Math.Min(high - low, room) / 2;
        (slices[0], slices[1], slices[2], slices[3], slices[4], slices[5]) = (from, low, center - half, center + half, high, to);
    }

    /// <summary>
    /// Measured on the box, not on the picture: a fill of 0.25 to the right in a box from 0 to 80
    /// ends at 20, even if the picture begins further in.
    /// </summary>
    private Rect Filled(Rect box) => FillWay switch
    {
        FillWay.Right => box with { Right = box.Left + box.Width * Fill },
        FillWay.Left => box with { Left = box.Right - box.Width * Fill },
        FillWay.Up => box with { Top = box.Bottom + box.Height * Fill },
        _ => box with { Bottom = box.Top - box.Height * Fill },
    };
}

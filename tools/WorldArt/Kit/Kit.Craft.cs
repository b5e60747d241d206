/*
 * Builds workshop and yard props from lathe profiles, boxes, balls, ropes and sheets. Each method
 * draws around the place of the kit it is called on, with y up and forward along negative z. At,
 * Turn, Lean, Nod and Size give a kit to draw on from there, and their order counts, because each
 * works in the frame the previous one left. Turn counts in quarter turns, Lean and Nod in degrees.
 * A profile for Turned lists pairs of radius and height along the outline.
 */
namespace WorldArt;

/// <summary>Tools and goods of the workshops.</summary>
internal sealed partial class Kit
{
    /// <summary>
    /// The numbers are shares of size, so the default 0.1 gives a jug 0.162 high. The outline
    /// climbs the outside to the lip at 1.62, then turns back down inside to the axis at 1.4, which
    /// leaves a shallow mouth instead of a hollow body.
    /// </summary>
    public void Jug(float size = 0.1f, Paint? clay = null)
    {
        var paint = Vary(clay ?? 0xD9774A, 0.12f) with { Gloss = 0.25f };
        var jug = Size(size);
        jug.Turned(paint, 0.04f, (0.5f, 0), (0.82f, 0.5f), (0.72f, 0.95f), (0.36f, 1.3f), (0.34f, 1.5f), (0.46f, 1.62f), (0.36f, 1.62f),
            (0.28f, 1.45f), (0, 1.4f));
        // The band must stay wider than the belly behind it. At height 0.62 the belly has a radius
        // of 0.793 and the band starts at 0.8; a fatter belly would swallow it.
        jug.At(0, 0.62f, 0).Turned(paint.To(Colors.Cream, 0.6f), 0.01f, (0.8f, 0), (0.845f, 0.02f), (0.835f, 0.14f), (0.8f, 0.16f));
        // Both ends of the handle lie inside or close to the wall, so its thickness of 0.075 hides
        // the joints.
        jug.Rope(paint, 0.075f, 0.075f, new(0.36f, 1.45f, 0), new(0.75f, 1.4f, 0), new(0.85f, 1.1f, 0), new(0.70f, 0.85f, 0));
    }

    /// <summary>
    /// The crust is centred on the current place, so its lower half lies below it. The three scores
    /// are centred 0.72 of size up; at the outer two the crust is also about 0.72 high, and the
    /// middle one still stands 0.04 above the top.
    /// </summary>
    public void Loaf(float size = 0.06f)
    {
        var crust = Vary(0xD98A3C, 0.12f);
        Ball(size * 1.25f, size * 0.8f, size * 0.85f, crust, 8);
        for (int i = -1; i <= 1; i++)
            At(i * size * 0.55f, size * 0.72f, 0).Turn(0.3f).Ball(size * 0.12f, size * 0.12f, size * 0.5f, crust.To(Colors.Cream, 0.6f), 5);
    }

    /// <summary>
    /// The height 0.01 of the lower edge does not scale. The radius must stay above about 0.0134,
    /// or the next point, at 0.75 of the radius, would no longer be higher.
    /// </summary>
    public void Cheese(float radius = 0.09f, Paint? rind = null)
    {
        var paint = Vary(rind ?? 0xFFC94A, 0.08f);
        Turned(paint, 0.02f, (radius * 0.9f, 0), (radius, 0.01f), (radius, radius * 0.75f), (radius * 0.9f, radius * 0.85f),
            (0, radius * 0.85f));
    }

    public void Candle(float height = 0.12f, float radius = 0.024f, Paint? wax = null)
    {
        Turned(wax ?? Colors.Cream, 0.006f, (radius, 0), (radius, height * 0.96f), (radius * 0.7f, height), (0, height * 0.97f));
        // The flame is centred its own half height, 0.028, above the wax, so its foot just touches
        // the top. It keeps its size for every candle.
        At(0, height + 0.028f, 0).Ball(0.013f, 0.028f, 0.013f, new Paint(0xFFC23A, 0, 1.4f), 6);
    }

    /// <summary>A bell; its mouth is at the current place.</summary>
    public void Bell(float size, Paint? metal = null)
    {
        // The mouth has a radius of 0.5, so size is its diameter. The clapper reaches 0.09 of size
        // below the mouth, which needs room under the bell.
        var bell = Size(size);
        var bronze = metal ?? new Paint(0xE8A23A, 0.7f);
        bell.Turned(bronze, 0.03f, (0.44f, 0), (0.5f, 0.03f), (0.46f, 0.12f), (0.34f, 0.35f), (0.30f, 0.65f), (0.20f, 0.82f), (0, 0.88f));
        bell.At(0, 0.16f, 0).Turned(bronze.To(0xFFFFFF, 0.3f), 0.01f, (0.43f, 0), (0.455f, 0.01f), (0.435f, 0.07f), (0.41f, 0.08f));
        bell.At(0, 0.90f, 0).Ball(0.08f, 0.07f, 0.08f, bronze, 8);
        bell.At(0, 0.01f, 0).Ball(0.10f, Colors.Iron, 8);
    }

    /// <summary>A big pot; soup if it is filled.</summary>
    public void Cauldron(float radius = 0.18f, Paint? soup = null)
    {
        // A step of 1.333 quarter turns is 120 degrees. The legs end at 0.4 of the radius, just
        // above the belly at that distance (0.36), so no gap shows.
        foreach (int side in (ReadOnlySpan<int>)[0, 1, 2])
            Turn(side * 1.333f + 0.3f).At(0, 0, -radius * 0.7f).Turned(Colors.Iron, 0.004f, (0.02f, 0), (0.026f, radius * 0.4f));
        // After the lip the outline turns inward and down to 1.3 of the radius, which forms the
        // inner wall that the disc below closes.
        Turned(
            Colors.Iron, 0.02f, (0, radius * 0.2f), (radius * 0.6f, radius * 0.25f), (radius, radius * 0.7f), (radius, radius * 1.1f),
            (radius * 0.88f, radius * 1.45f), (radius * 1.04f, radius * 1.5f), (radius * 1.04f, radius * 1.6f),
            (radius * 0.85f, radius * 1.6f), (radius * 0.85f, radius * 1.3f));
        // The disc reaches 0.9 of the radius, past the inner wall at 0.85, so no slit opens at its
        // edge. Without soup it is a dark inside and the method ends after it.
        At(0, radius * 1.45f, 0).Turned(soup ?? Colors.DarkTimber, 0, (radius * 0.9f, 0), (0, 0.001f));
        if (soup is null) return;
        for (int i = 0; i < 7; i++)
        {
            At(MathF.Cos(i * 2.4f) * radius * 0.5f, radius * 1.46f, MathF.Sin(i * 2.4f) * radius * 0.5f)
                .Ball(radius * 0.14f, radius * 0.07f, radius * 0.14f, Vary(Colors.Orange, 0.2f), 5);
        }
    }

    /// <summary>A long spoon that stands upright.</summary>
    public void Ladle(float length, Paint? metal = null)
    {
        var paint = metal ?? new Paint(0xD8DCE8, 0.6f);
        float bowl = length * 0.17f;
        At(0, bowl * 0.9f, 0).Ball(bowl, bowl * 0.75f, bowl, paint, 12);
        At(0, bowl * 1.15f, 0).Turned(paint.To(0x6A7090, 0.5f), 0.004f, (bowl * 0.97f, 0.1f * bowl), (bowl * 0.5f, 0), (0, -0.02f));
        // The handle starts inside the back of the bowl, rises to 0.97 of the length and comes
        // down again to 0.9, which makes the hook.
        Rope(paint, length * 0.028f, length * 0.024f, new(0, bowl, bowl * 0.9f), new(0, length * 0.35f, bowl * 1.15f),
            new(0, length * 0.8f, bowl * 1.1f), new(0, length * 0.97f, bowl * 0.7f), new(0, length * 0.9f, bowl * 0.3f));
    }

    /// <summary>A round oven of clay with a fire inside.</summary>
    public void Oven(float size = 1, Paint? clay = null, bool fire = true)
    {
        var oven = Size(size);
        // The mark shares x and z with the chimney and lies 0.01 above its top (0.42 + 0.25 =
        // 0.67). Move both together.
        oven.At(0, 0.68f, 0.12f).Mark("smoke");
        var paint = clay ?? 0xE7A877;
        oven.Masonry(0.56f, 0.14f, 0.52f, Colors.Stone, 0.13f);
        oven.At(0, 0.14f, 0.02f).Turned(paint, 0.02f, (0.27f, 0), (0.27f, 0.1f), (0.22f, 0.24f), (0.1f, 0.33f), (0, 0.34f));
        oven.At(0, 0.14f, 0.02f).Tiles(Round(0.272f, 0.24f, 0.18f), 3, 0.13f, paint.To(Colors.Red, 0.25f), 0.02f, true, true, 0.5f);
        // The front is layered towards the viewer: the arch at z -0.245, the opening at -0.285,
        // the flames at -0.30. A layer that moves back would sink into the one behind it. Without
        // fire the opening turns dark and the flames are left out.
        oven.At(0, 0.14f, -0.245f).Plate(Arch(0.24f, 0.2f), 0.05f, Vary(Colors.DarkStone), 0.015f);
        oven.At(0, 0.14f, -0.285f).Plate(Arch(0.16f, 0.15f), 0.016f, fire ? new Paint(0xFF9A2E, 0, 1.3f) : Colors.DarkTimber, 0.004f);
        if (fire)
            for (int i = -1; i <= 1; i++) oven.At(i * 0.04f, 0.17f, -0.30f).Ball(0.018f, 0.034f, 0.01f, new Paint(0xFFE070, 0, 1.5f), 6);
        oven.At(0, 0.42f, 0.12f).Turned(Colors.DarkStone, 0.01f, (0.06f, 0), (0.055f, 0.2f), (0.07f, 0.21f), (0.07f, 0.25f),
            (0.04f, 0.25f), (0.04f, 0.1f));
    }

    /// <summary>Cloths that dry on a line along the current x direction.</summary>
    public void Washing(float length, float height, params Paint[] cloths)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            At(side * length / 2, 0, 0).Box(0.04f, height + 0.05f, 0.04f, Vary(Colors.Timber), 0.014f);
        Rope(Colors.Cream, 0.008f, 0.008f, new(-length / 2, height, 0), new(0, height - 0.05f, 0), new(length / 2, height, 0));
        for (int i = 0; i < cloths.Length; i++)
        {
            // Width and spacing both come from the count of cloths. With three cloths on a length
            // of 2 each is 0.51 wide and they hang 0.61 apart, so 0.10 stays free between them.
            // With no cloths only the posts and the line are drawn.
            float w = length / (cloths.Length + 0.4f) * 0.86f, x = (i - (cloths.Length - 1) / 2f) * length / (cloths.Length + 0.3f),
                drop = height * Random(0.52f, 0.68f), phase = Random(0, 6);
            // The top follows the sag of the line: 0.05 in the middle and nothing at x = ±length /
            // 2, where 4x² / length² is 1. The extra 0.01 lifts the cloth over the line.
            float top = height - 0.05f * (1 - 4 * x * x / length / length) + 0.01f;
            // v is 1 at the line and 0 at the hem, so the wave swings 0.035 at the hem but only a
            // fifth of that at the line.
            Sheet((u, v) => new(x + (u - 0.5f) * w, top - drop * (1 - v), 0.035f * MathF.Sin(u * 7 + phase) * (1 - v * 0.8f)),
                10, 6, cloths[i]);
        }
    }

    /// <summary>A little flag line between two points.</summary>
    public void Pennants(Vector3 from, Vector3 to, params Paint[] colors)
    {
        float length = Vector3.Distance(from, to), sag = length * 0.10f;
        // 4t(1 - t) is 0 at both ends and 1 in the middle, so the line meets from and to exactly
        // and hangs a tenth of its length in between.
        Vector3 Point(float t) => Vector3.Lerp(from, to, t) - new Vector3(0, sag * 4 * t * (1 - t), 0);
        Rope(Colors.Cream, 0.007f, 0.007f, [.. Enumerable.Range(0, 7).Select(i => Point(i / 6f))]);
        // A length of 2 gives 15 flags; short lines still get 3.
        int count = Math.Max(3, (int)(length / 0.13f));
        for (int i = 0; i < count; i++)
        {
            Vector3 a = Point((i + 0.12f) / count), b = Point((i + 0.88f) / count), tip = (a + b) / 2 - new Vector3(0, 0.105f, 0);
            // The colours repeat in turn. At least one is needed, as a remainder by zero throws.
            var paint = colors[i % colors.Length];
            // At v = 0 all points fall on the tip, which makes the sheet a triangle.
            Sheet((u, v) => Vector3.Lerp(tip, Vector3.Lerp(a, b, u), v), 2, 3, paint);
        }
    }

    public void Umbrella(float radius, float height, Paint first, Paint second, float lean = 0)
    {
        var stand = Lean(lean);
        stand.Rope(Colors.Timber, 0.018f, 0.015f, new(0, 0, 0), new(0, height * 0.5f, 0), new(0, height, 0));
        // This must stay even, so that the two colours also alternate where the last panel meets
        // the first.
        const int Panels = 8;
        // u runs around the canopy, v from the rim to the peak. The sine is 0 at the ribs and 1 in
        // mid-panel, where the rim is 6 percent wider and hangs 0.02 lower. The factor 0.9999 in
        // the colour makes u = 1 count as panel 7 and not 8, so the seam keeps the colour of its
        // panel.
        stand.Sheet((u, v) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * u);
            float edge = 1 + 0.06f * MathF.Abs(MathF.Sin(u * Panels * MathF.PI)), r = radius * (1 - v) * edge;
            return new(r * sin, height - radius * 0.42f * (1 - v) * (1 - v) - 0.02f * MathF.Abs(MathF.Sin(u * Panels * MathF.PI)) * (1 - v),
                -r * cos);
        }, Panels * 6, 8, first, (u, _) => (int)(u * Panels * 0.9999f) % 2 == 0 ? first : second);
        stand.At(0, height + 0.012f, 0).Ball(0.026f, Colors.Gold, 7);
    }

    public void Table(float radius = 0.21f, float height = 0.22f, Paint? cloth = null)
    {
        Turned(Colors.Timber, 0.01f, (0.09f, 0), (0.035f, 0.04f), (0.035f, height));
        // The top lies on the stand, so things on the table belong at height + 0.03.
        At(0, height, 0).Turned(cloth ?? Vary(Colors.Plank), 0.01f, (0, 0), (radius, 0), (radius, 0.03f), (0, 0.03f));
    }

    public void Stool() => Turned(Vary(Colors.Timber), 0.01f, (0.06f, 0), (0.05f, 0.06f), (0.075f, 0.1f), (0.075f, 0.125f), (0, 0.125f));

    /// <summary>A wooden seat for two that looks forward.</summary>
    public void Seat(float width = 0.5f, Paint? paint = null)
    {
        var wood = paint ?? Colors.Plank;
        // A box grows upward from its place. The front posts end at 0.13, where the seat boards
        // begin; the rear ones go on to 0.33 to hold the two back boards, which end at 0.325.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            At(side * width * 0.4f, 0, -0.05f).Box(0.04f, 0.13f, 0.04f, Colors.Iron, 0.01f);
            At(side * width * 0.4f, 0, 0.10f).Box(0.04f, 0.33f, 0.04f, Colors.Iron, 0.01f);
            At(side * width * 0.47f, 0.21f, 0.02f).Box(0.035f, 0.025f, 0.2f, Vary(wood), 0.01f);
        }
        for (int i = 0; i < 3; i++) At(0, 0.13f, -0.06f + i * 0.06f).Box(width, 0.025f, 0.052f, Vary(wood, 0.14f), 0.01f);
        for (int i = 0; i < 2; i++) At(0, 0.20f + i * 0.07f, 0.11f).Box(width, 0.055f, 0.025f, Vary(wood, 0.14f), 0.01f);
    }

    /// <summary>A roof on posts that leans back to front; open on all sides.</summary>
    public void Shelter(float width, float depth, float height, Paint roof, float rise = 0.22f)
    {
        foreach (var (sx, sz) in ((int, int)[])[(-1, -1), (1, -1), (-1, 1), (1, 1)])
        {
            At(sx * (width / 2 - 0.06f), 0, sz * (depth / 2 - 0.06f))
                .Box(0.07f, height + (sz > 0 ? rise : 0), 0.07f, Vary(Colors.Timber), 0.02f);
        }

        foreach (int sz in (ReadOnlySpan<int>)[-1, 1])
            At(0, height - 0.07f + (sz > 0 ? rise : 0), sz * (depth / 2 - 0.06f)).Box(width, 0.065f, 0.06f, Vary(Colors.Timber), 0.016f);
        // v runs from front to back, and the roof juts out 0.08 on each side. The extra 0.04 of
        // rise keeps it above the rear posts: with depth 1 and rise 0.22 they stand at v = 0.88,
        // where the roof is 0.229 up.
        Skin skin = (u, v) => new((u - 0.5f) * (width + 0.16f), height + (rise + 0.04f) * v, (v - 0.5f) * (depth + 0.16f));
        // The same surface, 0.025 lower, serves as the underside of the tiles.
        At(0, -0.025f, 0).Sheet(skin, 2, 2, roof.To(DarkWood, 0.6f));
        Tiles(skin, Math.Max(3, (int)(depth / 0.14f)), 0.16f, roof);
    }

    /// <summary>A pile of logs along the current z direction.</summary>
    public void Logs(int across, float radius = 0.075f, float length = 0.5f)
    {
        for (int row = 0; row < across; row++)
        {
            for (int i = 0; i < across - row; i++)
            {
                // Each row holds one log less and is centred on its own count, so its logs lie
                // over the grooves below. The step of 1.72 radii is close to the 1.73 of round
                // logs packed tightly. An across of 3 gives 3 + 2 + 1 logs.
                At((i - (across - row - 1) / 2f) * radius * 2.02f, radius * (1 + row * 1.72f), Random(-0.02f, 0.02f))
                    .Log(radius * Random(0.9f, 1.02f), length);
            }
        }
    }

    /// <summary>Stacked boards along the current x direction.</summary>
    public void Boards(int layers, float length = 0.6f, float width = 0.3f, Paint? paint = null)
    {
        for (int i = 0; i < layers; i++)
        {
            for (int j = 0; j < 3; j++)
            {
                // Layers are 0.045 apart and boards 0.036 thick, which leaves a gap of 0.009 to
                // see between them.
                At(Random(-0.02f, 0.02f), i * 0.045f, (j - 1) * width / 3)
                    .Box(length, 0.036f, width / 3.3f, Vary(paint ?? 0xE9B878, 0.14f), 0.008f);
            }
        }
    }
}

/*
 * Builds storeys, roofs and round stores. The curved or sloping roofs describe their surface as a
 * skin, a function from u along the eaves and v up the slope to a point, and hand the same
 * function to the backing sheet, the tiles and the trim so that these follow one shape. Methods
 * that tile a roof derive the number of rows from its size, with a lower limit for small ones.
 * Round turns two radii and a height into such a skin for the vat and the dome.
 */
namespace WorldArt;

/// <summary>Bodies and roofs for buildings that are not to look like a cottage.</summary>
internal sealed partial class Kit
{
    /// <summary>One timber-framed storey without a roof.</summary>
    public void Storey(float width, float depth, float height, Paint wall)
    {
        Box(width, height, depth, Vary(wall, 0.02f));
        // Timber framing goes on the front and on one flank only; the flank is depth wide and lies
        // width / 2 from the middle.
        At(0, 0, -depth / 2).Frame(width, height);
        Turn(1).At(0, 0, -width / 2).Frame(depth, height);
    }

    /// <summary>A roof that slopes to all four sides, up to a flat top that lies so far within the eaves.</summary>
    public void HipRoof(float width, float depth, float rise, float inset, Paint paint, Paint? trim = null)
    {
        // The rows follow the length of the slope: a rise of 0.6 and an inset of 0.8 give a slope
        // of 1 and 8 rows.
        int rows = Math.Max(3, (int)(MathF.Sqrt(rise * rise + inset * inset) / 0.12f));
        for (int side = 0; side < 4; side++)
        {
            float across = (side % 2 == 0 ? width : depth) / 2, away = (side % 2 == 0 ? depth : width) / 2;
            // Both the half width and the distance from the middle shrink by inset * v, so
            // neighbouring faces meet along the same hip line. Keep inset within half the shorter
            // side, or the edges of a face cross.
            Skin skin = (u, v) => new((u * 2 - 1) * (across - inset * v), rise * Slope(v), inset * v - away);
            var face = Turn(side);
            face.At(0, -0.02f, 0.012f).Sheet(skin, 4, 8, paint.To(DarkWood, 0.5f));
            face.Tiles(skin, rows, 0.14f, paint);
            // One rope along u = 1 per face is enough, since that edge is also the start of the
            // next face.
            face.Rope(trim ?? paint.To(0xFFFFFF, 0.15f), 0.042f, 0.038f, [.. Enumerable.Range(0, 5).Select(i => skin(1, i / 4f))]);
        }
        At(0, rise - 0.04f, 0).Box(width - inset * 2 + 0.1f, 0.09f, depth - inset * 2 + 0.1f, trim ?? Colors.Stone, 0.025f);
    }

    /// <summary>A roof that is round like a loaf, with the wall below its front arch.</summary>
    public void VaultRoof(float width, float depth, float rise, Paint wall, Paint roof, Paint? trim = null)
    {
        float half = width / 2 + 0.07f, length = depth + 0.2f;
        // Thirteen points at steps of 15 degrees trace half an ellipse. It peaks 0.07 below the
        // rise, which keeps the wall under the roof shell.
        At(0, 0, depth / 2).Plate([.. Enumerable.Range(0, 13).Select(i => new Vector2(
            MathF.Cos(i * MathF.PI / 12) * width / 2, MathF.Sin(i * MathF.PI / 12) * (rise - 0.07f)))], depth, wall);
        for (int side = -1; side <= 1; side += 2)
        {
            // v runs from the eave to the ridge. Side changes the sign of both x and z, which is a
            // half turn and not a mirror image, so both halves keep the same winding and face
            // outwards.
            Vector3 Place(float u, float v) => new(
                side * half * MathF.Cos(v * MathF.PI / 2), (rise + 0.04f) * MathF.Sin(v * MathF.PI / 2) - 0.04f,
                side * (u - 0.5f) * length);
            // The backing is drawn in by 3 percent across and in height, but not in length, to
            // stay beneath the tiles.
            Sheet((u, v) => Place(u, v) * new Vector3(0.97f, 0.97f, 1), 4, 10, roof.To(DarkWood, 0.6f));
            Tiles(Place, Math.Max(4, (int)((half + rise) * 6.2f)), 0.15f, roof);
            foreach (float end in (ReadOnlySpan<float>)[0.005f, 0.995f])
                Rope(trim ?? Colors.Timber, 0.05f, 0.05f, [.. Enumerable.Range(0, 8).Select(i => Place(end, i / 7f))]);
        }
        At(0, rise - 0.01f, 0).Box(0.13f, 0.06f, length, trim ?? roof.To(DarkWood, 0.15f), 0.025f);
        At(0, rise + 0.05f, -0.35f * length).Mark("bird");
    }

    /// <summary>A roof with a single slope that rises to the back, with the wall below it.</summary>
    public void PentRoof(float width, float depth, float rise, Paint wall, Paint roof)
    {
        // The triangle is the side view of the wall, depth by rise; the quarter turn puts its high
        // end at the back, and the plate's thickness spans the width.
        Turn(1).At(0, 0, width / 2).Plate([new(-depth / 2, 0), new(depth / 2, 0), new(depth / 2, rise - 0.04f)], width, wall);
        // The shift of -0.04 moves the overhang to the front: 0.09 there and 0.01 at the back.
        Skin skin = (u, v) => new((u - 0.5f) * (width + 0.16f), (rise + 0.04f) * v - 0.02f, (v - 0.5f) * (depth + 0.1f) - 0.04f);
        At(0, -0.02f, 0).Sheet(skin, 2, 2, roof.To(DarkWood, 0.6f));
        Tiles(skin, Math.Max(3, (int)(MathF.Sqrt(depth * depth + rise * rise) / 0.125f)), 0.15f, roof);
        foreach (float u in (ReadOnlySpan<float>)[0, 1]) Rope(Colors.Timber, 0.04f, 0.04f, skin(u, 0), skin(u, 0.5f), skin(u, 1));
        Rope(Colors.Timber, 0.045f, 0.045f, skin(0, 1), skin(0.5f, 1), skin(1, 1));
        At(0, rise + 0.05f, depth / 2).Mark("bird");
    }

    /// <summary>A barrel large enough to live in, of single staves.</summary>
    public void Vat(float radius, float height, Paint wood, Paint hoops)
    {
        // The staves and the hoops both take their radius from here: 0.86 of the radius at the
        // ends, the full radius halfway up.
        float Belly(float v) => radius * (0.86f + 0.14f * MathF.Sin(v * MathF.PI));
        const int Staves = 22;
        // A dark closed drum, slightly narrower than the ends of the staves, shows through the
        // gaps and closes the vat at top and bottom.
        Turned(wood.To(DarkWood, 0.25f), 0.01f, (0, 0.03f), (radius * 0.84f, 0.03f), (radius * 0.84f, height - 0.03f), (0, height - 0.03f));
        // A stave fills 0.94 of its share of the circle and leaves the rest as a gap. Round gets
        // the same radius twice, since Belly has already worked out the one for this v.
        for (int i = 0; i < Staves; i++)
            Turn(i * 4f / Staves).Sheet((u, v) => Round(Belly(v), Belly(v), height)(u * 0.94f / Staves, v), 2, 8, Vary(wood, 0.18f));
        foreach (float v in (ReadOnlySpan<float>)[0.02f, 0.27f, 0.73f, 0.98f])
        {
            float r = Belly(v) + 0.02f;
            At(0, height * v, 0).Turned(hoops, 0.008f, (r - 0.06f, -0.035f), (r, -0.03f), (r, 0.03f), (r - 0.06f, 0.035f));
        }
    }

    /// <summary>A round store with iron bands under a cap.</summary>
    public void Silo(float radius, float height, Paint wall, Paint roof)
    {
        Turned(wall, 0.02f, (radius, 0), (radius, height), (0, height));
        // Bands stop 0.1 short of the top: a height of 1 gives them at 0.2, 0.48 and 0.76.
        for (float y = 0.2f; y < height - 0.1f; y += 0.28f)
        {
            At(0, y, 0).Turned(Colors.Iron, 0.004f,
                (radius - 0.02f, 0), (radius + 0.012f, 0.003f), (radius + 0.012f, 0.03f), (radius, 0.032f));
        }

        At(0, height - 0.01f, 0).ConeRoof(radius * 1.2f, radius * 1.4f, roof, bell: true);
    }

    /// <summary>A ribbed dome that is shaped like an onion.</summary>
    public void OnionDome(float radius, Paint paint, Paint ribs)
    {
        Skin skin = (u, v) =>
        {
            // Two curves join at v = 0.6, where the cosine has fallen to about 0.576, the factor
            // that starts the second. The dome is widest at v = 0.27. Change one curve and the
            // other must follow, or a step appears; the added 0.01 keeps the tip from closing
            // entirely.
            float r = radius * (v < 0.6f ? MathF.Cos((v - 0.27f) * 2.9f) : 0.576f * MathF.Pow(MathF.Max(0, 1 - v) / 0.4f, 1.7f)) + 0.01f;
            return Round(r, r, radius * 2.3f)(u, v);
        };
        Sheet(skin, 32, 24, paint);
        for (int i = 0; i < 10; i++) Rope(ribs, 0.018f, 0.012f, [.. Enumerable.Range(0, 11).Select(n => skin(i / 10f, n / 10f))]);
        At(0, radius * 2.32f, 0).Ball(0.05f, Colors.Gold, 7);
    }
}

/*
 * Draws small creatures, toys, beach things and ornaments, each around the current place of the
 * kit. Most are fixed sets of balls, plates and profiles whose offsets were fitted to one another,
 * so a part that moves often needs its neighbours moved too. Where several parts tilt or scale
 * together, the method keeps a kit for that frame and draws them through it. Some build on others:
 * the smiling pumpkin carves its face on a gourd, and the duck takes its eyes from the helper the
 * farm animals use.
 */
namespace WorldArt;

/// <summary>Small creatures and toys.</summary>
internal sealed partial class Kit
{
    public void Frog(Paint? paint = null)
    {
        var skin = paint ?? 0x6CC04A;
        // Body and feet end 0.002 to 0.005 above the current place, so the frog sits on the ground
        // without cutting into it.
        At(0, 0.055f, 0.01f).Ball(0.065f, 0.05f, 0.07f, skin, 8);
        At(0, 0.045f, -0.025f).Ball(0.05f, 0.035f, 0.045f, skin.To(Colors.Cream, 0.6f), 7);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            At(side * 0.035f, 0.105f, -0.025f).Eye(0, 0, 0, 0.022f);
            At(side * 0.065f, 0.025f, 0.03f).Ball(0.025f, 0.022f, 0.04f, skin, 6);
            At(side * 0.045f, 0.012f, -0.055f).Ball(0.022f, 0.010f, 0.025f, skin, 5);
        }
    }

    public void Duck(Paint? paint = null)
    {
        var down = paint ?? 0xFFD84A;
        At(0, 0.055f, 0.01f).Ball(0.06f, 0.05f, 0.085f, down, 9);
        At(0, 0.08f, 0.09f).Nod(35).Ball(0.02f, 0.035f, 0.015f, down, 6);
        At(0, 0.14f, -0.05f).Ball(0.045f, down, 9);
        At(0, 0.13f, -0.095f).Ball(0.026f, 0.010f, 0.026f, Colors.Orange, 6);
        // The offsets are measured from the centre of the head, so this place must match the
        // head's. The eyes lie 0.044 from that centre, just at its surface of 0.045.
        At(0, 0.14f, -0.05f).Gaze(0.026f, 0.012f, -0.034f, 0.009f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            At(side * 0.055f, 0.06f, 0.02f).Ball(0.016f, 0.03f, 0.05f, down.To(Colors.Orange, 0.2f), 6);
    }

    public void Mushroom(float size, Paint hat)
    {
        var shroom = Size(size);
        shroom.Turned(0xFFF4DE, 0.03f, (0.24f, 0), (0.19f, 0.3f), (0.16f, 0.55f), (0, 0.55f));
        shroom.At(0, 0.5f, 0).Turned(hat with { Gloss = 0.25f }, 0.04f, (0, 0), (0.42f, -0.05f), (0.50f, 0.04f), (0.44f, 0.22f),
            (0.24f, 0.4f), (0, 0.46f));
        for (int i = 0; i < 8; i++)
        {
            float a = i * 2.4f, t = i / 8f, r = 0.12f + 0.34f * t;
            // The spots follow the curve of the hat. The first, at r = 0.12, sits at 0.93, which
            // is the hat's own height there; further out the height falls with the square of t. A
            // new hat profile needs a new formula here.
            shroom.At(MathF.Cos(a) * r, 0.5f + 0.45f - 0.36f * t * t - 0.02f, MathF.Sin(a) * r)
                .Ball(0.065f, 0.045f, 0.065f, Colors.Cream, 6);
        }
    }

    /// <summary>A puffy cloud, flat below, that things can stand on.</summary>
    public void Cloud(float width, float depth, Paint? paint = null)
    {
        var white = paint ?? 0xFAF6FF;
        float size = MathF.Min(width, depth);
        for (int i = 0; i < 15; i++)
        {
            // The square root spreads the puffs evenly over the area instead of crowding them in
            // the middle. Puffs shrink outward, from 0.24 to about 0.18 of size.
            float a = i * 2.4f, r = 0.42f * MathF.Sqrt(i / 15f), puff = size * (0.24f - 0.14f * r) * Random(0.85f, 1.15f);
            // The height falls with r so that the undersides stay level: before the random factor
            // they end 0.12 of size below the current place in the middle and 0.13 at the rim.
            At(MathF.Cos(a) * width * r, puff * (0.45f - r * 0.5f), MathF.Sin(a) * depth * r)
                .Ball(puff * 1.35f, puff * 0.95f, puff * 1.2f, white.To(Colors.Lilac, 0.35f * r), 14);
        }
    }

    /// <summary>A kite on its line.</summary>
    public void Kite(Vector3 at, Paint first, Paint second)
    {
        // The line hangs 0.12 below the straight way at its middle and ends where the kite's own
        // frame begins.
        Rope(Colors.Cream, 0.005f, 0.005f, new(0, 0, 0), at * 0.5f - new Vector3(0, 0.12f, 0), at);
        var kite = At(at.X, at.Y, at.Z).Turn(0.4f).Lean(18).Nod(-12);
        // The two halves share the spine from -0.26 to 0.2. The shift of -0.001 lets them overlap
        // by a hair, so no slit shows. The sticks below repeat these measures: 0.46 long and 0.34
        // wide.
        kite.At(-0.001f, 0, 0).Plate([new(0, -0.26f), new(0.17f, 0.06f), new(0, 0.2f)], 0.012f, first, 0.004f);
        kite.Plate([new(0, -0.26f), new(-0.17f, 0.06f), new(0, 0.2f)], 0.012f, second, 0.004f);
        kite.At(0, -0.26f, -0.015f).Box(0.012f, 0.46f, 0.008f, Colors.Timber, 0.002f);
        kite.At(0, 0.055f, -0.015f).Box(0.34f, 0.012f, 0.008f, Colors.Timber, 0.002f);
        kite.Rope(Colors.Cream, 0.005f, 0.005f, new(0, -0.26f, 0), new(0.07f, -0.36f, 0), new(-0.04f, -0.46f, 0), new(0.06f, -0.58f, 0));
        for (int i = 0; i < 3; i++)
            kite.At(i % 2 == 0 ? 0.05f : -0.02f, -0.35f - i * 0.1f, 0).Ball(0.035f, 0.018f, 0.01f, i % 2 == 0 ? first : second, 5);
    }

    public void Shell(float size, Paint paint)
    {
        var shell = Size(size).Nod(-22);
        for (int i = 0; i < 9; i++)
        {
            // The ribs fan out over ±0.96 radians. Lean takes degrees, hence the factor 57.3
            // below.
            float a = (i - 4) * 0.24f;
            // Each rib is 0.42 long on either side of its centre and centred 0.42 from the hinge,
            // so all nine start at one point. The cosine pushes the middle ribs forward (0.07
            // against 0.05 at the edges) and gives the shell its bulge.
            shell.At(0, 0.06f, 0).Lean(-a * 57.3f).At(0, 0.42f, -0.02f - 0.05f * MathF.Cos(a))
                .Ball(0.085f, 0.42f, 0.11f, (i % 2 == 0 ? paint : paint.To(Colors.White, 0.35f)) with { Gloss = 0.55f }, 9);
        }
        shell.At(0, 0.05f, -0.03f).Ball(0.2f, 0.1f, 0.12f, paint with { Gloss = 0.5f }, 9);
    }

    /// <summary>Four heart-shaped leaves on a stalk.</summary>
    public void Clover(float size, float height)
    {
        Rope(Colors.Green, size * 0.07f, size * 0.05f, new(0, 0, 0), new(0.03f, height * 0.5f, 0), new(0, height, 0));
        // Size comes after At, so the height of the stalk is not scaled, only the leaves.
        var top = At(0, height, 0).Turn(0.5f).Size(size);
        for (int i = 0; i < 4; i++)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // One quarter turn for each leaf. Its two lobes are shifted to either side and
                // turned 25 degrees against each other; they overlap in the middle and leave the
                // notch of a heart at the end.
                var leaf = top.Turn(i).At(side * 0.15f, 0.05f, -0.34f).Turn(side * 0.28f);
                leaf.Ball(0.2f, 0.05f, 0.28f, Vary(0x54B84A, 0.06f), 10);
                leaf.At(0, 0.035f, 0.04f).Ball(0.10f, 0.02f, 0.16f, 0x9BE07A, 8);
            }
        }
    }

    /// <summary>A paper lantern that hangs from the current place.</summary>
    public void PaperLantern(Paint paint, float size = 0.08f)
    {
        Box(0.008f, 0.07f, 0.008f, Colors.Timber, 0.002f);
        // The body runs from -1.1 to 0.9 of size, and the two dark caps below overlap its ends by
        // 0.05. The glow given here replaces that of the paint.
        At(0, -size * 1.1f, 0).Turned(paint with { Glow = 1.05f }, 0.01f, (0, 0), (size * 0.55f, 0), (size, size * 0.7f),
            (size, size * 1.3f), (size * 0.55f, size * 2), (0, size * 2));
        foreach (float y in (ReadOnlySpan<float>)[-1.15f, 0.85f])
            At(0, size * y, 0).Turned(Colors.DarkTimber, 0.003f, (0, 0), (size * 0.6f, 0), (size * 0.6f, size * 0.2f), (0, size * 0.2f));
    }

    /// <summary>A pumpkin that smiles.</summary>
    public void JackLantern(float radius)
    {
        Gourd(radius);
        // 0.4 quarter turns is 36 degrees, close to the gourd's second lobe at 40, so the face
        // lies on a lobe and not in a notch. Lobes reach the full radius, so 0.97 keeps the plates
        // at the skin.
        var face = Turn(0.4f).At(0, 0, -radius * 0.97f);
        Paint light = new(0xFFE27A, 0, 1.3f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            face.At(side * radius * 0.36f, radius * 0.08f, 0)
                .Plate([new(-radius * 0.16f, 0), new(radius * 0.16f, 0), new(0, radius * 0.28f)], 0.016f, light, 0.003f);
        }

        face.At(0, -radius * 0.32f, 0)
            .Plate([new(-radius * 0.45f, radius * 0.2f), new(-radius * 0.2f, 0), new(radius * 0.2f, 0), new(radius * 0.45f, radius * 0.2f),
                new(0, radius * 0.1f)], 0.016f, light, 0.003f);
    }

    public void Towel(Paint first, Paint second)
    {
        // Stripes lie 0.1 apart but are 0.102 deep, so no gap opens between them. Five of them put
        // the first colour at both ends.
        for (int i = 0; i < 5; i++) At(0, 0.004f, (i - 2) * 0.1f).Box(0.26f, 0.016f, 0.102f, i % 2 == 0 ? first : second, 0.004f);
    }

    public void Deckchair(Paint cloth)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            At(side * 0.15f, 0.03f, -0.18f).Nod(62).Box(0.025f, 0.55f, 0.025f, Colors.Plank, 0.008f);
            At(side * 0.15f, 0, 0.16f).Nod(-35).Box(0.025f, 0.4f, 0.025f, Colors.Plank, 0.008f);
        }
        // v runs from the front edge to the top of the back. The cloth starts at 0.12, is 0.155
        // high halfway and ends at about 0.46. The factor 4.99 gives five stripes and keeps u = 1
        // in the last one, so both edges have the colour of the cloth.
        Sheet((u, v) => new((u - 0.5f) * 0.28f, 0.12f + 0.34f * v * v - 0.05f * MathF.Sin(v * 3.1f), -0.2f + v * 0.48f), 8, 10, cloth,
            (u, _) => (int)(u * 4.99f) % 2 == 0 ? cloth : Colors.White);
    }

    public void SandCastle()
    {
        Paint sand = 0xE9C98A;
        Turned(sand, 0.02f, (0.24f, 0), (0.2f, 0.06f), (0, 0.06f));
        foreach (var (x, z, h) in ((float, float, float)[])[(0, 0, 0.24f), (-0.13f, -0.06f, 0.16f), (0.12f, -0.07f, 0.16f),
            (0.04f, 0.13f, 0.18f)])
        {
            // The towers start at 0.05 while the mound ends at 0.06, so their feet are sunk in the
            // sand.
            At(x, 0.05f, z).Turned(Vary(sand, 0.08f), 0.008f, (0.065f, 0), (0.05f, h), (0, h));
            // Five blocks at 72 degrees stand on the rim of each tower.
            for (int i = 0; i < 5; i++) At(x, 0.05f + h, z).Turn(i * 0.8f).At(0, 0, -0.037f).Box(0.022f, 0.025f, 0.02f, sand, 0.004f);
        }
        // The flag belongs to the middle tower, which ends at 0.29. It must follow if that height
        // changes.
        At(0, 0.3f, 0).Flag(Colors.Red, 0.14f, 0.14f);
    }

    public void Palm(float height, float lean)
    {
        Vector3 top = new(lean, height, 0);
        for (int i = 0; i < 9; i++)
        {
            // The shift grows with the square of i and would reach lean at i = 9, so the trunk
            // bends right into the crown. Pieces are 0.01 longer than their step to hide the
            // joints, and each foot is wider than the top below it, which gives the rings.
            At(lean * i * i / 81f, height * i / 9f, 0)
                .Turned(Vary(0xC08A52, 0.14f), 0.01f, (0.07f - i * 0.003f, 0), (0.055f - i * 0.003f, height / 9f + 0.01f));
        }

        for (int i = 0; i < 9; i++)
        {
            var leaf = At(top.X, top.Y, top.Z).Turn(i * 0.445f);
            var green = Vary(Colors.Leaf.To(Colors.DeepLeaf, 0.25f), 0.14f);
            // The leaf rises at first and then droops: 0.07 up at v = 0.5 and 0.15 down at v = 1.
            // It is widest a little before the middle. Fourteen bands of colour stand for the
            // leaflets.
            leaf.Sheet(
                (u, v) => new(
                    (u - 0.5f) * 0.2f * MathF.Sin(MathF.PI * MathF.Min(1, v * 0.85f + 0.12f)),
                    0.16f * MathF.Sin(v * 2.2f) - 0.28f * v * v - MathF.Abs(u - 0.5f) * 0.10f, -0.55f * v),
                6, 10, green, (u, v) => (int)(v * 14) % 2 == 0 ? green : green.To(0xFFF07A, 0.2f));
        }
        for (int i = 0; i < 3; i++) At(top.X, top.Y - 0.05f, top.Z).Turn(i * 1.3f).At(0, 0, -0.07f).Ball(0.055f, Colors.Timber, 7);
    }

    public void Gem(float size, Paint paint)
    {
        // The gloss and glow of the given paint are replaced, so only its colour counts.
        var glass = paint with { Gloss = 1, Glow = 0 };
        Turned(glass, 0.01f, (0, 0), (size * 0.5f, size * 0.55f), (size * 0.5f, size * 0.62f), (size * 0.3f, size * 0.85f),
            (0, size * 0.85f));
        // This glint lies mostly within the gem and breaks through the upper slope by about 0.01
        // of size. A wider profile would hide it.
        At(-size * 0.16f, size * 0.62f, -size * 0.36f).Ball(size * 0.09f, new Paint(0xFFFFFF, 0, 1.2f), 6);
    }

    public void Purse(float size, Paint leather)
    {
        Ball(size, size * 0.9f, size, Vary(leather, 0.1f), 8);
        At(0, size * 0.8f, 0).Turned(leather, 0.006f, (size * 0.5f, 0), (size * 0.34f, size * 0.15f), (size * 0.6f, size * 0.5f),
            (0, size * 0.35f));
        // The gold ring covers the narrowest part of the neck, at 0.95 of size.
        At(0, size * 0.9f, 0).Turned(Colors.Gold, 0.004f, (size * 0.3f, 0), (size * 0.42f, 0.003f), (size * 0.42f, size * 0.14f),
            (size * 0.3f, size * 0.15f));
    }

    /// <summary>A telescope on three legs that looks up and forward.</summary>
    public void Telescope(float size)
    {
        for (int i = 0; i < 3; i++) Turn(i * 1.333f).Nod(-16).Box(size * 0.05f, size * 0.8f, size * 0.05f, Colors.Timber, 0.006f);
        // The tube is built upright and then tipped forward by 58 degrees, so it points 32 degrees
        // above the horizon. The start at -0.35 puts the pivot inside the tube, with 0.45 of size
        // in front of it.
        var tube = At(0, size * 0.82f, 0).Nod(-58);
        tube.At(0, -size * 0.35f, 0)
            .Turned(Colors.Gold, 0.006f, (size * 0.06f, 0), (size * 0.07f, size * 0.3f), (size * 0.09f, size * 0.3f),
                (size * 0.1f, size * 0.7f), (size * 0.13f, size * 0.72f), (size * 0.13f, size * 0.8f), (0, size * 0.8f));
    }

    /// <summary>A crescent that lies on the wall behind it.</summary>
    public void Moon(float radius)
    {
        // The outer curve runs from bottom to top (indexes 0 to 12), the inner one back from top
        // to bottom (13 to 21), so the points go round the shape in one direction.
        Vector2[] outline =
        [
            .. Enumerable.Range(0, 13).Select(i => radius * new Vector2(-MathF.Sin(i * 0.24f + 0.13f), -MathF.Cos(i * 0.24f + 0.13f))),
            .. Enumerable.Range(0, 9).Select(i =>
                radius * new Vector2(0.35f - 0.72f * MathF.Sin(2.75f - i * 0.3f), -0.85f * MathF.Cos(2.75f - i * 0.3f))),
        ];
        // A crescent is hollow, so it is cut into plates that are not.
        for (int i = 0; i < 8; i++)
        {
            // Each plate joins a step of the outer curve with the step across from it on the inner
            // one: points 2, 3, 20 and 21 at first, 9, 10, 13 and 14 at last. Other counts of
            // points need other indexes here.
            Plate([outline[i + 2], outline[i + 3], outline[Math.Min(21, 20 - i)], outline[Math.Min(21, 21 - i)]], 0.03f,
                Colors.Gold, 0.002f);
        }
    }

    /// <summary>The sleeping mist as somebody who lies in bed.</summary>
    public void Nimbo()
    {
        Paint cap = new(0x8A5BD0, 0, 1), band = new(0xF2C64E, 0, 1), lid = new(0x7A74A8, 0, 1);
        var head = At(0, 0.75f, 0.35f).Turn(0.5f);
        head.Ball(0.5f, 0.4f, 0.34f, Colors.Mist.To(Colors.Lilac, 0.4f) with { Glow = 0.93f }, 20);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The rope is laid out flat and Nod(90) stands it up, which turns local z into down.
            // The middle point, at 0.05, therefore hangs lowest and draws a closed eye. The mouth
            // works the same way.
            head.At(side * 0.17f, 0, -0.35f).Nod(90).Rope(lid, 0.02f, 0.02f, new(-0.075f, 0, 0), new(0, 0, 0.05f), new(0.075f, 0, 0));
            head.At(side * 0.29f, -0.1f, -0.31f).Ball(0.065f, 0.038f, 0.03f, Colors.Pink, 8);
        }
        head.At(0, -0.1f, -0.35f).Nod(90).Rope(lid, 0.015f, 0.015f, new(-0.045f, 0, 0), new(0, 0, 0.03f), new(0.045f, 0, 0));
        head.At(0.05f, 0.26f, -0.05f).Lean(-14).Turned(band, 0.03f, (0, 0), (0.35f, 0), (0.38f, 0.05f), (0.33f, 0.12f), (0, 0.12f));
        // In this frame negative local z points up, so the cap is highest at -0.32 and its end
        // falls back down to the side.
        head.At(0.07f, 0.35f, -0.05f)
            .Lean(-14)
            .Nod(90)
            .Rope(cap, 0.29f, 0.07f, new(0, 0, -0.06f), new(0.03f, 0, -0.17f), new(0.2f, 0, -0.32f), new(0.44f, 0, -0.26f),
                new(0.55f, 0, -0.05f));
        // The bobble is placed in the frame of the head and not of the cap, so it has to be moved
        // by hand if the end of the cap moves.
        head.At(0.6f, 0.22f, -0.05f).Ball(0.1f, band, 10);
        foreach (var (x, y, z, r) in ((float, float, float, float)[])[(-0.5f, 0.55f, 0.1f, 0.42f), (0.45f, 0.52f, 0.0f, 0.45f),
            (0, 0.5f, -0.3f, 0.5f)])
        {
            At(x, y, z).Ball(r * 1.3f, r * 0.5f, r, Colors.Mist.To(Colors.Lilac, 0.25f), 16);
        }
    }

    /// <summary>An open book.</summary>
    public void Book(float size)
    {
        Box(size * 1.7f, 0.016f, size * 1.15f, Colors.Red, 0.005f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The opposite tilts raise the outer edges and leave a valley along the spine.
            At(side * size * 0.4f, 0.014f, 0).Lean(side * 5).Box(size * 0.78f, 0.022f, size * 1.05f, Colors.Cream, 0.006f);
            for (int i = 0; i < 4; i++)
            {
                // The page ends at 0.014 + 0.022 = 0.036, so lines at 0.037 lie just on top. They
                // need the same tilt as the page to stay on it.
                At(side * size * 0.4f, 0.037f, (i - 1.5f) * size * 0.2f).Lean(side * 5)
                    .Box(size * 0.55f, 0.002f, size * 0.05f, Colors.Timber, 0.0005f);
            }
        }
    }
}

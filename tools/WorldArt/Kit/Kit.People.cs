/*
 * Builds a standing figure from ropes, balls, sheets and turned profiles. Person is the entry: it
 * places the legs itself, then hands one shared body place on to Dress, Arm and Head, and Head
 * goes on to Hair and Headgear. Look supplies the build and the clothing, Pose the movement and
 * the mood of the face. The figure faces negative z, and side is -1 or 1, so that one formula
 * yields both mirrored parts.
 */
namespace WorldArt;

/// <summary>People: a big head on a small body, about half a unit tall.</summary>
internal sealed partial class Kit
{
    private const int Ink = 0x2A1A2E, Lips = 0x8A2A32;

    public void Person(Look look, Pose pose)
    {
        // A Step of 1 is a whole walking cycle. swing moves the feet along z and rise lifts them a
        // quarter cycle apart, so a foot is up while it moves forward and down while it goes back.
        var (swing, rise) = (pose.Stride * MathF.Sin(pose.Step * MathF.Tau), pose.Stride * MathF.Cos(pose.Step * MathF.Tau));
        float lifted = 0.012f * MathF.Abs(rise) + pose.Jump + look.Legs - 0.045f * pose.Crouch;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // At Step 0 and Stride 1, rise is 1: the foot on side 1 is lifted by 0.035 and the
            // maximum keeps the other one down. At Step 0.5 they change places.
            float forward = swing * side * look.Pace, lift = MathF.Max(0, rise * side) * 0.035f + pose.Jump + 0.03f * pose.Straddle;
            float hip = side * 0.036f * look.Girth, foot = hip + side * 0.075f * pose.Straddle;
            var knee = new Vector3((hip + foot) / 2 + side * 0.03f * pose.Crouch, 0.11f + (lift + lifted) / 2, -forward * 0.6f - lift / 2);
            Rope(look.Skirt ? look.Skin : look.Trousers, 0.032f, 0.030f,
                new(hip, 0.19f + lifted, 0), knee, new(foot, 0.04f + lift, -forward));
            At(foot, 0.028f + lift, -forward - 0.018f).Ball(0.034f, 0.028f, 0.050f, Colors.DarkTimber, 6);
        }

        // Up, nod, down again: the body leans about a point at hip height. Without the two shifts
        // it would swing about the feet.
        var body = At(0, lifted + 0.15f, 0).Nod(-look.Stoop).At(0, -0.15f, 0);
        // Girth scales only the clothes. The arms keep their thickness and are moved out below
        // instead, by 0.03 on each side at a girth of 1.5.
        body.Size(look.Girth, 1, look.Girth).Dress(look);
        look.Carries?.Invoke(body.At(0, 0.25f, 0));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            body.At(side * 0.06f * (look.Girth - 1), 0, 0).Arm(look, pose, side, -swing * side * 0.075f);
        // Adding Stoop takes back the lean of the body, so a stooping person still looks ahead.
        // Turn comes before Nod, so a bow follows the glance.
        body.At(0, 0.335f, 0).Turn(pose.Glance).Nod(look.Stoop + look.Chin - pose.Bow)
            .Size(look.Head).At(0, 0.09f, 0).Head(look, pose.Mood);
    }

    private void Dress(Look look)
    {
        // belly grows only above a girth of 1 and is then widened again by the scale set in
        // Person: at 1.5 it is 0.077 here and about 0.116 in the end.
        float hem = look.Skirt ? 0.115f : 0.082f, low = look.Skirt ? 0.10f : 0.14f, belly = 0.062f + 0.03f * MathF.Max(0, look.Girth - 1);
        Turned(look.Clothes, 0.02f,
            (0, low + 0.01f), (hem, low), (hem * 0.98f, low + 0.03f), (belly, 0.24f), (0.066f, 0.29f), (0.045f, 0.335f), (0, 0.345f));
        if (look.Stripes is { } stripes)
        {
            foreach (var (y, radius) in new[] { (low + 0.015f, hem), (0.205f, (hem + belly) / 2), (0.26f, belly + 0.002f) })
                Band(y, radius, stripes);
        }
        else
        {
            Band(0.215f, belly + 0.01f, Colors.DarkTimber);
        }

        if (look.Collar is { } collar)
            At(0, 0.325f, 0).Ball(0.068f, 0.024f, 0.068f, collar, 8);
        if (look.Apron is { } apron)
        {
            // Wraps about 54 degrees to each side of the front. The top ends at 0.297 whether low
            // is 0.10 or 0.14, and the radius has gone from hem to belly by v = 0.71.
            Sheet((u, v) =>
            {
                var (sin, cos) = MathF.SinCos((u - 0.5f) * 1.9f);
                float y = low + 0.012f + v * (0.285f - low), r = hem + (belly + 0.006f - hem) * MathF.Min(1, v * 1.4f) + 0.008f;
                return new(r * sin, y, -r * cos);
            }, 8, 6, apron);
        }

        void Band(float y, float radius, Paint paint) =>
            At(0, y, 0).Turned(paint, 0.005f, (0.05f, 0), (radius + 0.004f, 0), (radius + 0.002f, 0.025f), (0.05f, 0.025f));
    }

    private void Arm(Look look, Pose pose, int side, float forward)
    {
        float raised = side < 0 ? pose.Left : pose.Right;
        // Only the arm on side -1 can hold something; its hand swings far less, so the thing held
        // stays steady.
        bool holds = side < 0 && look.Holds != null;
        var (elbow, hand) = holds
            ? (new Vector3(-0.105f, 0.255f, -0.01f), new Vector3(-0.135f, 0.235f, -0.065f - forward * 0.15f))
            : (new Vector3(side * 0.092f, 0.25f, -forward * 0.4f), new Vector3(side * 0.090f, 0.20f, -forward));
        // The head is so large that raised arms have to reach far out to be seen beside it.
        var (outward, upward) = MathF.SinCos((52 + pose.Wave * 24) * MathF.PI / 180);
        elbow = Vector3.Lerp(elbow, new(side * 0.14f, 0.335f, -0.015f), raised);
        // At Wave 0 the angle is 52 degrees and a fully raised hand on side 1 reaches (0.223,
        // 0.415); at Wave 1 it is 76 degrees, further out but lower, at (0.242, 0.366).
        hand = Vector3.Lerp(hand, new(side * (0.14f + 0.105f * outward), 0.335f + 0.13f * upward, -0.03f), raised);
        // Reach is blended last, so at 1 it overrides a raised arm and brings both hands close
        // together before the body.
        elbow = Vector3.Lerp(elbow, new(side * 0.105f, 0.25f + 0.05f * pose.Lift, -0.055f), pose.Reach);
        hand = Vector3.Lerp(hand, new(side * 0.035f, 0.23f + 0.20f * pose.Lift, -0.15f), pose.Reach);
        Rope(look.Clothes.To(0xFFFFFF, 0.12f), 0.028f, 0.024f, new(side * 0.060f, 0.305f, 0), elbow, hand);
        var fist = At(hand.X, hand.Y + 0.03f * raised - 0.015f, hand.Z);
        fist.Ball(0.026f + 0.006f * raised, look.Skin, 6);
        if (holds)
            look.Holds!(fist.Nod(look.Stoop));
    }

    private void Head(Look look, Mood mood)
    {
        Ball(0.098f, 0.094f, 0.094f, look.Skin, 10);
        Hair(look);
        At(0, -0.012f, -0.096f).Ball(0.015f, look.Skin.To(0xE8704A, 0.35f), 5);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            At(side * 0.097f, -0.008f, 0).Ball(0.013f, 0.022f, 0.016f, look.Skin, 5);
            At(side * 0.060f, -0.026f, -0.068f).Ball(0.017f, 0.012f, 0.010f, look.Skin.To(0xFF6A5A, 0.5f), 5);
            if (mood is Mood.Blinking or Mood.Laughing or Mood.Sad)
                At(side * 0.038f, 0.012f, -0.088f).Turn(side * 0.25f).Bow(0.016f, mood == Mood.Laughing ? 0.012f : -0.006f, Ink);
            else
                Eye(side * 0.039f, 0.012f, -0.081f, look.BigEyes ? 0.026f : 0.0225f);
            if (look.Glasses)
                At(side * 0.040f, 0.012f, -0.088f).Turn(side * 0.2f).Nod(-90).Ring(0.031f, 0.005f, Colors.Gold);
            if (look.Moustache)
                At(side * 0.030f, -0.032f, -0.094f).Lean(side * 16).Ball(0.040f, 0.016f, 0.016f, look.Beard ?? look.Hair, 6);
            if (look.Flowers)
                At(side * 0.062f, 0.105f, -0.035f).Blossom(side < 0 ? Colors.Gold : Colors.White);
        }

        if (look.Beard is { } beard)
            At(0, -0.066f, -0.034f).Ball(0.082f, 0.052f, 0.062f, beard, 9);
        // A moustache moves the mouth down and a beard moves it forward, so that it stays in
        // sight.
        var mouth = At(0, look.Moustache ? -0.056f : -0.044f, look.Beard == null ? -0.084f : -0.094f).Nod(-20);
        if (mood is Mood.Calling or Mood.Laughing)
        {
            mouth.Ball(mood == Mood.Laughing ? 0.032f : 0.020f, 0.021f, 0.009f, Lips, 7);
            mouth.At(0, -0.009f, -0.005f).Ball(0.014f, 0.009f, 0.006f, Colors.Pink, 5);
        }
        else
        {
            mouth.Bow(0.023f, mood == Mood.Sad ? 0.010f : -0.011f, Lips);
        }

        if (look.Hat is { } hat)
            Nod(10).Headgear(look, hat);
        look.Wears?.Invoke(At(0, 0.09f, 0.01f));
    }

    /// <summary>A line in a face, with its middle higher or lower than its ends.</summary>
    private void Bow(float half, float rise, Paint paint) =>
        Rope(paint, 0.0052f, 0.0052f, new(-half, -rise / 2, 0.002f), new(0, rise / 2, -0.002f), new(half, -rise / 2, 0.002f));

    /// <summary>Lies flat around the current place.</summary>
    public void Ring(float radius, float thickness, Paint paint, Paint? stripes = null) => Sheet((u, v) =>
    {
        // thickness is the radius of the tube, so the ring reaches from radius - thickness to
        // radius + thickness. Its eight sectors alternate between paint and stripes.
        var (sin, cos) = MathF.SinCos(u * MathF.Tau);
        float reach = radius - thickness * MathF.Cos(v * MathF.Tau);
        return new(reach * sin, -thickness * MathF.Sin(v * MathF.Tau), -reach * cos);
    }, 32, 8, paint, (u, _) => (int)(u * 8) % 2 == 0 ? paint : stripes ?? paint);

    private void Hair(Look look)
    {
        var hairdo = look.Hairdo ?? (look.Skirt ? Hairdo.Long : Hairdo.Short);
        if (hairdo == Hairdo.Fringe)
        {
            // This style leaves the crown bare: seven tufts spread up to 97 degrees to each side
            // of the back, and the return skips the cap of hair.
            for (int i = -3; i <= 3; i++) Turn(2 + i * 0.36f).At(0, 0.012f, -0.086f).Ball(0.03f, look.Hair, 6);
            return;
        }

        At(0, 0.024f, 0.024f).Ball(0.104f, 0.092f, 0.094f, look.Hair, 9);
        if (hairdo == Hairdo.Long)
        {
            At(0, -0.03f, 0.055f).Ball(0.09f, 0.10f, 0.055f, look.Hair, 8);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                At(side * 0.096f, -0.03f, -0.005f).Ball(0.03f, 0.075f, 0.042f, look.Hair, 7);
                At(side * 0.042f, 0.062f, -0.052f).Lean(-side * 24).Ball(0.054f, 0.028f, 0.034f, look.Hair, 7);
            }
        }
        if (hairdo == Hairdo.Bun)
            At(0, 0.125f, 0.05f).Ball(0.052f, look.Hair, 8);
        if (hairdo == Hairdo.Curls)
        {
            // Turns of 1.53 quarters are about 137.7 degrees, near the golden angle, and the tilt
            // grows with the root of i, up to 75 degrees at the last curl. Together they spread
            // the curls evenly without visible rows.
            for (int i = 0; i < 26; i++)
                At(0, 0.012f, 0.008f).Nod(28).Turn(i * 1.53f).Nod(15 * MathF.Sqrt(i)).At(0, 0.098f, 0).Ball(0.034f, look.Hair, 6);
        }

        if (hairdo == Hairdo.Pigtails)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                At(side * 0.135f, 0.01f, 0.02f).Lean(side * 28).Ball(0.034f, 0.062f, 0.034f, look.Hair, 7);
                At(side * 0.105f, 0.058f, 0.015f).Ball(0.022f, look.Clothes, 6);
            }
        }
    }

    private void Headgear(Look look, Paint hat)
    {
        // Scarf wins over Cap, and without either the hat gets a brim.
        if (look.Scarf)
        {
            At(0, 0.046f, 0.014f).Ball(0.112f, 0.084f, 0.100f, hat, 10);
            At(0, -0.05f, 0.10f).Nod(35).Ball(0.045f, 0.05f, 0.02f, hat, 6);
            for (int i = 1; i < 12; i++)
                At(0, 0.03f, 0.014f).Turn(i * 1.53f).Nod(22 * MathF.Sqrt(i)).At(0, 0.102f, 0).Ball(0.011f, hat.To(0xFFFFFF, 0.85f), 4);
        }
        else if (look.Cap)
        {
            At(0, 0.050f, 0.004f).Turned(hat, 0.01f,
                (0.05f, 0), (0.104f, 0), (0.104f, 0.036f), (0.122f, 0.070f), (0.11f, 0.092f), (0, 0.1f));
            // The gold band is slightly wider than the cap, 0.108 against 0.104, or it would
            // vanish inside it.
            At(0, 0.052f, 0.004f).Turned(Colors.Gold, 0.004f, (0.08f, 0), (0.108f, 0.002f), (0.108f, 0.016f), (0.08f, 0.018f));
            At(0, 0.060f, -0.098f).Nod(-8).Ball(0.066f, 0.009f, 0.030f, Colors.DarkTimber, 8);
            At(0, 0.108f, -0.112f).Ball(0.020f, 0.022f, 0.010f, Colors.Gold, 6);
        }
        else
        {
            At(0, 0.055f, 0.006f).Turned(hat, 0.01f,
                (0.05f, 0), (0.135f, 0.004f), (0.132f, 0.02f), (0.088f, 0.026f), (0.072f, 0.095f), (0, 0.105f));
            At(0, 0.076f, 0.006f).Turned(Colors.Gold, 0.004f, (0.07f, 0), (0.091f, 0.002f), (0.088f, 0.020f), (0.07f, 0.02f));
        }
    }

    private void Blossom(Paint petals)
    {
        // Five steps of 0.8 quarter turns, 72 degrees each, close the circle.
        for (int i = 0; i < 5; i++) Turn(i * 0.8f).At(0, 0, 0.020f).Ball(0.014f, 0.009f, 0.014f, petals, 5);
        At(0, 0.008f, 0).Ball(0.011f, Colors.Orange, 5);
    }
}

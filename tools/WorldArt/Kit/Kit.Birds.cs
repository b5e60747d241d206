/*
 * Builds birds and their perch from simple shapes, each placed relative to a frame. Songbird and
 * Owl shape body and head themselves, then call BirdSide once for each side, with -1 or 1 to
 * mirror it. Parts hung on the head's frame follow its tilt and turn.
 */
namespace WorldArt;

/// <summary>The birds of the aviary. Their wings are folded at 0, and beat from 1 down to -1.</summary>
internal sealed partial class Kit
{
    /// <summary>A ball of feathers with a tail.</summary>
    /// <param name="plump">1 is round.</param>
    public void Songbird(Paint feathers, Paint breast, Paint cap, Paint face, Paint quills, float plump, float tail, int crest, float wings)
    {
        // Plumpness widens and heightens the body but leaves its depth at 0.15.
        At(0, 0.15f, 0.02f).Nod(18).Ball(0.125f * plump, 0.118f * plump, 0.15f, feathers, 10);
        At(0, 0.14f, -0.045f).Ball(0.108f * plump, 0.10f * plump, 0.10f, breast, 9);
        for (int i = -1; i <= 1; i++)
        {
            // Three quills fan out by -0.16, 0 and 0.16. Each is centred at half the tail's length
            // and reaches 0.03 further both ways, so its root sinks into the body. The tail tilts
            // differently in flight.
            At(0, 0.16f, 0.12f).Turn(i * 0.16f).Nod(wings == 0 ? 58 : 84).At(0, tail / 2, 0)
                .Ball(0.03f, tail / 2 + 0.03f, 0.014f, quills, 6);
        }

        var head = At(0, 0.275f, -0.06f).Nod(10);
        head.Ball(0.098f, feathers, 10);
        head.At(0, -0.014f, -0.022f).Ball(0.092f, 0.078f, 0.084f, face, 9);
        head.At(0, 0.036f, 0).Ball(0.088f, 0.072f, 0.088f, cap, 9);
        head.At(0, -0.012f, -0.095f).Nod(-90).Turned(Colors.Gold, 0.004f, (0.032f, 0), (0.014f, 0.045f), (0, 0.06f));
        // Crest feathers stand 28 apart: three of them nod by -12, 16 and 44. With 0 there is no
        // crest.
        for (int i = 0; i < crest; i++) head.At(0, 0.07f, 0).Nod(-12 + i * 28).At(0, 0.06f, 0).Ball(0.016f, 0.048f, 0.018f, cap, 6);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            head.Turn(side * 0.42f).Eye(0, 0.014f, -0.092f, 0.028f);
            // The shoulder moves out with plumpness, or a round body would swallow the wing.
            At(side * 0.112f * plump, 0.17f, 0.03f).BirdSide(side, wings, quills);
        }
    }

    /// <summary>An egg with two ears, and eyes in discs.</summary>
    public void Owl(Paint feathers, Paint belly, float glance, bool blinks, float wings)
    {
        At(0, 0.17f, 0).Ball(0.145f, 0.15f, 0.13f, feathers, 11);
        At(0, 0.14f, -0.055f).Ball(0.10f, 0.105f, 0.088f, belly, 9);
        foreach (var (x, y) in new[] { (-0.035f, 0.16f), (0.035f, 0.16f), (0, 0.115f) }) At(x, y, -0.139f).Bow(0.018f, -0.014f, feathers);
        // Only the head takes the glance; the body stays facing forward.
        var head = At(0, 0.31f, -0.01f).Turn(glance).Nod(14);
        head.Ball(0.145f, 0.115f, 0.122f, feathers, 11);
        head.At(0, -0.014f, -0.118f).Nod(-140).Turned(Colors.Gold, 0.004f, (0.024f, 0), (0.014f, 0.035f), (0, 0.055f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var disc = head.Turn(side * 0.3f).At(0, 0.008f, -0.106f);
            disc.Ball(0.06f, 0.064f, 0.028f, Colors.Cream, 9);
            // A blink replaces the whole eye with a curved line on the disc.
            if (blinks)
                disc.At(0, 0, -0.028f).Bow(0.03f, -0.014f, Ink);
            else
                disc.Eye(0, 0, -0.014f, 0.044f);
            head.At(side * 0.09f, 0.07f, -0.01f).Lean(-side * 24).Turned(feathers, 0.006f, (0.048f, 0), (0.026f, 0.055f), (0, 0.10f));
            // The owl shares the songbird's wing and foot, enlarged to suit its body.
            At(side * 0.132f, 0.18f, 0).Size(1.15f).BirdSide(side, wings, feathers.To(Colors.DarkTimber, 0.55f));
        }
    }

    /// <summary>A post with a bar on which a bird may sit.</summary>
    public void Perch(float height)
    {
        Turned(Colors.Timber, 0.01f, (0.08f, 0), (0.035f, 0.05f), (0.028f, height), (0, height));
        // The bar, its end knobs and the mark share this turned frame, so they stay aligned.
        var bar = At(0, height, 0).Turn(0.5f);
        bar.Rope(Colors.Plank, 0.022f, 0.022f, new(-0.2f, 0, 0), new(0, 0, 0), new(0.2f, 0, 0));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) bar.At(side * 0.21f, 0, 0).Ball(0.036f, Colors.Red, 7);
        // The mark sits just above the middle of the bar, at the given height plus 0.02.
        bar.At(0, 0.02f, 0).Mark("bird");
    }

    /// <summary>From the shoulder: a wing, and a foot while it sits.</summary>
    private void BirdSide(int side, float wings, Paint quills)
    {
        // Exactly 0 selects the sitting pose, so a wing beat that should stay in flight must not
        // pass that value.
        if (wings == 0)
        {
            Nod(-24).Ball(0.03f, 0.068f, 0.10f, quills, 8);
            // The foot lies inward from the shoulder, hence -side, runs down and then bends
            // forward for the toes.
            Rope(Colors.Orange, 0.012f, 0.012f, new(-side * 0.07f, -0.10f, -0.03f), new(-side * 0.07f, -0.145f, -0.03f),
                new(-side * 0.07f, -0.152f, -0.08f));
            return;
        }

        for (int i = 0; i < 4; i++)
        {
            // Four feathers grow shorter from 0.135 to 0.087 and swing back by 0.2 each. The sign
            // of side mirrors the beat, from 58 at wings 1 to -58 at -1. Every second feather is
            // tinted toward white.
            Lean(side * wings * 58).Turn(side * i * 0.2f).At(side * (0.11f - i * 0.012f), 0, -0.02f)
                .Ball(0.135f - i * 0.016f, 0.014f, 0.042f, quills.To(0xFFFFFF, i % 2 * 0.22f), 7);
        }
    }
}

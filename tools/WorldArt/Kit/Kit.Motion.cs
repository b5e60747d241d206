using System.Globalization;

namespace WorldArt;

/// <summary>Places where the game shows small pictures of their own on a model: what moves, and the ground below it.</summary>
internal sealed partial class Kit
{
    private const string FlagMark = "motion:flag-";

    /// <summary>The cloths that have pictures in which they wave.</summary>
    public static readonly Paint[] FlagCloths =
        [Colors.Straw, Colors.Gold, Colors.Coral, Colors.Red, Colors.Orange, Colors.Blue, Colors.Sky, Colors.Leaf];

    /// <summary>The frames of this name play here, in the kit's size. They lie before the whole model, so nothing may hide them.</summary>
    public void Moves(string motion) => MarkWithSize("motion", motion);

    /// <summary>The picture of this name lies here, below all that stands around: it may be wider than the footprint.</summary>
    public void LiesOn(string ground) => MarkWithSize("ground", ground);

    public static string FlagName(Paint cloth) => $"flag-{cloth.Rgb:x6}";

    /// <summary>The cloth of a flag that hangs from the current place; a full wave runs from 0 to 1.</summary>
    public void FlagCloth(Paint paint, float time) => Turn(0.5f).Sheet((u, v) =>
    {
        float wave = MathF.Sin(u * 6.5f - time * MathF.Tau) * u;
        return new(0.37f * u - 0.012f * wave, -0.12f + (v - 0.5f) * 0.21f * (1 - 0.55f * u) + 0.026f * wave, 0.05f * wave);
    }, 14, 3, paint);

    /// <summary>Makes flags a part of the model that cannot wave: all of them, or those that something stands before.</summary>
    public void FreezeFlags(bool all)
    {
        foreach (var place in Places.FindAll(place => place.Kind.StartsWith(FlagMark, StringComparison.Ordinal)))
        {
            string[] words = place.Kind[FlagMark.Length..].Split(':');
            var (cloth, size) = (Convert.ToInt32(words[0], 16), float.Parse(words[1], CultureInfo.InvariantCulture));
            if (!all && Array.Exists(FlagCloths, known => known.Rgb == cloth) && !IsHidden(place.At, size))
                continue;
            Places.Remove(place);
            At(place.At.X, place.At.Y, place.At.Z).Size(size).FlagCloth(cloth, 0);
        }
    }

    private bool IsHidden(Vector3 flag, float size)
    {
        var middle = Renderer.PlaceInWorld(flag) + new Vector2(0.3f, -0.15f) * size;
        return Triangles.Exists(triangle =>
        {
            var (point, away) = (triangle.A.P - flag, Vector2.Abs(Renderer.PlaceInWorld(triangle.A.P) - middle));
            return point.X - point.Z > 0.2f && away.X < 0.2f * size && away.Y < 0.09f * size;
        });
    }

    // The trifle more lets a size such as 1.275 round the same way on every system.
    private void MarkWithSize(string kind, string name) =>
        Mark(FormattableString.Invariant($"{kind}:{name}:{Vector3.TransformNormal(Vector3.UnitY, frame).Length() + 0.00003f:0.##}"));
}

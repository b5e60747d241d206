using System.Numerics;

namespace Vorn.Scenic;

/// <summary>A counter in the user interface to which rewards of its kind fly.</summary>
public sealed class RewardCounter : SceneScript
{
    // A reward that flies is seen some frames after it was paid.
    private const float FlightSeconds = 0.7f, StartSeconds = 0.15f;

    private static readonly List<RewardCounter> Shown = [];

    /// <summary>The reward's asset.</summary>
    public string Asset = "";

    private double lastStart, heldUntil;

    /// <summary>A reward of this kind has left its item.</summary>
    public static void Expect(string asset) => Shown.Find(counter => counter.Asset == asset)?.lastStart = Time.Now;

    /// <summary>A reward of this kind lies so long in the world before it flies.</summary>
    public static void Hold(string asset, float seconds) => Shown.Find(counter => counter.Asset == asset)?.heldUntil = Time.Now + seconds;

    /// <summary>Where on the screen the rewards end, from 0 to 1: the lower right corner for those without a counter.</summary>
    public static Vector2 Find(string asset)
    {
        if (Shown.Find(counter => counter.Asset == asset) is not { } found || UiRoot.Current is not { } root)
            return Vector2.UnitX;

        var place = root.Transform.ToLocal(found.Transform.Position);
        return (new Vector2(place.X, place.Y) / UiRoot.Visible) + new Vector2(0.5f);
    }

    /// <summary>
    /// Whether what was earned at that time is still to arrive. Where nothing flies it is there at once; a new level comes with the
    /// experience that was already on its way.
    /// </summary>
    public bool Awaits(double earned) => (heldUntil > earned && Time.Now < heldUntil + FlightSeconds)
        || Time.Now < (lastStart >= earned ? earned + FlightSeconds : Math.Max(earned + StartSeconds, lastStart + FlightSeconds));

    protected override void OnEnable() => Shown.Add(this);

    protected override void OnDisable() => Shown.Remove(this);
}

using System.Numerics;

namespace Engine;

/// <summary>
/// Moves pictures at the moment they are drawn. Nothing in the scene changes, so what is out of sight costs nothing and what
/// is seen costs four additions.
/// </summary>
internal static class Wind
{
    private const int Phases = 128;

    // Gusts cross the land from left to right; neighbours differ by a part of a swing.
    private const float PhasesPerUnit = 5, Scatter = 44;

    private static readonly float[] Sways = new float[Phases], Drifts = new float[Phases];

    /// <summary>Once for each frame.</summary>
    public static void Blow()
    {
        for (int i = 0; i < Phases; i++)
        {
            double phase = i * Math.Tau / Phases, strength = 0.75 + (0.25 * Math.Sin((Time.Now * 0.37) - phase));
            Sways[i] = (float)(strength * ((0.8 * Math.Sin((Time.Now * 1.5) - phase)) + (0.2 * Math.Sin((Time.Now * 3.7) - (3 * phase)))));
            Drifts[i] = (float)Math.Sin((Time.Now * 0.45) - phase);
        }
    }

    public static int PhaseAt(Vector2 place) =>
        (int)((place.X * PhasesPerUnit) + (Scatter * Noise.At(place.X * 1.7f, place.Y * 3.1f) * 2)) & (Phases - 1);

    /// <summary>From -1 to 1.</summary>
    public static float SwayAt(int phase) => Sways[phase & (Phases - 1)];

    public static void Draw(IBackend target, in DrawItem item, ReadOnlySpan<Vertex> corners)
    {
        float sway = Sways[item.Phase], drift = Drifts[item.Phase] * item.Drift;
        Vector2 top = new(drift + (sway * item.SwayTop), 0), bottom = new(drift + (sway * item.SwayBottom), 0);
        target.DrawQuad(item.Texture!, [Move(corners[0], top), Move(corners[1], top), Move(corners[2], bottom), Move(corners[3], bottom)]);
    }

    private static Vertex Move(in Vertex corner, Vector2 way) => corner with { Position = corner.Position + way };
}

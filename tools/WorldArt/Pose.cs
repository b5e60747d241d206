namespace WorldArt;

/// <summary>What somebody does at one moment.</summary>
internal readonly record struct Pose
{
    /// <summary>A full walk cycle runs from 0 to 1.</summary>
    public float Step { get; init; }

    /// <summary>1 for walking, 0 for standing.</summary>
    public float Stride { get; init; }

    /// <summary>Both arms hang at 0 and are stretched up at 1.</summary>
    public float Left { get; init; }

    public float Right { get; init; }

    /// <summary>At 1 both hands hold something before the body, at the height of <see cref="Lift"/>.</summary>
    public float Reach { get; init; }

    public float Lift { get; init; }

    public float Jump { get; init; }

    /// <summary>Turns the head, in quarters.</summary>
    public float Glance { get; init; }

    /// <summary>Lowers the head, in degrees.</summary>
    public float Bow { get; init; }

    public bool Blink { get; init; }

    private static float Wave(float time) => MathF.Sin(time * MathF.Tau);

    public static Pose Walk(float time) => new() { Step = time, Stride = 1 };

    public static Pose Idle(float time) => new() { Glance = 0.28f * Wave(time), Blink = time is > 0.45f and < 0.55f };

    public static Pose Attention(float time) => new() { Right = 0.82f + 0.18f * Wave(time), Jump = 0.012f * MathF.Abs(Wave(time)) };

    public static Pose Joy(float time) => new() { Left = 0.9f, Right = 0.9f, Jump = 0.10f * MathF.Sin(time * MathF.PI) };

    /// <summary>Swings a tool up and down.</summary>
    public static Pose Work(float time) => new() { Reach = 1, Lift = 0.5f + 0.5f * Wave(time + 0.25f), Bow = 12 };

    public static Pose Sad(float time) => new() { Bow = 22 + 5 * Wave(time), Glance = 0.1f * Wave(time), Blink = true };
}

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

    /// <summary>Swings raised hands inward (-1) and outward (1).</summary>
    public float Wave { get; init; }

    /// <summary>At 1 the knees are bent for a jump.</summary>
    public float Crouch { get; init; }

    /// <summary>At 1 the legs are spread in the air.</summary>
    public float Straddle { get; init; }

    public Mood Mood { get; init; }

    private static float Swing(float time) => MathF.Sin(time * MathF.Tau);

    public static Pose Walk(float time) => new() { Step = time, Stride = 1 };

    public static Pose Idle(float time) =>
        new() { Glance = 0.4f * Swing(time), Mood = time is > 0.45f and < 0.55f ? Mood.Blinking : Mood.Smiling };

    public static Pose Attention(float time) =>
        new() { Right = 1, Wave = Swing(time), Jump = 0.012f * MathF.Abs(Swing(time)), Mood = Mood.Calling };

    /// <summary>Crouches, takes off, spreads arms and legs, comes down. The clip lifts the picture.</summary>
    public static Pose Joy(float time) => (int)(time * 4) switch
    {
        0 => new() { Crouch = 1, Left = 0.15f, Right = 0.15f, Bow = 6, Mood = Mood.Smiling },
        1 => new() { Left = 0.65f, Right = 0.65f, Wave = 1, Straddle = 0.2f, Mood = Mood.Laughing },
        2 => new() { Left = 1, Right = 1, Straddle = 1, Bow = -8, Mood = Mood.Laughing },
        _ => new() { Left = 0.85f, Right = 0.85f, Wave = 1, Straddle = 0.45f, Mood = Mood.Laughing },
    };

    /// <summary>Swings a tool up and down.</summary>
    public static Pose Work(float time) => new() { Reach = 1, Lift = 0.5f + 0.5f * Swing(time + 0.25f), Bow = 12 };

    public static Pose Sad(float time) => new() { Bow = 22, Crouch = 0.3f, Glance = time < 0.5f ? -0.12f : 0.2f, Mood = Mood.Sad };
}

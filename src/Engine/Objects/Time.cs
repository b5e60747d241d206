namespace Engine;

/// <summary>Game time. It moves once per frame.</summary>
public static class Time
{
    /// <summary>Seconds since the last frame.</summary>
    public static float Delta { get; private set; }

    /// <summary>The same without <see cref="Scale"/>.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>Seconds since the loop began.</summary>
    public static double Now { get; private set; }

    /// <summary>0 stops game time, 1 is its normal pace.</summary>
    public static float Scale { get; set; } = 1;

    public static int Frame { get; private set; }

    /// <summary>Upper limit of frames per second; 0 leaves it to the screen.</summary>
    public static int TargetFrameRate { get; set; }

    internal static void Reset() => (Delta, Now, Scale, Frame, TargetFrameRate) = (0, 0, 1, 0, 0);

    internal static void Step(float seconds)
    {
        (UnscaledDelta, Delta) = (seconds, seconds * Scale);
        Now += Delta;
        Frame++;
    }
}

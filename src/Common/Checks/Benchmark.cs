namespace Common.Utility;

/// <summary>Measures the start and the saving of the game.</summary>
public static partial class Benchmark
{
    private static volatile bool isEnabled = true;

    /// <summary>While this is off, nothing is measured but <see cref="Micro.Scope"/>.</summary>
    public static bool Active
    {
        get => isEnabled;
        set => isEnabled = value;
    }
}

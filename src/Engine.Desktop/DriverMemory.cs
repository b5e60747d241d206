using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Linux keeps much of what a program has freed outside the managed heap: textures that are gone, pixels that have arrived on the card.
/// </summary>
internal static unsafe class DriverMemory
{
    // In bytes. Where the processor draws, the driver takes 25 MB and more for a frame, in small blocks: given back and asked for again
    // each time, they would halve the frame rate.
    private const int LargeBlock = 1 << 17, MostSpare = 1 << 26;

    /// <summary>From now on large blocks go back as soon as they are freed.</summary>
    public static void Prepare()
    {
        const int mostSpare = -1, largeBlock = -3;
        var set = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (set != null)
            _ = set(largeBlock, LargeBlock) + set(mostSpare, MostSpare);
    }

    /// <summary>Gives small blocks back too, which may take as long as a frame.</summary>
    public static void Trim()
    {
        var trim = (delegate* unmanaged<nuint, int>)Find("malloc_trim");
        if (trim != null)
            _ = trim(0);
    }

    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out nint found) ? found : 0;
}

namespace Output;

/// <summary>A file that takes so long to make that the repository keeps it.</summary>
/// <param name="Name">Its path in the <see cref="RenderingStore"/>.</param>
/// <param name="Target">Its path in the finished content.</param>
/// <param name="Source">All that decides it, code included. It only tells when to measure again, and may differ between systems.</param>
/// <param name="Measure">Gives the <see cref="Fingerprint"/> of what would be rendered now; much quicker than rendering.</param>
/// <param name="Write">Renders into a file, and puts the given <see cref="FileNote"/> anywhere into it.</param>
public sealed record Rendering(string Name, string Target, byte[] Source, Func<string> Measure, Action<string, string> Write);

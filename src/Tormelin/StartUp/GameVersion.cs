namespace Tormelin;

public static class GameVersion
{
    /// <summary>Its code stands in every save; an older game refuses what a newer one has written.</summary>
    public static VersionInfo Current { get; } = new("1.0", 190, "", "");
}

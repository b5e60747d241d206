namespace Vorn.Model;

/// <summary>Definitions that the rules name.</summary>
public static class KnownIds
{
    /// <summary>An offer that repairs a broken building at once when the player can pay it.</summary>
    public const uint AutomaticRepair = 9275;

    /// <summary>Counts the breakdowns of all buildings.</summary>
    public const uint Breakdowns = 9283;
}

namespace Vorn.Model;

/// <summary>Definitions that the rules name.</summary>
public static class KnownIds
{
    /// <summary>Coins.</summary>
    public const uint SoftCurrency = 12;

    /// <summary>Gems.</summary>
    public const uint HardCurrency = 13;
    public const uint PlayerLevel = 100;

    /// <summary>An offer that repairs a broken building at once when the player can pay it.</summary>
    public const uint AutomaticRepair = 9275;

    /// <summary>Counts the breakdowns of all buildings.</summary>
    public const uint Breakdowns = 9283;
}

namespace Vorn.Scenic;

/// <summary>Where saves are kept.</summary>
public enum ProgressSource
{
    /// <summary>On this computer.</summary>
    Local = 0,

    /// <summary>On the game's own back end.</summary>
    Remote = 1,

    /// <summary>With the player's account at a games service.</summary>
    Cloud = 2,
}

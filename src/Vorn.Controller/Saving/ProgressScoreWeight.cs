namespace Vorn.Controller;

/// <summary>How much a change of the world matters to the save game. The weights of small changes add up.</summary>
public enum ProgressScoreWeight
{
    None = 0,
    Low = 8,
    Normal = 16,
    High = 128,

    /// <summary>Saved as soon as the saving thread sees it.</summary>
    Immediate = 512,

    /// <summary>Saved before the sender goes on.</summary>
    Forced = 1024,
    Max = 1025,
}

namespace Vorn.Scenic;

/// <summary>What the player is asked or told about save games.</summary>
public enum ProgressPrompt
{
    ExitGame = 0,
    ConnectCloud = 1,
    DisconnectCloud = 2,

    /// <summary>There are saves of two owners, or of two computers, one of them in the cloud: which one shall be loaded?</summary>
    ProgressLoadSource = 3,

    /// <summary>The cloud that is being connected holds a save already, or what would be replaced there was played elsewhere.</summary>
    ProgressRegisterSource = 4,
    HintOffline = 5,

    /// <summary>Somebody else is signed in than the owner of the saves.</summary>
    ProgressReset = 6,
    LoginFailedHint = 7,

    /// <summary>The newest save could not be loaded, but an older one was.</summary>
    HintFallback = 8,

    /// <summary>No save could be loaded: shall a new game begin?</summary>
    ProgressUnreadable = 9,

    /// <summary>The newest save can't be opened now: try again, or go on with an older one?</summary>
    ProgressBusy = 10,

    /// <summary>The saves are gone, but a copy of the last days is there: load it, or begin anew?</summary>
    ProgressMissing = 11,

    /// <summary>There is no save here, and a store that may have one does not answer: try again, or begin anew?</summary>
    ProgressUnreachable = 12,
}

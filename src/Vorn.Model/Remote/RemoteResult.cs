namespace Vorn.Model;

/// <summary>How a request to the back end has ended. From 400 on it has failed.</summary>
public enum RemoteResult
{
    OK = 0,

    /// <summary>The login belongs to the account being played.</summary>
    AccountConnected = 1,

    /// <summary>The login belongs to another account.</summary>
    AccountReconnected = 2,
    AccountDisconnected = 3,
    Error = 400,

    /// <summary>The back end has no such file.</summary>
    NotFound = 404,
    AccountConflicted = 405,
    AccountFailure = 406,
    AccountCodeNotAvailable = 407,
    NoConnection = 1000,
}

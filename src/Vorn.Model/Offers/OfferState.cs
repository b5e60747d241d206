namespace Vorn.Model;

public enum OfferState
{
    /// <summary>Not evaluated, or nothing is offered; lists drop such offers.</summary>
    Unknown = 0,
    NoRequirements = 1,

    /// <summary>What is offered has requirements of its own.</summary>
    NoOfferedRequirements = 2,
    NoChargeBalance = 3,
    NoRepositorySpace = 4,
    LimitExceeded = 5,

    /// <summary>The rules say <see cref="OK"/> in its place.</summary>
    AvailableForSale = 6,
    OK = 7,
    Booked = 8,

    /// <summary>Of a market stall that waits for its goods.</summary>
    Pending = 10,
}

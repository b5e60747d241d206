namespace Vorn.Model;

public enum DemandViewState
{
    /// <summary>The rules have not looked at it yet.</summary>
    Undefined = 0,

    /// <summary>The customer is away.</summary>
    Waiting = 1,
    Running = 2,

    /// <summary>Every line is delivered.</summary>
    Complete = 3,
    Executed = 4,
    Expired = 5,
    Canceled = 6,
}

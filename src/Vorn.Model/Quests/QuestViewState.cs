namespace Vorn.Model;

/// <summary>What the screens show of a quest.</summary>
public enum QuestViewState
{
    Undefined = 0,
    NotAvailable = 1,
    Unaccepted = 2,
    Waiting = 3,
    Running = 4,
    Yield = 5,
    Acknowledged = 6,
    Completed = 7,
    Hidden = 8,
    Declined = 9,
}

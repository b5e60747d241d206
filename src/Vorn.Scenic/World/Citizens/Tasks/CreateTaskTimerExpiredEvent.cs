namespace Vorn.Scenic;

/// <summary>It is time for the next wish.</summary>
public record CreateTaskTimerExpiredEvent;

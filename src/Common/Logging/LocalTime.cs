namespace Common.Logging;

/// <summary>The device's wall clock, for log entries only: the game's own time comes from its clock.</summary>
internal static class LocalTime
{
    public static DateTime Now => TimeProvider.System.GetLocalNow().LocalDateTime;
}

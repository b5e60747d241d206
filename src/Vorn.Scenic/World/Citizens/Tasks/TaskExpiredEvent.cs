namespace Vorn.Scenic;

/// <summary>The time of a wish is up. The trees of all wishes hear it.</summary>
public record TaskExpiredEvent(ViewCitizenTaskEntity TaskEntity);

namespace Vorn.Scenic;

/// <summary>The first thing that the tree of a wish hears.</summary>
public record AddTaskEvent(ViewCitizenTaskEntity Task);

namespace Vorn.Scenic;

/// <summary>Keeps the tasks of story characters apart from those of the crowd. The stories of this game give them none.</summary>
public sealed class ScenicCitizenStoryViewComponent : ScenicCitizenTaskViewComponent;

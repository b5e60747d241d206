namespace Vorn.Scenic;

/// <summary>Shows what its conditions stand for when all of them are true, or any. It waits until each has looked once.</summary>
public sealed class ConditionLinker : SceneScript
{
    public LinkType CheckLinkType;

    private readonly List<ConditionBase> registeredConditions = [];
    private readonly HashSet<ConditionBase> awaitingCallback = [];

    public enum LinkType
    {
        /// <summary>The same as all.</summary>
        Default = 0,
        RequireAll = 1,
        RequireAny = 2,
    }

    public void RegisterCondition(ConditionBase condition)
    {
        registeredConditions.Add(condition);
        awaitingCallback.Add(condition);
    }

    public void Notify(ConditionBase condition)
    {
        awaitingCallback.Remove(condition);
        if (awaitingCallback.Count > 0)
            return;

        bool holds = CheckLinkType == LinkType.RequireAny
            ? registeredConditions.Exists(registered => registered.Result == true)
            : registeredConditions.TrueForAll(registered => registered.Result == true);
        foreach (var registered in registeredConditions)
        {
            if (holds)
                registered.EnableAllChildren();
            else
                registered.DisableAllChildren();
        }
    }
}

namespace Vorn.Scenic;

/// <summary>Knows who belongs to the crowd and what each one wishes, and counts the time down.</summary>
public class ScenicCitizenTaskViewComponent : IScenicViewComponent
{
    private readonly Dictionary<CharacterItem, ViewCitizenTaskEntity?> tasksByCitizen = [];
    private readonly List<ViewCitizenTaskEntity> expired = [];
    private float createTaskTimer = -1;

    public event Action? OnCreateTaskTimerExpired;

    public event Action<ViewCitizenTaskEntity>? OnAddTask, OnRemoveTask, OnTaskExpired;

    public void AddCitizen(CharacterItem characterItem) => tasksByCitizen.Add(characterItem, null);

    public void RemoveCitizen(CharacterItem characterItem) => tasksByCitizen.Remove(characterItem);

    public IReadOnlyCollection<CharacterItem> GetCitizens() => tasksByCitizen.Keys;

    /// <summary>Every citizen, with no task while he is idle.</summary>
    public IReadOnlyDictionary<CharacterItem, ViewCitizenTaskEntity?> GetTasks() => tasksByCitizen;

    /// <param name="duration">In seconds.</param>
    public void SetCreateTaskTimer(float duration) => createTaskTimer = duration;

    public void CreateTask(CharacterItem characterItem)
    {
        var task = tasksByCitizen[characterItem] = new(characterItem);
        OnAddTask?.Invoke(task);
    }

    public void RemoveTask(CharacterItem characterItem)
    {
        if (tasksByCitizen[characterItem] is not { } task)
            return;

        tasksByCitizen[characterItem] = null;
        OnRemoveTask?.Invoke(task);
    }

    public void StartTask(CharacterItem characterItem, OfferItem offerItem, float duration) =>
        tasksByCitizen[characterItem]!.Start(offerItem, duration);

    public void HandleUpdate(float delta)
    {
        // Also when it lands on 0 exactly: only a timer that has fired is set again.
        if (createTaskTimer > 0 && createTaskTimer <= delta)
            OnCreateTaskTimerExpired?.Invoke();
        createTaskTimer -= delta;

        foreach (var task in tasksByCitizen.Values)
        {
            if (task is { IsStarted: true, IsExpired: false } && (task.Timer -= delta) < 0)
                expired.Add(task);
        }

        // Afterwards, because the listeners change the table.
        foreach (var task in expired)
            OnTaskExpired?.Invoke(task);
        expired.Clear();
    }
}

using Common.Logging;

namespace Vorn.Scenic;

/// <remarks>The game begins when every mediator of its group has reported that it is loaded.</remarks>
public abstract partial class ScenicLoader
{
    private const float SlowLoadingSeconds = 10;

    private readonly Dictionary<string, MediatorGroup> loadingMediators = [];
    private long loadingIndex;

    /// <summary>The loading screen shows a mark for each step. May be called on any thread.</summary>
    /// <param name="constructOnly">The step is done already.</param>
    /// <returns>The step's number; the first is 1.</returns>
    public long RegisterLoadingStep(bool constructOnly)
    {
        long index = Interlocked.Increment(ref loadingIndex);
        foreach (var brick in bricks)
        {
            brick.OnRegisterLoadingStep(index);
            if (constructOnly)
                brick.OnUnregisterLoadingStep(index);
        }

        return index;
    }

    public void RegisterMediator(IScenicModuleMediator mediator, string? groupName = null)
    {
        mediator.Index = RegisterLoadingStep(constructOnly: false);
        Mvc.View.RegisterMediator(mediator, groupName ?? "");
    }

    public void LoadMediators(string groupName)
    {
        var mediators = GetMediators(groupName);
        loadingMediators.Add(groupName, new([.. mediators], mediators.Count));
        ViewUpdateHandler.RegisterOneShot(_ => ReportMissing(groupName), SlowLoadingSeconds);
        foreach (var mediator in mediators)
        {
            mediator.LoadFinished += UpdateViewProgress;
            mediator.Load();
        }
    }

    public void UnloadMediators(string groupName)
    {
        foreach (var mediator in GetMediators(groupName))
            mediator.Unload();
    }

    public void DisposeMediators(string groupName)
    {
        foreach (var mediator in GetMediators(groupName).OfType<IDisposable>())
            mediator.Dispose();
    }

    private List<IScenicModuleMediator> GetMediators(string groupName) =>
        [.. Mvc.View.RetrieveMediators(groupName).OfType<IScenicModuleMediator>()];

    private void UpdateViewProgress(IScenicModuleMediator mediator)
    {
        mediator.LoadFinished -= UpdateViewProgress;
#pragma warning disable CA1031 // whatever fails, the player hears of it
        try
        {
            CountDown(mediator);
        }
        catch (Exception failure)
        {
            Log.Error("Failed ViewLoaded", "{0} {1}", mediator, mediator.MediatorGroup);
            OnError(ErrorSource.ViewLoaded, failure);
        }
#pragma warning restore CA1031
    }

    private void CountDown(IScenicModuleMediator mediator)
    {
        string groupName = mediator.MediatorGroup ?? "";
        var group = loadingMediators[groupName];
        group.List.Remove(mediator);
        float progress = (float)(group.Total - group.List.Count) / group.Total;
        foreach (var brick in bricks)
        {
            brick.OnUnregisterLoadingStep(mediator.Index);
            brick.OnUpdateLoadingProgress(groupName, progress);
        }

        if (group.List.Count > 0)
            return;

        foreach (var brick in bricks)
        {
            if (!brick.Loaded)
                brick.Loaded = brick.OnLoaded(groupName);
        }

        if (Array.TrueForAll(bricks, brick => brick.Loaded))
            Begin();
    }

    private void Begin()
    {
        // Under an error's dialog, or on its way out, the game does not begin any more.
        if (CurrentState is State.Hold or State.ShuttingDown or State.Quitting)
            return;

        Time.TargetFrameRate = targetFrameRate;
        CurrentState = State.Prepared;
        Mvc.Controller.ExecuteCommand(new ScenicViewStartupFinishNotification());
        foreach (var brick in bricks)
            brick.OnViewLoaded();
    }

    private void ReportMissing(string groupName)
    {
        if (loadingMediators[groupName].List is { Count: > 0 } missing)
            Log.Error("Loading", "Still not loaded: {0}", string.Join(", ", missing.Select(mediator => mediator.MediatorName)));
    }

    private sealed record MediatorGroup(HashSet<IScenicModuleMediator> List, int Total);
}

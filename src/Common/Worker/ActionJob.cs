namespace Common.Worker;

/// <summary>Runs an action once.</summary>
public class ActionJob(Action? action) : SimpleJob
{
    public override void Execute()
    {
        if (CanRun)
            action?.Invoke();
    }
}

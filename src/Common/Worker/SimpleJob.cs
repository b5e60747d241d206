namespace Common.Worker;

public abstract class SimpleJob : IJob
{
    private volatile bool canRun = true;

    public virtual bool CanRun
    {
        get => canRun;
        set => canRun = value;
    }

    public virtual JobType Type { get; internal set; }

    public virtual JobPriority Priority { get; set; }

    public abstract void Execute();
}

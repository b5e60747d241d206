namespace Vorn.Scenic;

/// <summary>
/// A small part of a dialogue that shows something of its data: a text, a picture, a condition. It looks when the nearest
/// dialogue above has its data in place and, with an interval, again and again.
/// </summary>
public abstract class RefreshableBase : SceneScript
{
    private const int Jitter = 50;

    /// <summary>0 never looks again by itself.</summary>
    public int RefreshIntervalInMilliSeconds;

    private int seed;
    private float? interval;
    private float timer;
    private bool isInitialized;

    /// <summary>The nearest dialogue on this object or above.</summary>
    public DialogueBase? ParentContent { get; private set; }

    public virtual void Refresh()
    {
    }

    /// <summary>The dialogue's data is in place.</summary>
    protected abstract void OnPreloadComplete();

    /// <summary>Once, when the object has its place in the window, even if it is not shown.</summary>
    protected virtual void OnInitialize()
    {
    }

    /// <summary>The engine calls it for every copy, before anything else.</summary>
    protected void Init()
    {
        if (isInitialized)
            return;

        isInitialized = true;
        // Many of them share a window, and they need not all look in the same frame.
        seed = Rnd.Range(-Jitter, Jitter);
        ParentContent = Object.GetAbove<DialogueBase>(inactive: true);
        if (ParentContent != null)
            ParentContent.OnPreloadComplete += HandlePreloadComplete;
        OnInitialize();
    }

    protected sealed override void OnCreate() => Init();

    protected override void OnDestroy() => Leave();

    protected void InitialTimer()
    {
        if (RefreshIntervalInMilliSeconds >= 1)
            interval = (RefreshIntervalInMilliSeconds + seed) / 1000f;
    }

    /// <summary>To be called every frame.</summary>
    /// <returns>Whether it is time to look again.</returns>
    protected bool CheckTimer()
    {
        if (interval is not { } seconds)
            return false;

        timer += Time.Delta;
        if (timer < seconds)
            return false;

        timer -= seconds;
        return true;
    }

    private void HandlePreloadComplete(IScenicWindowContentLoader sender)
    {
        // What was never shown is not told that it is gone.
        if (Exists)
            OnPreloadComplete();
        else
            Leave();
    }

    private void Leave()
    {
        if (ParentContent != null)
            ParentContent.OnPreloadComplete -= HandlePreloadComplete;
    }
}

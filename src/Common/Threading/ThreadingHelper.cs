namespace Common.Utility;

public static class ThreadingHelper
{
    /// <summary>Gives back one hold of the lock, if this thread has any.</summary>
    public static void TryExit(object syncRoot)
    {
        if (Monitor.IsEntered(syncRoot))
            Monitor.Exit(syncRoot);
    }
}

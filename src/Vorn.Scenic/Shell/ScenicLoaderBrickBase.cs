namespace Vorn.Scenic;

/// <summary>One concern of the running game. The loader calls its bricks at every turn, always in the same order.</summary>
public abstract class ScenicLoaderBrickBase
{
    /// <summary>Has accepted the loaded mediators.</summary>
    internal bool Loaded { get; set; }

    /// <summary>While the loader is being made.</summary>
    public virtual void Init(ScenicLoader loader)
    {
    }

    public virtual void OnAwake()
    {
    }

    /// <summary>Before the first frame.</summary>
    public virtual void OnLoad()
    {
    }

    /// <summary>Every frame once the game has begun.</summary>
    /// <param name="delta">In seconds.</param>
    public virtual void OnActiveUpdate(float delta)
    {
    }

    /// <summary>After all updates of a frame.</summary>
    public virtual void OnLateUpdate()
    {
    }

    public virtual void OnResume()
    {
    }

    public virtual void OnPause()
    {
    }

    /// <summary>The game ends by its own wish. Does not come when the player closes the window.</summary>
    public virtual void OnShutdown()
    {
    }

    /// <summary>The last call.</summary>
    public virtual void OnQuit()
    {
    }

    /// <returns>Whether the brick accepts the group; the game begins when all have accepted.</returns>
    public virtual bool OnLoaded(string mediatorGroup) => true;

    /// <summary>The game begins.</summary>
    public virtual void OnViewLoaded()
    {
    }

    /// <param name="progress">The share of the group's mediators that are loaded.</param>
    public virtual void OnUpdateLoadingProgress(string mediatorGroup, float progress)
    {
    }

    public virtual void OnRegisterLoadingStep(long index)
    {
    }

    public virtual void OnUnregisterLoadingStep(long index)
    {
    }
}

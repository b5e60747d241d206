using Common.Logging;

namespace Vorn.Scenic;

/// <remarks>What the entry script calls, and nobody else.</remarks>
public abstract partial class ScenicLoader
{
    public void HandleCreate() => Try(ErrorSource.Create, static self =>
    {
        foreach (var brick in self.bricks)
            brick.OnAwake();
    });

    public void HandleStart() => Try(ErrorSource.Start, static self =>
    {
        foreach (var brick in self.bricks)
            brick.OnLoad();
    });

    public void HandleFrame()
    {
        if (CurrentState != State.Quitting)
            Try(ErrorSource.Frame, static self => self.RunFrame(Time.Delta));
    }

    public void HandleLateFrame()
    {
        if (CurrentState != State.Quitting)
            Try(ErrorSource.LateFrame, static self => self.RunLateFrame(Time.Delta));
    }

    /// <param name="focus">False when the window was minimised, true when it is back.</param>
    public void HandleFocus(bool focus)
    {
        if (!IsActive)
            return;

        CurrentState = focus ? State.Focused : State.Paused;
        if (focus)
            Try(ErrorSource.Resume, static self => self.Resume());
        else
            Try(ErrorSource.Pause, static self => self.Pause());
    }

    public void HandleQuit()
    {
        foreach (var brick in bricks)
            brick.OnQuit();
        foreach (var module in modules)
            module.Dispose();
        Log.Logger.RemoveAppender(fatalAppender);
        // The frame in which the game ends still goes on, but without modules.
        CurrentState = State.Quitting;
    }

    private void RunFrame(float delta)
    {
        if (CurrentState == State.ShuttingDown)
        {
            CurrentState = State.Quitting;
            SceneScript.StartRoutine(InitializeShutdownRoutine());
        }
        else
        {
            SettingManager.FlushQueue();
            OnUpdate();
            if (IsActive)
            {
                InputHandler.Update(delta);
                foreach (var brick in bricks)
                    brick.OnActiveUpdate(delta);
            }
        }

        // Also while loading: mediators hear of the world before the player sees it.
        if (CurrentState != State.Hold)
            ViewUpdateHandler.Update(delta);

        if (regainedFocus)
        {
            regainedFocus = false;
            if (IsActive)
                Mvc.View.SendNotification(new ScenicFocusRegainedNotification());
        }
    }

    private void RunLateFrame(float delta)
    {
        foreach (var brick in bricks)
            brick.OnLateUpdate();
        ViewLateUpdateHandler.Update(delta);
    }

    private void Resume()
    {
        regainedFocus = true;
        foreach (var brick in bricks)
            brick.OnResume();
    }

    private void Pause()
    {
        Mvc.View.SendNotification(new ScenicFocusLostOrShuttingDownNotification());
        foreach (var brick in bricks)
            brick.OnPause();
    }
}

namespace Vorn.Scenic;

/// <summary>A window, or a part of the scene, that is on its way.</summary>
public interface IViewLoadJob
{
    bool IsRunning { get; }

    bool IsTerminated { get; }

    /// <summary>Ends the job early: what it was to load never arrives.</summary>
    void Terminate();
}

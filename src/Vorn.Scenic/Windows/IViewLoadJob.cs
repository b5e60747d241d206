namespace Vorn.Scenic;

/// <summary>A window, or a part of the scene, that is on its way.</summary>
public interface IViewLoadJob
{
    bool IsRunning { get; }

    bool IsTerminated { get; }

    /// <summary>Nobody waits for it any more: it never arrives.</summary>
    void Terminate();
}

/*
 * A bare pair of flags: Terminate only sets them and itself stops no work.
 */
namespace Vorn.Scenic;

internal sealed class ViewLoadJob : IViewLoadJob
{
    public bool IsRunning { get; set; } = true;

    public bool IsTerminated { get; private set; }

    public void Terminate() => (IsRunning, IsTerminated) = (false, true);
}

using System.Numerics;

namespace Tormelin;

/// <summary>Takes the camera close to the well, keeps it there, and brings it back to where the player had it.</summary>
internal sealed class FortuneWheelZoom(ScenicCamera camera)
{
    private const float ZoomedOrthographicSize = 3, ZoomSeconds = 0.5f, WindowHeight = 320;

    private Vector3 storedCameraPosition, target;
    private float storedCameraOrthographicSize, progress;

    /// <summary>The camera has come to rest before the well.</summary>
    public event Action? Arrived;

    /// <summary>The camera is the player's again.</summary>
    public event Action? Returned;

    public enum Phase
    {
        Closed,
        ZoomingIn,
        Open,
        ZoomingOut,
    }

    public Phase State { get; private set; }

    /// <summary>A narrow screen shows more above and below the window; the well has to keep its size within it.</summary>
    private static float NearSize => ZoomedOrthographicSize * UiRoot.Visible.Y / WindowHeight;

    public void ZoomIn(Vector3 place)
    {
        (storedCameraPosition, storedCameraOrthographicSize) = (camera.Position, camera.OrthographicSize);
        (target, State) = (place with { Z = camera.Position.Z }, Phase.ZoomingIn);
        camera.OverrideOrthographicSize(ZoomedOrthographicSize);
    }

    public void ZoomOut(bool atOnce)
    {
        State = Phase.ZoomingOut;
        if (atOnce)
            Update(ZoomSeconds);
    }

    public void Update(float deltaTime)
    {
        if (State == Phase.Closed)
            return;

        progress = Math.Clamp(progress + ((State == Phase.ZoomingOut ? -deltaTime : deltaTime) / ZoomSeconds), 0, 1);
        float way = Coast.Ease(progress);
        camera.OrthographicSize = float.Lerp(storedCameraOrthographicSize, NearSize, way);
        camera.Position = Vector3.Lerp(storedCameraPosition, target, way);

        if (State == Phase.ZoomingIn && progress == 1)
        {
            State = Phase.Open;
            Arrived?.Invoke();
        }
        else if (State == Phase.ZoomingOut && progress == 0)
        {
            State = Phase.Closed;
            camera.ResetOverrideOrthographicSize();
            Returned?.Invoke();
        }
    }
}

namespace Vorn.Scenic;

public static class GraphicsCommands
{
    /// <summary>An example to copy.</summary>
    [ConsoleCommand("my_command_name")]
    public static void MyCommand()
    {
    }

    /// <summary>Accepted, and without effect: the content has one quality.</summary>
    [ConsoleCommand("gfx_quality", "2")]
    public static void SetQuality(int level) => _ = level;

    [ConsoleCommand("gfx_camera_fov", "60")]
    public static void SetFieldOfView(float degrees) => Camera.Main?.FieldOfView = degrees;

    [ConsoleCommand("gfx_camera_clip_near", "0.3")]
    public static void SetNearClipPlane(float distance) => Camera.Main?.Near = distance;

    [ConsoleCommand("gfx_camera_clip_far", "1000")]
    public static void SetFarClipPlane(float distance) => Camera.Main?.Far = distance;
}

using System.Globalization;

namespace Vorn.Scenic;

/// <summary>Writes the frame rate or a figure of the memory into the label beside it.</summary>
public sealed class DebugSystemInformation : SceneScript
{
    private static readonly string[] units = ["B", "KB", "MB", "GB"];
    private static readonly Color32 red = new(255, 0, 0), yellow = new(255, 235, 4), green = new(0, 255, 0);

    /// <summary>In seconds.</summary>
    public float UpdateInterval = 0.5f;

    public SystemInformationItem InformationItem;

    private float accum, timeleft;
    private int frames;

    public static string FormatBytes(double length)
    {
        int unit = 0;
        for (; length >= 1024 && unit < units.Length - 1; unit++)
            length /= 1024;
        return string.Create(CultureInfo.InvariantCulture, $"{length:0.##} {units[unit]}");
    }

    protected override void OnStart() => timeleft = UpdateInterval;

    protected override void OnUpdate()
    {
        if (Time.UnscaledDelta <= 0)
            return;

        timeleft -= Time.UnscaledDelta;
        accum += Time.Scale / Time.UnscaledDelta;
        frames++;
        if (timeleft > 0 || Object.Get<UiLabel>() is not { } label)
            return;

        label.Text = InformationItem switch
        {
            SystemInformationItem.SystemMemorySize => $"{Application.SystemMemorySize} MB",
            SystemInformationItem.GraphicsMemorySize => $"{Application.GraphicsMemorySize} MB",
            SystemInformationItem.SystemMemory => FormatBytes(GC.GetTotalMemory(forceFullCollection: false)),
            _ => TakeFrameRate(label),
        };
    }

    private string TakeFrameRate(UiLabel label)
    {
        // Rounded as it is shown, or "30.00" might be yellow.
        float rate = MathF.Round(accum / frames, 2);
        (accum, frames, timeleft) = (0, 0, UpdateInterval);
        label.Color = rate < 10 ? red : rate < 30 ? yellow : green;
        return string.Create(CultureInfo.InvariantCulture, $"{rate:F2} FPS");
    }
}

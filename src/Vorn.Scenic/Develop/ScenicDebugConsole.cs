using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Lines of text in the upper left corner of the screen, the newest first.</summary>
public sealed class ScenicDebugConsole : SceneScript
{
    private const int AboveAllWindows = 30_000;

    // Appenders write on any thread; only the main one may touch the label.
    private readonly Lock syncRoot = new();
    private string logString = "";
    private volatile bool isClosed;
    private UiLabel label = null!;

    public void AppendLog(string log)
    {
        lock (syncRoot)
            logString = $"{log}\n{logString}\n";
    }

    /// <summary>It goes with the next frame. May be called on any thread.</summary>
    public void Close() => isClosed = true;

    /// <summary>The spaces are pixels from the left and the upper edge.</summary>
    public void SetTextColorAndSpace(Color32 color, float spaceHorizontal, float spaceVertical)
    {
        label.Color = color;
        label.Transform.LocalPosition = new Vector3(spaceHorizontal, -spaceVertical, 0) / UiRoot.PixelsPerUnit;
    }

    protected override void OnCreate()
    {
        Object.Add<UiPanel>().Depth = AboveAllWindows;
        label = new SceneObject("text", Object).Add<UiLabel>();
        (label.Markup, label.FontSize, label.Pivot, label.Align) = (false, 6, Pivot.TopLeft, TextAlign.Left);
    }

    protected override void OnUpdate()
    {
        if (isClosed)
            Object.Destroy();
        Transform.LocalPosition = new Vector3(-UiRoot.Visible.X, UiRoot.Visible.Y, 0) / 2;
        lock (syncRoot)
            label.Text = logString;
    }
}

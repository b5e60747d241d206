namespace Vorn.Scenic;

/// <summary>Stands on the root of every window's blueprint and tells the <see cref="ScenicWindowManager"/> how to treat it.</summary>
public sealed class WidgetWindow : SceneScript
{
    internal const int DepthsPerWindow = 100;

    public VisibilityType Visibility;

    /// <summary>
    /// Neither the keyboard nor the world below hears the player while the window is open. Pair it with a backdrop, which keeps clicks
    /// away.
    /// </summary>
    public bool IsBlockingInput;

    /// <summary>The window leaves the screen by what its listeners do, not by being switched off.</summary>
    public bool RemainsVisible;

    /// <summary>The window does not close by the back key.</summary>
    public bool BlockBackEvent;

    public string Name = "";

    /// <summary>The layer or window below which it hangs; empty for the root.</summary>
    public string TargetParent = "";

    /// <summary>Called when the window is shown.</summary>
    public WidgetWindowListenerBase[] OnActivate = [];

    /// <summary>Called when the window is hidden.</summary>
    public WidgetWindowListenerBase[] OnDeactivate = [];

    /// <summary>For listeners: it has only been hidden behind others, or comes back from there.</summary>
    public bool StaysOpen { get; internal set; }

    /// <summary>The window's place among others. Its panels share a hundred depths and keep their order.</summary>
    public int Depth
    {
        get;
        set
        {
            field = value;
            int next = value * DepthsPerWindow;
            foreach (var panel in Object.FindFirstComponents<UiPanel>().OrderBy(panel => panel.Depth))
                Shift(panel.Object, next++ - panel.Depth);
        }
    }

    private static void Shift(SceneObject item, int by)
    {
        if (by == 0)
            return;

        foreach (var panel in item.GetAllBelow<UiPanel>(inactive: true))
            panel.Depth += by;
    }
}

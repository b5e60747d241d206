namespace Engine;

public sealed partial class Loop
{
    /// <summary>Something hides the whole world, as the loading picture does; it need not be drawn.</summary>
    public static bool WorldCovered { get; set; }

    partial void DrawWorld()
    {
        if (WorldCovered)
            return;
        DrawList.Refresh();
        foreach (var camera in Camera.InOrder)
            DrawList.Draw(backend, camera);
    }
}

namespace Engine;

public sealed partial class Loop
{
    partial void DrawWorld()
    {
        DrawList.Refresh();
        foreach (var camera in Camera.InOrder)
            DrawList.Draw(backend, camera);
    }
}

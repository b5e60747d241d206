using System.Numerics;

namespace Engine;

/// <summary>Short notices, one after the other.</summary>
internal sealed class Toast
{
    private const double Seconds = 2.6, Fade = 0.25;

    private readonly Queue<string> waiting = [];
    private readonly UiMesh mesh = new();
    private readonly UiSprite ground = new() { SpriteName = "counter", Height = 22 };
    private readonly UiLabel label = new() { FontSize = 8.5f, Color = Color32.White };
    private double end = double.MinValue;

    public string? Latest { get; private set; }

    public void Add(string text)
    {
        Latest = text;
        if (!waiting.Contains(text))
            waiting.Enqueue(text);
    }

    public bool IsShown(double time)
    {
        // A new loop begins to count anew.
        if ((time > end || end > time + Seconds) && waiting.TryDequeue(out string? next))
        {
            label.Text = next;
            end = time + Seconds;
        }
        return time < end && end <= time + Seconds;
    }

    public void Draw(IBackend target, double time)
    {
        if (!IsShown(time))
            return;
        float alpha = (float)Math.Clamp(Math.Min(end - time, time - end + Seconds) / Fade, 0, 1);
        var place = Matrix4x4.CreateTranslation(0, -UiRoot.Visible.Y / 2 + 20 + 14 * alpha, 0);
        ground.Width = label.PrintedSize.X + 24;
        mesh.Clear();
        mesh.Add(ground.Mesh(), place, alpha);
        mesh.Add(label.Mesh(), place, alpha);
        mesh.Draw(target);
    }
}

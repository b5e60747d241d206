/*
 * Queues notices and shows them one at a time, each sliding up as it fades in and down as it fades
 * out. Add only queues. IsShown takes the next notice once the end of the last one has passed, and
 * Draw asks it first, so either call can advance the queue.
 */
using System.Numerics;

namespace Engine;

/// <summary>Short notices, one after the other.</summary>
internal sealed class Toast
{
    private const double ShortSeconds = 2.6, LongSeconds = 3.5, Fade = 0.25;

    private readonly Queue<(string Text, double Seconds)> waiting = [];
    private readonly UiMesh mesh = new();
    private readonly UiSprite ground = new() { SpriteName = "counter", Height = 22 };
    private readonly UiLabel label = new() { FontSize = 8.5f, Color = Color32.White };
    private double end = double.MinValue, seconds;

    public string? Latest { get; private set; }

    public void Add(string text, bool isLong)
    {
        Latest = text;
        var notice = (text, isLong ? LongSeconds : ShortSeconds);
        if (!waiting.Contains(notice))
            waiting.Enqueue(notice);
    }

    public void Clear()
    {
        waiting.Clear();
        (end, Latest) = (double.MinValue, null);
    }

    public bool IsShown(double time)
    {
        // A second call with the same time takes nothing more, because end then lies ahead.
        if (time > end && waiting.TryDequeue(out var next))
            (label.Text, seconds, end) = (next.Text, next.Seconds, time + next.Seconds);
        return time < end;
    }

    public void Draw(IBackend target, double time)
    {
        if (!IsShown(time))
            return;
        // The smaller of time left and time since the start counts: 0.1 seconds after the start
        // gives 0.1 / 0.25 = 0.4.
        float alpha = (float)Math.Clamp(Math.Min(end - time, time - end + seconds) / Fade, 0, 1);
        // Above the buttons of the main screen.
        var place = Matrix4x4.CreateTranslation(0, -UiRoot.Visible.Y / 2 + 48 + 14 * alpha, 0);
        ground.Width = label.PrintedSize.X + 24;
        mesh.Clear();
        mesh.Add(ground.Mesh(), place, alpha);
        mesh.Add(label.Mesh(), place, alpha);
        mesh.Draw(target);
    }
}

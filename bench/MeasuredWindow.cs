using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Desktop;

namespace Bench;

/// <summary>A real window in which a script plays. It tells what the driver's drawing costs, which is no work of the game's.</summary>
internal sealed class MeasuredWindow(SdlBackend window, HeadlessBackend script) : IBackend
{
    /// <summary>In milliseconds, of the last frame: by the clock, and of the processor.</summary>
    public (double Clock, double Processor) Drawing { get; private set; }

    /// <summary>Milliseconds of the processor for handing new textures and the frame's corners to the driver.</summary>
    public double Uploading { get; private set; }

    public Vector2 ScreenPixels => window.ScreenPixels;

    public float Dpi => script.Dpi;

    public bool CloseRequested => false;

    public string Clipboard { get => script.Clipboard; set => script.Clipboard = value; }

    public void Quit() => script.Quit();

    public void SetTitle(string text) => script.SetTitle(text);

    public void SetTextInput(bool on) => script.SetTextInput(on);

    public void OpenAddress(string address) => script.OpenAddress(address);

    public void Notify(string title, string text) => script.Notify(title, text);

    public void SetPointer(PointerShape shape) => script.SetPointer(shape);

    public void Poll(InputState into)
    {
        // Else the system takes the window for dead.
        window.Poll(into);
        script.Poll(into);
    }

    public void Upload(Texture texture) => window.Upload(texture);

    public bool TryUpload(Texture texture) => window.TryUpload(texture);

    public void Expect(Texture texture) => window.Expect(texture);

    public void Free(Texture texture) => window.Free(texture);

    public void Begin(Color32 clear) => window.Begin(clear);

    public void SetCamera(in Matrix4x4 viewProjection) => window.SetCamera(viewProjection);

    public void SetClip(RectInt? pixels) => window.SetClip(pixels);

    public void DrawTriangles(Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices) =>
        window.DrawTriangles(texture, vertices, indices);

    public void KeepScreen() => window.KeepScreen();

    public void End()
    {
        double start = ThreadTime.Milliseconds;
        window.UploadFrame();
        var (clock, processor) = (Stopwatch.GetTimestamp(), ThreadTime.Milliseconds);
        Uploading = processor - start;
        window.End();
        Drawing = (Stopwatch.GetElapsedTime(clock).TotalMilliseconds, ThreadTime.Milliseconds - processor);
    }

    public void SaveNextFrame(string file) => window.SaveNextFrame(file);

    public IVoice OpenVoice() => script.OpenVoice();

    public void Dispose() => script.Dispose();
}

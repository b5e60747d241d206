using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>
/// Joins a game that a page's steps play to the browser's window. While they run nothing is drawn, so they take no longer than
/// in a test; afterwards the window shows the game and the real mouse plays on.
/// </summary>
internal sealed class Display(IBackend window, HeadlessBackend script) : IBackend
{
    public bool IsDrawing { get; set; }

    public bool IsListening { get; set; }

    public Vector2 ScreenPixels => window.ScreenPixels;

    public float Dpi => script.Dpi;

    /// <summary>A game that ends leaves the browser open.</summary>
    public bool CloseRequested => script.CloseRequested;

    public string Clipboard { get => Player.Clipboard; set => Player.Clipboard = value; }

    private IBackend Player => IsListening ? window : script;

    private IBackend Canvas => IsDrawing ? window : script;

    public void Quit() => script.Quit();

    public void SetTitle(string text) => script.SetTitle(text);

    public void SetTextInput(bool on)
    {
        script.SetTextInput(on);
        window.SetTextInput(on);
    }

    public void OpenAddress(string address) => script.OpenAddress(address);

    public void Notify(string title, string text) => script.Notify(title, text);

    public void SetPointer(PointerShape shape) => Player.SetPointer(shape);

    public void Poll(InputState into) => Player.Poll(into);

    public void Upload(Texture texture) => window.Upload(texture);

    public bool TryUpload(Texture texture) => Canvas.TryUpload(texture);

    public void Expect(Texture texture) => Canvas.Expect(texture);

    public void Free(Texture texture) => window.Free(texture);

    public void Begin(Color32 clear) => Canvas.Begin(clear);

    public void SetCamera(in Matrix4x4 viewProjection) => Canvas.SetCamera(viewProjection);

    public void SetClip(RectInt? pixels) => Canvas.SetClip(pixels);

    public void DrawTriangles(Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices) =>
        Canvas.DrawTriangles(texture, vertices, indices);

    public void KeepScreen() => Canvas.KeepScreen();

    public void End() => Canvas.End();

    public void SaveNextFrame(string file) => window.SaveNextFrame(file);

    public IVoice OpenVoice() => Player.OpenVoice();

    /// <summary>The window belongs to the browser.</summary>
    public void Dispose()
    {
    }
}

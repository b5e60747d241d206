namespace Engine;

public sealed partial class Loop
{
    private bool typing;

    partial void SendPointerEvents()
    {
        UiRoot.Current?.Fit();
        UiEvents.Process(Input);
        UiInput.Focused?.Type(Input, backend);
        if (typing != UiInput.Focused is not null)
            backend.SetTextInput(typing = !typing);
    }

    static partial void LayOut() => UiRoot.Current?.Fit();

    partial void DrawUi() => UiRoot.Current?.Draw(backend);

    static partial void SendClicks() => UiEvents.SendClicks();
}

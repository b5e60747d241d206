/*
 * Runs the UI's share of the loop: it fits the layout, then hands input to dialogs, events, the
 * focused input and the open popup list in that order, and draws through the backend.
 */
namespace Engine;

public sealed partial class Loop
{
    private bool typing;
    private PointerShape pointer;

    partial void SendPointerEvents()
    {
        UiRoot.Current?.Fit();
        Dialogs.Process(Input, backend);
        UiEvents.Process(Input);
        UiInput.Focused?.Type(Input, backend);
        UiPopupList.Opened?.Type(Input);
        // The flag flips inside the call, so the backend hears only of changes.
        if (typing != (UiInput.Focused != null || Dialogs.IsTyping))
            backend.SetTextInput(typing = !typing);
        if (pointer != UiEvents.Pointer)
            backend.SetPointer(pointer = UiEvents.Pointer);
    }

    static partial void LayOut() => UiRoot.Current?.Fit();

    partial void DrawUi() => UiRoot.Current?.Draw(backend);

    partial void DrawDialogs() => Dialogs.Draw(backend, Time);

    static partial void SendClicks() => UiEvents.SendClicks();
}

using System.Numerics;

namespace Engine;

/// <summary>
/// Questions over everything else. They need no scene, no window and no finished start-up, and they work while the game stands still.
/// One is shown at a time, the others wait; answers arrive in the next frame.
/// </summary>
public static class Dialogs
{
    private static readonly Queue<Dialog> Waiting = [];
    private static readonly Queue<Action> Answers = [];
    private static readonly Toast Toast = new();
    private static DialogBox? box;

    /// <summary>The game below gets no input.</summary>
    public static bool IsOpen => box != null || Waiting.Count > 0;

    /// <summary>What the dialog on the screen says, if there is one.</summary>
    public static string? ShownText => box?.Dialog.Text;

    /// <summary>The captions of its buttons.</summary>
    public static IReadOnlyList<string> ShownButtons => box?.Dialog.Buttons ?? [];

    /// <summary>The notice that was last given to <see cref="ShowToast"/>.</summary>
    public static string? LatestToast => Toast.Latest;

    /// <summary>The player is asked for a text.</summary>
    internal static bool IsTyping => box?.Dialog.Line != null;

    public static void Alert(string title, string text, string button, Action? done = null) =>
        Waiting.Enqueue(new Dialog(title, text, [button], _ => done?.Invoke()));

    /// <param name="answer">Gets the number of the button, or null after Escape.</param>
    /// <param name="cancelable">Whether Escape is an answer.</param>
    public static void Choice(string title, string text, string[] buttons, Action<int?> answer, bool cancelable = false) =>
        Waiting.Enqueue(new Dialog(title, text, buttons, answer) { Cancelable = cancelable });

    /// <param name="answer">Gets the text, or null when the player gave up.</param>
    /// <param name="isSecret">Stars are shown in place of the letters.</param>
    public static void Text(
        string title,
        string text,
        string hint,
        string start,
        string confirm,
        string cancel,
        Action<string?> answer,
        int maxLength = 256,
        bool isSecret = false)
    {
        if (maxLength < 1)
            throw new ArgumentException("maxLength has to be greater than 0.", nameof(maxLength));

        var line = new TextField { MaxLength = maxLength, Text = start, IsSecret = isSecret };
        Waiting.Enqueue(
            new Dialog(title, text, [confirm, cancel], button => answer(button == 0 ? line.Text : null))
            {
                Cancelable = true,
                Line = line,
                Hint = hint,
            });
    }

    /// <summary>The pixel in the middle of a button of the dialog on the screen; null if it has none with this caption.</summary>
    public static Vector2? PointOf(string button) => box?.PointOf(button);

    /// <summary>A short notice at the lower edge that asks for nothing.</summary>
    public static void ShowToast(string text, bool isLong = false) => Toast.Add(text, isLong);

    /// <summary>Delivers answers, and takes the input away from all that lies below an open dialog.</summary>
    internal static void Process(InputState input, IBackend backend)
    {
        for (int i = Answers.Count; i > 0; i--)
            Answers.Dequeue()();
        if (box == null && Waiting.TryDequeue(out var next))
            box = new DialogBox(next);
        if (box == null)
            return;
        if (box.Process(input, backend) is { } answer)
        {
            Close(box.Dialog, answer);
            if (input.MouseUp)
                UiEvents.HasClosedDialog(input.Pointer);
        }

        input.Silence();
    }

    /// <param name="time">In seconds; it goes on while the game stands still.</param>
    internal static void Draw(IBackend target, double time)
    {
        if (box == null && !Toast.IsShown(time))
            return;
        target.SetCamera(UiRoot.ScreenView);
        box?.Draw(target, time);
        Toast.Draw(target, time);
    }

    private static void Close(Dialog dialog, int answer)
    {
        box = null;
        Answers.Enqueue(() => dialog.Answer(answer < 0 ? null : answer));
    }

    internal static void Reset()
    {
        box = null;
        Waiting.Clear();
        Answers.Clear();
        Toast.Clear();
    }
}

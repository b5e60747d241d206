namespace Vorn.Scenic;

/// <summary>Asks a question over all windows. <see cref="NativeUtilsAndroidManager"/> tells the answer.</summary>
public static class NativeUtilsAndroid
{
    /// <summary>A button without a label is left out.</summary>
    /// <param name="cancelable">Whether Escape is an answer.</param>
    public static void showPrompt(
        string title, string message, bool cancelable, string positiveButton, string negativeButton = "", string neutralButton = "")
    {
        string[] labels = [.. new[] { positiveButton, negativeButton, neutralButton }.Where(label => label.Length > 0)];
        Dialogs.Choice(title, message, labels, Answer, cancelable);

        void Answer(int? button)
        {
            if (button is { } number)
                NativeUtilsAndroidManager.promptButtonClicked(labels[number]);
            else
                NativeUtilsAndroidManager.promptCancelled("");
        }
    }
}

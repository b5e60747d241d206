namespace Vorn.Scenic;

/// <summary>The answers to <see cref="NativeUtilsAndroid.showPrompt"/>. Every listener hears those to all prompts.</summary>
public static class NativeUtilsAndroidManager
{
    /// <summary>Gives the label of the button.</summary>
    public static event Action<string>? promptButtonClickedEvent;

    public static event Action? promptCancelledEvent;

    public static void promptButtonClicked(string positiveButton) => promptButtonClickedEvent?.Invoke(positiveButton);

    public static void promptCancelled(string empty) => promptCancelledEvent?.Invoke();
}

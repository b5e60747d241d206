using System.Globalization;

namespace Vorn.Scenic;

/// <summary>The question whether to open the store page. All that ask it share the time of the last one, also across starts.</summary>
/// <param name="referrer">Tells the store which page is meant.</param>
public abstract class ScenicNativeDialogPromptReviewBase(ScenicViewProxy facade, string referrer, int hoursBetweenPrompts)
    : IScenicNativeDialogPromptReview
{
    private const string KeyLastPrompt = "_reviewLastPrompt";

    private string OpenLabel => facade.I18nManager.GetText("review_open_page");

    public void Open(string title, string message)
    {
        long now = facade.ItemManager.CurrentTick;
        bool isTooSoon = long.TryParse(Preferences.Get(KeyLastPrompt), CultureInfo.InvariantCulture, out long last)
            && Math.Abs(now - last) < hoursBetweenPrompts * TimeSpan.TicksPerHour;
        if (isTooSoon || facade.ApplicationContext is not ScenicApplicationContext { MarketPage.Length: > 0 })
            return;

        Preferences.Set(KeyLastPrompt, now.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
        OnCancel();
        NativeUtilsAndroidManager.promptButtonClickedEvent += HandleButton;
        NativeUtilsAndroidManager.promptCancelledEvent += OnCancel;
        NativeUtilsAndroid.showPrompt(title, message, cancelable: true, OpenLabel, facade.I18nManager.GetText("review_later"));
    }

    /// <summary>No answer is awaited any more.</summary>
    public void OnCancel()
    {
        NativeUtilsAndroidManager.promptButtonClickedEvent -= HandleButton;
        NativeUtilsAndroidManager.promptCancelledEvent -= OnCancel;
    }

    public void Dispose()
    {
        OnCancel();
        GC.SuppressFinalize(this);
    }

    private void HandleButton(string label)
    {
        OnCancel();
        if (label == OpenLabel)
            facade.ApplicationContext.OpenMarket(referrer);
    }
}

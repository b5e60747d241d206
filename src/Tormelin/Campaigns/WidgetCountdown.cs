using System.Globalization;
using System.Text;

namespace Tormelin;

/// <summary>
/// Writes its dialogue's <see cref="Countdown"/> into the label beside it: days and hours, and on the last day a clock. It stands
/// on the main screen for weeks, so unlike a <see cref="WidgetLabel"/> it allocates nothing.
/// </summary>
public sealed class WidgetCountdown : RefreshableBase
{
    private const int MostLetters = 64;

    private static readonly CompositeFormat Hours = CompositeFormat.Parse("{0}:{1:00}:{2:00}"),
        Minutes = CompositeFormat.Parse("{1}:{2:00}");

    /// <summary>The text for more than a day, with {0} for the days and {1} for the hours.</summary>
    public string I18nTag = "";

    private CompositeFormat days = Hours;
    private Countdown? countdown;
    private UiLabel? label;
    private long shown;

    public override void Refresh()
    {
        if (ParentContent is not { HasFacade: true } dialogue)
            return;

        days = CompositeFormat.Parse(dialogue.Facade.I18nManager.GetText(I18nTag));
        (countdown, label, shown) = (Countdown.In(dialogue.I18nPlaceholders), Object.Get<UiLabel>(), -1);
        OnUpdate();
    }

    protected override void OnPreloadComplete() => Refresh();

    protected override void OnUpdate()
    {
        if (countdown?.Seconds is not { } seconds || seconds == shown)
            return;

        shown = seconds;
        var left = TimeSpan.FromSeconds(seconds);
        var (format, first, second) =
            left.Days > 0 ? (days, left.Days, left.Hours) : (left.Hours > 0 ? Hours : Minutes, left.Hours, left.Minutes);
        Span<char> letters = stackalloc char[MostLetters];
        if (letters.TryWrite(CultureInfo.InvariantCulture, format, out int length, first, second, left.Seconds))
            label?.Write(letters[..length]);
    }
}

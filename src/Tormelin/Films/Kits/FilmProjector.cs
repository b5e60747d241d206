namespace Tormelin;

/// <summary>Shows the game's own short films, one at a time, for all kits. Those that pay gems share a number for each day.</summary>
public sealed class FilmProjector(ScenicViewProxy facade, UpdateHandler updateHandler, TimeProvider clock)
{
    public const int PaidFilmsPerDay = 3;

    // The day's number times ten, plus the films seen on it.
    private const string KeyFilmsSeen = "_filmsSeen";

    private ScenicUISimpleViewComponent? window;

    public ScenicViewProxy Facade => facade;

    public bool HasPaidFilm => SeenToday < PaidFilmsPerDay;

    private int Today => DateOnly.FromDateTime(clock.GetLocalNow().DateTime).DayNumber;

    private int SeenToday => Math.DivRem(Preferences.Get(KeyFilmsSeen, 0), 10) is var (day, seen) && day == Today ? seen : 0;

    /// <summary>Kits answer in the next frame, never within the request.</summary>
    public void Later(Action answer) => updateHandler.RegisterOneShot(_ => answer(), 0);

    /// <summary>The same as <see cref="HasPaidFilm"/>; if there is none, the player is told.</summary>
    public bool OffersPaidFilm()
    {
        if (!HasPaidFilm)
            Dialogs.ShowToast(facade.I18nManager.GetText("ui_videoad_error_general_info"), isLong: true);
        return HasPaidFilm;
    }

    /// <summary>An offer wall is a film that pays at its end.</summary>
    public void ShowPaid(Action<bool> closed, Action failed, Action? opened = null) =>
        Show(new FilmShow { PayingQuarter = FilmShow.Quarters, Opened = opened, Closed = closed, Failed = failed });

    public void Show(FilmShow show)
    {
        if (window != null || (show.PayingQuarter != null && !HasPaidFilm))
        {
            Later(show.Failed);
            return;
        }

        window = new(facade, "popup_film");
        window.OnLoadCompleteEvent += _ => show.Opened?.Invoke();
        window.OnLoadFailedEvent += _ => End(show.Failed);
        window.OnEvent += (_, arguments) => HandleEvent(show, arguments);
        window.Load();
    }

    private void HandleEvent(FilmShow show, ViewEventArguments arguments)
    {
        if (arguments.ObjectParameter is not int quarter)
        {
            End(() => show.Closed(false));
            return;
        }

        if (quarter == show.PayingQuarter)
        {
            Preferences.Set(KeyFilmsSeen, (Today * 10) + SeenToday + 1);
            Preferences.Save();
        }

        show.QuarterSeen?.Invoke(quarter);
        if (quarter == FilmShow.Quarters)
            End(() => show.Closed(true));
    }

    private void End(Action report)
    {
        if (window is not { } ended)
            return;

        window = null;
        ended.Dispose();
        report();
    }
}

namespace Tormelin;

/// <summary>The video is the game's own film; there is nothing to register or to fetch.</summary>
public sealed class FilmGanKit : Component, IGanKit
{
    private static readonly string[] quarterNames = ["firstQuartile", "midpoint", "thirdQuartile", "complete"];

    private FilmProjector projector = null!;

    public event Action? WillShow, PrefetchingDidComplete, NotAvailable, IsReadyToPlay, FailedToLoad, DidHide, SetupFinished;

    public event Action<string>? EventTracked;

    event Action? IGanKit.Clicked { add { } remove { } }

    event Action? IGanKit.SetupFailed { add { } remove { } }

    public static FilmGanKit AddTo(SceneObject holder, FilmProjector projector)
    {
        var kit = holder.Add<FilmGanKit>();
        kit.projector = projector;
        return kit;
    }

    public void Register(string publisherId) => projector.Later(() => SetupFinished?.Invoke());

    public void Prefetch() => IfAvailable(() =>
    {
        PrefetchingDidComplete?.Invoke();
        IsReadyToPlay?.Invoke();
    });

    public void Play() => IfAvailable(() => projector.Show(new FilmShow
    {
        // The cinema counts a film of which it has heard anything.
        PayingQuarter = 1,
        Opened = () => WillShow?.Invoke(),
        QuarterSeen = quarter => EventTracked?.Invoke(quarterNames[quarter - 1]),
        Closed = _ => DidHide?.Invoke(),
        Failed = () => FailedToLoad?.Invoke(),
    }));

    public void ClearCache()
    {
    }

    private void IfAvailable(Action action) => projector.Later(() => (projector.HasPaidFilm ? action : NotAvailable)?.Invoke());
}

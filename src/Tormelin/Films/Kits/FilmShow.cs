namespace Tormelin;

/// <summary>A film that somebody wants the <see cref="FilmProjector"/> to show, and what the asker hears of it.</summary>
public sealed class FilmShow
{
    public const int Quarters = 4;

    /// <summary>The quarter that earns gems, and so makes it one of the day's films; none for a film that pays none.</summary>
    public int? PayingQuarter { get; init; }

    public Action? Opened { get; init; }

    /// <summary>1 to <see cref="Quarters"/>.</summary>
    public Action<int>? QuarterSeen { get; init; }

    /// <summary>With whether it was seen to the end. Either this or <see cref="Failed"/> is called, once.</summary>
    public required Action<bool> Closed { get; init; }

    public required Action Failed { get; init; }
}

namespace WorldArt;

internal enum Hairdo
{
    Short,
    Long,
    Bun,
    Curls,
    Pigtails,

    /// <summary>Bald on top.</summary>
    Fringe,
}

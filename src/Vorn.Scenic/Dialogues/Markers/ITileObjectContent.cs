namespace Vorn.Scenic;

/// <summary>A dialogue that shows one thing on the playfield; a <see cref="TutorialCondition"/> in it asks which.</summary>
public interface ITileObjectContent
{
    TileObjectItem? TileObjectItem { get; }
}

namespace Vorn.Scenic;

/// <summary>Points at the entry of a list that the player was sent to. The entry's dialogue switches it.</summary>
public sealed class WidgetHighlightIcon : WidgetHighlightIconBase;

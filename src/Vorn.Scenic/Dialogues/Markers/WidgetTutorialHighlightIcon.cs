namespace Vorn.Scenic;

/// <summary>Points at what the tutorial asks for. Dialogues leave it alone: a <see cref="TutorialCondition"/> switches it.</summary>
public sealed class WidgetTutorialHighlightIcon : WidgetHighlightIconBase;

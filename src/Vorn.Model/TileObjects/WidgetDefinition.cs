namespace Vorn.Model;

/// <summary>A small thing that sits on a tile object, such as a bird.</summary>
public sealed class WidgetDefinition : RootDefinition;

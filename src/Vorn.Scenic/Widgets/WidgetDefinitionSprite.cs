namespace Vorn.Scenic;

/// <summary>Shows the symbol of a thing; a click on it is about that thing.</summary>
public sealed class WidgetDefinitionSprite : WidgetSprite
{
    public void SetDefinition(RootDefinition definition)
    {
        SetContent(definition.Asset);
        Object.Get<ButtonCustomEvent>()?.ObjectParameter = definition;
    }
}

namespace Vorn.Scenic;

/// <summary>A text of the catalogue for a <see cref="DataBinding"/>; empty until the dialogue above is loaded.</summary>
public sealed class DataText : DataProvider
{
    public string I18nTag = "";

    /// <summary>Stands before the text, such as the space before a unit.</summary>
    public string Prefix = "";

    public override object Value => Object.GetAbove<DialogueBase>(inactive: true) is { HasFacade: true } dialogue
        ? Prefix + dialogue.Facade.I18nManager.GetText(I18nTag)
        : "";
}

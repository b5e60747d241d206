namespace Vorn.Scenic;

/// <summary>A thing and how much of it: its symbol, "amount", "name", and "icon" for texts.</summary>
public sealed class DialoguePromptAmountContainer : DialogueBase
{
    public void SetText(long amount, RootDefinition definition)
    {
        I18nPlaceholders["amount"] = amount;
        I18nPlaceholders["icon"] = ScenicUIHelper.GetIconString(definition.Asset);
        I18nPlaceholders.AddName(definition, amount);
        ShowDefinition(definition);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        HandleLoadComplete();
    }
}

namespace Vorn.Scenic;

/// <summary>Explains a thing: "name", and what it requires.</summary>
public sealed class DialoguePromptDefinition : DialoguePromptBase, IScenicPromptDefinitionsProcessor
{
    private RootDefinition? definition;

    /// <remarks>Only the first one counts.</remarks>
    public void SetDefinitions(IEnumerable<RootDefinition> definitions) => definition = definitions.FirstOrDefault();

    public override void Unload()
    {
        definition = null;
        base.Unload();
    }

    protected override void Prepare()
    {
        if (definition == null)
            return;

        I18nPlaceholders["name"] = definition.Name;
        I18nPlaceholders.AddRange(GetPlaceholdersFromRequirements(definition));
    }
}

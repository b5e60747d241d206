namespace Vorn.Scenic;

/// <summary>Takes what a prompt explains.</summary>
public interface IScenicPromptDefinitionsProcessor
{
    void SetDefinitions(IEnumerable<RootDefinition> definitions);
}

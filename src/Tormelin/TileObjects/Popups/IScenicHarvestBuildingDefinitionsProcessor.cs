namespace Tormelin;

/// <summary>Takes the level of a workshop that a tab stands for.</summary>
public interface IScenicHarvestBuildingDefinitionsProcessor
{
    void SetHarvestBuildingDefinitions(IEnumerable<HarvestBuildingDefinition> definitions);
}

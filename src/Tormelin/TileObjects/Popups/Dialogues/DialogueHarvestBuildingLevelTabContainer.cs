/*
 * Shows one level of a workshop through its first product. The owner gives it a level and a state,
 * then calls Load, which turns the level into placeholders and button parameters. SetState only
 * switches between three looks and needs no level.
 */
namespace Tormelin;

/// <summary>The tab of a workshop's level: "level", and "name", "amount" and symbol of its product.</summary>
public sealed class DialogueHarvestBuildingLevelTabContainer : DialogueBase, IScenicHarvestBuildingDefinitionsProcessor
{
    public SceneObject? LockedItem, UnselectedItem, SelectedItem;

    private HarvestBuildingDefinition? level;

    public enum State
    {
        LOCKED = 0,
        UNSELECTED = 1,
        SELECTED = 2,
    }

    /// <summary>
    /// Only the first definition is used; an empty sequence throws.
    /// </summary>
    public void SetHarvestBuildingDefinitions(IEnumerable<HarvestBuildingDefinition> definitions) => level = definitions.First();

    public void SetState(State state)
    {
        // At most one look is active: UNSELECTED, for instance, turns the other two off.
        LockedItem?.SetActive(state == State.LOCKED);
        UnselectedItem?.SetActive(state == State.UNSELECTED);
        SelectedItem?.SetActive(state == State.SELECTED);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        // Unload clears the level, so it must be set again before each Load.
        if (level == null)
            throw new InvalidOperationException($"{GetType().Name}, HarvestBuildingDefinitions");

        var product = level.ProduceRewards.First();
        I18nPlaceholders["level"] = level.BuildingLevel;
        I18nPlaceholders["amount"] = product.GainAmount;
        I18nPlaceholders.AddName(product.GainDefinition!);
        ShowDefinition(product.GainDefinition!);
        SetButtonParameters(level);
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    public override void Unload()
    {
        level = null;
        base.Unload();
    }
}

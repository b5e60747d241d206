/*
 * Fills a grid with a workshop's levels: those that have production offers, then the ones that
 * follow the highest of these. The building and the chosen level must be set before Load.
 * SetupItems runs at loading and at each refresh, and reuses the tabs it has already made. Unload
 * forgets tabs, building and choice together.
 */
namespace Tormelin;

/// <summary>One tab for each level of a workshop, reached or not.</summary>
public sealed class DialogueHarvestBuildingLevelsContainer : DialogueBase, IScenicTileObjectItemsProcessor, IScenicSelectedObjectsProcessor
{
    /// <summary>A <see cref="DialogueHarvestBuildingLevelTabContainer"/>.</summary>
    public SceneObject? ItemBlueprint;

    public UIRepositionGrid? ItemsGrid;

    private readonly List<DialogueHarvestBuildingLevelTabContainer> tabs = [];
    private HarvestBuildingItem? building;
    private HarvestBuildingDefinition? selected;

    /// <summary>
    /// Worked out anew at each use from the building's production offers, so a level gained in the
    /// meantime counts at the next refresh.
    /// </summary>
    private IEnumerable<HarvestBuildingDefinition> Reached =>
        (building ?? throw new InvalidOperationException($"{GetType().Name}, HarvestBuildingItem"))
            .GetHarvestOffersWithChildren(Family.OfferProduce).Keys.Select(item => item.Definition);

    public void SetTileObjectItems(IEnumerable<TileObjectItem> items) => building = items.OfType<HarvestBuildingItem>().First();

    /// <summary>
    /// Only stores the choice; the tabs show it after the next Load or Refresh.
    /// </summary>
    public void SetSelectedObjects(IEnumerable<object?> objects) => selected = objects.OfType<HarvestBuildingDefinition>().First();

    public bool IsHarvestBuildingDefinitionAvailable(HarvestBuildingDefinition level) => Reached.Contains(level);

    public bool IsHarvestBuildingDefinitionSelected(HarvestBuildingDefinition level) => level == selected;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        ScenicUIHelper.HideBlueprints(ItemBlueprint);
        SetupItems();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    public override void Refresh()
    {
        SetupItems();
        base.Refresh();
    }

    public override void Unload()
    {
        base.Unload();
        // The list is emptied along with the grid, so that the next Load makes new tabs instead of
        // reusing destroyed ones.
        tabs.Clear();
        ItemsGrid?.DestroyChildren();
        (building, selected) = (null, null);
    }

    private void SetupItems()
    {
        var levels = Reached.OrderBy(level => level.BuildingLevel).ToList();
        // Follows the chain from the highest reached level, which needs at least one to start
        // from. With 1 and 2 reached and 4 the last, the list becomes 1, 2, 3, 4. The Contains
        // check ends the loop if the chain leads back.
        while (levels[^1].GetNextLevel() is HarvestBuildingDefinition next && !levels.Contains(next))
            levels.Add(next);
        foreach (var (index, level) in levels.Index())
        {
            // A tab is created only when the list of tabs is too short; earlier ones are filled
            // again.
            if (index == tabs.Count)
                tabs.Add(ScenicUIHelper.CreateChild(ItemsGrid!.Object, ItemBlueprint).Get<DialogueHarvestBuildingLevelTabContainer>()!);
            var tab = tabs[index];
            tab.Object.Name = $"{index:000}";
            tab.SetHarvestBuildingDefinitions([level]);
            // Being chosen outranks being reached, so a chosen level that is still out of reach
            // shows as SELECTED, not LOCKED.
            tab.SetState(IsHarvestBuildingDefinitionSelected(level) ? DialogueHarvestBuildingLevelTabContainer.State.SELECTED
                : IsHarvestBuildingDefinitionAvailable(level) ? DialogueHarvestBuildingLevelTabContainer.State.UNSELECTED
                : DialogueHarvestBuildingLevelTabContainer.State.LOCKED);
            tab.Load(Facade);
        }

        // Hides tabs left over from a longer list: with five tabs and three levels, those at index
        // 3 and 4 go dark.
        foreach (var (index, tab) in tabs.Index())
            tab.Object.SetActive(index < levels.Count);
        ItemsGrid!.Reposition();
    }
}

/*
 * Shows the contents of one store at a time as a grid of cards, with a tab for each store. The
 * stores have to be handed over before Load, which fills the tabs, notes where the templates stand
 * and opens the first store. Clicks and outside calls both switch stores through
 * SetActiveInventory, which has ShowCards redraw the grid. Cards are kept by definition and reused
 * across stores, and Unload destroys them and forgets the open store.
 */
namespace Tormelin;

/// <summary>
/// A tab for each store, with its "name", and a card for each kind of thing in the open one, whose name is "title".
/// A card is a <see cref="DialogueRootItemContainer"/>.
/// </summary>
public sealed class DialogueInventory : DialogueBase, IScenicInventoryItemsProcessor
{
    /// <summary>The tabs that can be clicked.</summary>
    public SceneObject[] CategoryActiveButtons = [];

    /// <summary>The same tabs as they look when they are open.</summary>
    public SceneObject[] CategoryInactiveButtons = [];

    public UiScrollView? ItemsPanel;

    /// <summary>Cards are made where their template stands.</summary>
    public SceneObject? ItemBlueprint, LimitedItemBlueprint, TileObjectBlueprint;

    /// <summary>Shown while the open store holds nothing.</summary>
    public SceneObject? EmptyHint;

    /// <summary>
    /// One card for each definition, whichever store it was first made for. Cards that are not
    /// needed are switched off and stay in here until Unload.
    /// </summary>
    private readonly Dictionary<RootDefinition, SceneObject> gridItemByRootDefinition = [];
    /// <summary>
    /// The parent of each template as it was at the first load, since later loads do not overwrite
    /// an entry. Templates may share a parent.
    /// </summary>
    private readonly Dictionary<SceneObject, SceneObject> parentByBlueprint = [];
    private List<RepositoryItem> inventoryItems = [];
    private RepositoryItem? activeInventoryItem;
    private TabButtons<RepositoryItem>? inventoryItemsTabs;

    /// <summary>Another store is open.</summary>
    public event Action<RepositoryItem>? OnInventoryChanged;

    /// <summary>
    /// The given stores become the whole list: after a call with A and another with B, only B is
    /// left. Load reads the list, so the call has to come first.
    /// </summary>
    public void AddInventoryItems(IEnumerable<RepositoryItem> repositories) => inventoryItems = [.. repositories];

    public void RemoveInventoryItems(IEnumerable<RepositoryItem> repositories) => inventoryItems = [.. inventoryItems.Except(repositories)];

    public void SetActiveInventory(RepositoryItem repository)
    {
        // Opening the open store again does nothing, so its cards are not redrawn by this either.
        if (repository == activeInventoryItem)
            return;
        activeInventoryItem = repository;
        inventoryItemsTabs?.SetActiveData(repository);
        // Listeners are called when the new store is already noted but the cards still show the
        // old one.
        OnInventoryChanged?.Invoke(repository);
        I18nPlaceholders["title"] = repository.Definition.LocalizationTag.ToI18nPlaceholder();
        ShowCards(repository);
        HandlePreloadComplete();
    }

    /// <summary>Opens the tab that is being clicked.</summary>
    public void OnSelectInventory()
    {
        // The clicked button is known only while its click is handled. A button that belongs to no
        // store is ignored.
        if (UiButton.Current is { } button && inventoryItemsTabs?.GetDataByButton(button.Object) is { } repository)
            SetActiveInventory(repository);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        inventoryItemsTabs = new(CategoryActiveButtons, CategoryInactiveButtons, inventoryItems);
        // Has to run before the templates are hidden. Templates that are not assigned are left
        // out, and TryAdd lets a second load pass over those already noted.
        foreach (var template in new[] { ItemBlueprint, LimitedItemBlueprint, TileObjectBlueprint }.OfType<SceneObject>())
            parentByBlueprint.TryAdd(template, template.Parent!);
        ScenicUIHelper.HideBlueprints(ItemBlueprint, LimitedItemBlueprint, TileObjectBlueprint);
        SetupItemTabs();
        // Without stores no tab is opened, and neither cards nor the empty hint are touched.
        if (inventoryItems is [var first, ..])
            SetActiveInventory(first);
        LoadContent();
    }

    public override void Unload()
    {
        base.Unload();
        foreach (var parent in parentByBlueprint.Values)
            parent.DestroyAllChildren();
        // The cards are destroyed, so keeping them here would make the next load reuse dead
        // objects. The open store is forgotten too, or SetActiveInventory would return early when
        // the next load opens the same one.
        gridItemByRootDefinition.Clear();
        (inventoryItemsTabs, activeInventoryItem) = (null, null);
    }

    protected override void OnCreate()
    {
        foreach (var tab in CategoryActiveButtons)
            tab.Get<UiButton>()?.Clicked.Add(OnSelectInventory);
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    private void SetupItemTabs()
    {
        // Store and tab are paired by position, once for each set of tabs, and pairing ends with
        // the shorter list: of three stores and two tabs, the third store gets none.
        foreach (var (store, tab) in inventoryItems.Zip(CategoryActiveButtons).Concat(inventoryItems.Zip(CategoryInactiveButtons)))
        {
            I18nPlaceholders name = new() { ["name"] = store.Definition.LocalizationTag.ToI18nPlaceholder() };
            foreach (var label in tab.GetAllBelow<WidgetLabel>(inactive: true))
                label.AppendPlaceholders(name);
            foreach (var sprite in tab.GetAllBelow<WidgetSprite>(inactive: true))
                sprite.SetContent(store.Definition.Asset);
        }
    }

    /// <summary>
    /// Items of one definition share a card, and the last of them stands for the kind. The sort
    /// keeps the order among equals: amounts of 0 for A, 5 for B and 3 for C give B, C, A.
    /// </summary>
    private void ShowCards(RepositoryItem repository)
    {
        foreach (var card in gridItemByRootDefinition.Values)
            card.SetActive(false);

        // What has run out comes last, so that the player need not search for what is there.
        var kinds = repository.GetCompleteStock().Distinct().GroupBy(item => item.Definition!)
            .Select(kind => (Item: kind.Last(), Amount: GetAmount(kind))).OrderBy(kind => kind.Amount <= 0).ToList();
        // The name carries the position as three digits, "000", "001" and so on, so sorting by
        // name gives the same order up to 999. Reused cards are renamed, as their place differs
        // from store to store.
        foreach (var (index, (item, amount)) in kinds.Index())
            ShowCard(item, amount).Name = $"{index:000}";

        // Kinds are counted, not amounts: a store whose only resource has run out still shows its
        // card and no hint.
        EmptyHint?.SetActive(kinds.Count == 0);
        ItemsPanel?.VerticalBar?.Object.SetActive(kinds.Count > 0);
        // Distinct keeps a parent shared by several templates from being laid out and animated
        // more than once.
        foreach (var parent in parentByBlueprint.Values.Distinct())
        {
            parent.Get<UIRepositionGrid>()?.Reposition();
            parent.Get<UiEntrance>()?.Play();
        }
        ItemsPanel?.ResetPosition();
    }

    /// <summary>
    /// A resource is one item however much there is of it, so its amount comes from the resource
    /// stock. Of other kinds the items are counted: three equal tile objects give 3.
    /// </summary>
    private long GetAmount(IGrouping<RootDefinition, RootItem> kind) =>
        kind.Key is ResourceDefinition resource ? Facade.ItemManager.Resources.GetStock(resource) : kind.Count();

    /// <summary>
    /// The template is chosen only when the card is made: a resource with a maximum gets the
    /// limited one, a tile object its own, the rest the plain one. The chosen template has to be
    /// assigned, or the lookup of its parent fails.
    /// </summary>
    private SceneObject ShowCard(RootItem item, long amount)
    {
        var definition = item.Definition!;
        if (!gridItemByRootDefinition.TryGetValue(definition, out var card))
        {
            var template = definition is ResourceDefinition resource && resource.HasStockMaxLimit() ? LimitedItemBlueprint
                : item is TileObjectItem ? TileObjectBlueprint : ItemBlueprint;
            card = gridItemByRootDefinition[definition] = ScenicUIHelper.CreateChild(parentByBlueprint[template!], template);
        }

        card.SetActive(true);
        // Set at each showing, because the card outlives the item: once that one is placed,
        // another of its kind stands for it.
        foreach (var button in card.GetAllBelow<ButtonCustomEvent>(inactive: true))
            button.ObjectParameter = item;
        foreach (var container in card.GetAllBelow<DialogueRootItemContainer>(inactive: true))
        {
            container.SetItem(item, amount);
            container.Load(Facade);
        }
        foreach (var icon in card.GetAllBelow<DialogueDefinitionIconContainer>(inactive: true))
        {
            icon.SetDefinition(definition);
            icon.Load(Facade);
        }
        return card;
    }
}

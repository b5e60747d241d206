namespace Tormelin;

/// <summary>
/// A shelf, "category_name", with a cell for each offer. The filters and customizers beside it give each offer a tag, which names
/// its template; an offer whose tag has none gets no cell. Cells come a screenful a frame and are kept for the next opening.
/// </summary>
public abstract partial class DialogueShopCategoryBase : DialogueBase, IScenicShopOfferCategoriesProcessor
{
    /// <summary>Has a <see cref="UIBlueprint"/> of <see cref="DialogueShopOfferContainer"/>s beside it.</summary>
    public UIRepositionGrid? OfferItemsGrid;

    public UiScrollView? OfferItemsPanel;

    /// <summary>Shown where there is no cell.</summary>
    public SceneObject? EmptyHint;

    /// <summary>The window waits for the pictures of one cell more than this; with 0 it appears before its cells.</summary>
    public int ThumbnailsPreloadCount;

    private const int CellsPerFrame = 12;

    private readonly List<(OfferItem Offer, DialogueShopOfferContainer Cell)> cells = [];
    private readonly List<DialogueDefinitionIconContainer> pendingIcons = [];
    private readonly Dictionary<OfferDefinition, (string Tag, DialogueShopOfferContainer Cell)> gridItemCache = [];
    private Queue<KeyValuePair<OfferItem, string>> waitingOffers = [];
    private IReadOnlyCollection<OfferDefinition>? highlightOffers;
    private IReadOnlyCollection<OfferItem> unfilteredOfferItems = [];
    private Transform? scrollTarget;
    private bool isScrollDue;

    public event EventHandler? OnCategoryChanged;

    protected CategoryDefinition? ActiveCategory { get; private set; }

    /// <summary>Gives the window its name.</summary>
    protected abstract CategoryDefinition? MainCategory { get; }

    private UIRepositionGrid Grid => OfferItemsGrid ?? throw new InvalidOperationException($"{this} needs a grid.");

    public virtual void SetOfferCategories(IReadOnlyCollection<CategoryDefinition> categories, IReadOnlyCollection<OfferItem> offerItems)
    {
        CategoryDefinitions.Clear();
        CategoryDefinitions.AddRange(categories);
        unfilteredOfferItems = offerItems;
    }

    public virtual void SetActiveCategory(CategoryDefinition? category) => ActiveCategory = category;

    public void SetHighlightOffers(IReadOnlyCollection<OfferDefinition>? offers) => highlightOffers = offers;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        I18nPlaceholders["category_name"] = MainCategory?.LocalizationTag.ToI18nPlaceholder();
        I18nPlaceholders["category_description"] = $"{MainCategory?.LocalizationTag}_description".ToI18nPlaceholder();
        PrepareCells();
        PrepareTabs();
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Unload()
    {
        base.Unload();
        // Outside of the window they cost the next shelf nothing.
        foreach (var (_, cell) in cells)
            ScenicUIHelper.HideBlueprints(cell.Object);
        cells.Clear();
        waitingOffers.Clear();
        pendingIcons.Clear();
    }

    protected virtual void PrepareTabs()
    {
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        SetActiveOfferItems();
        foreach (var icon in pendingIcons)
            icon.Load(Facade);
        pendingIcons.Clear();
        HandleLoadComplete();
    }

    protected void ChangeCategory(CategoryDefinition category)
    {
        SetActiveCategory(category);
        SetActiveOfferItems();
        Grid.Object.Get<WidgetEntrance>()?.Play();
        OnCategoryChanged?.Invoke(this, EventArgs.Empty);
    }

    private void PrepareCells()
    {
        var templates = Grid.Object.Get<UIBlueprint>()!;
        ScenicUIHelper.HideBlueprints(templates.Blueprints);
        foreach (var (template, tag) in templates.Blueprints.Zip(templates.Tags))
            Pool.Create(template, tag);
        var openTabFirst = CategoryDefinitions.OrderBy(category => category != ActiveCategory);
        waitingOffers = new(openTabFirst.SelectMany(GetFilterOfferItems).DistinctBy(entry => entry.Key.Definition));
        if (ThumbnailsPreloadCount < 1)
            return;

        int preloaded = 0;
        foreach (var cell in AddCells())
        {
            PendingLoadContent.Add(cell);
            bool preload = preloaded <= ThumbnailsPreloadCount
                && cell.OfferItem!.Definition.OfferCategoryDefinitions.Contains(ActiveCategory!);
            preloaded += preload ? 1 : 0;
            if (preload)
                PendingLoadContent.AddRange(IconsOf(cell));
            else
                pendingIcons.AddRange(IconsOf(cell));
        }
    }

    /// <returns>The cells of this frame; they have not loaded yet.</returns>
    private List<DialogueShopOfferContainer> AddCells()
    {
        List<DialogueShopOfferContainer> added = [];
        while (added.Count < CellsPerFrame && waitingOffers.TryDequeue(out var next))
        {
            var (offer, tag) = next;
            if (GetCell(offer.Definition, tag) is not { } cell)
                continue;

            cells.Add((offer, cell));
            added.Add(cell);
            cell.Object.Name = $"{cells.Count:000}";
            cell.SetOffer(offer);
            cell.SetEvent(offer);
            IconsOf(cell).ForEach(icon => icon.SetDefinition(offer.Definition));
        }

        return added;
    }

    private static List<DialogueDefinitionIconContainer> IconsOf(DialogueShopOfferContainer cell) =>
        cell.Object.GetAllBelow<DialogueDefinitionIconContainer>(inactive: true);

    private DialogueShopOfferContainer? GetCell(OfferDefinition offer, string tag)
    {
        if (gridItemCache.TryGetValue(offer, out var known) && known.Tag == tag)
        {
            known.Cell.Transform.SetParent(Grid.Transform);
            known.Cell.Object.ResetTransform();
            return known.Cell;
        }

        if (gridItemCache.Remove(offer))
            Pool.Destroy(known.Cell.Object);
        if (Pool.Dequeue(tag, Grid.Object) is not { } item)
            return null;

        var cell = item.Get<DialogueShopOfferContainer>()
            ?? throw new InvalidOperationException($"{item}: a cell needs a {nameof(DialogueShopOfferContainer)}.");
        gridItemCache[offer] = (tag, cell);
        return cell;
    }

    private OrderedDictionary<OfferItem, string> GetFilterOfferItems(CategoryDefinition? category)
    {
        if (category == null || Object.GetAll<DialogueShopFilterDefault>().FirstOrDefault(Supports) is not { } filter)
            return [];

        var tags = filter.FilterOfferItems(
            [.. unfilteredOfferItems.Where(offer => offer.Definition.OfferCategoryDefinitions.Contains(category))], Facade);
        foreach (var customizer in Object.GetAll<DialogueShopOfferCustomizerBase>())
            customizer.Customize(tags, Facade);
        return tags;

        bool Supports(DialogueShopFilterDefault candidate) => candidate.SupportsCategory(category);
    }

    private void SetActiveOfferItems()
    {
        var shown = GetFilterOfferItems(ActiveCategory);
        Transform? target = null;
        foreach (var (offer, cell) in cells)
        {
            bool isShown = shown.ContainsKey(offer), isMarked = isShown && highlightOffers?.Contains(offer.Definition) == true;
            cell.SetState(isMarked ? DialogueShopOfferContainer.State.Highlight : DialogueShopOfferContainer.State.Normal);
            cell.Object.SetActive(isShown);
            if (isMarked)
                target ??= cell.Transform;
        }

        EmptyHint?.SetActive(waitingOffers.Count == 0 && !cells.Exists(entry => entry.Cell.Object.ActiveSelf));
        scrollTarget = target;
        isScrollDue = true;
        Grid.Reposition();
    }

    protected override void OnUpdate()
    {
        // The frame in which the window appears has enough to do.
        if (waitingOffers.Count == 0 || isScrollDue)
            return;

        bool isTabFilling = false;
        foreach (var cell in AddCells())
        {
            cell.Load(Facade);
            foreach (var icon in IconsOf(cell))
                icon.Load(Facade);
            isTabFilling |= cell.OfferItem!.Definition.OfferCategoryDefinitions.Contains(ActiveCategory!);
        }

        SetActiveOfferItems();
        // The player may have begun to scroll while the other tabs fill.
        isScrollDue = isTabFilling;
    }

    protected override void OnLateUpdate()
    {
        // The list can be measured only once the window is shown.
        if (!isScrollDue || OfferItemsPanel is not { } view)
            return;

        isScrollDue = false;
        view.UpdateBars(recalculate: true);
        view.ResetPosition();
        if (scrollTarget != null)
            view.SpringTo(scrollTarget);
    }
}

namespace Tormelin;

/// <summary>
/// Keeps a tree and a stack of windows for each shop. The tree decides what happens; the mediator hands it every event and
/// opens and closes windows for it.
/// </summary>
public sealed class ScenicShopMediator(
    Func<ScenicShopMediator, string, InherenceDefinition, IScenicPopupShopOverview> overviewComponentDelegate,
    Func<ScenicShopMediator, string, IScenicPopupShopOfferCategories> categoryComponentDelegate,
    Func<ScenicShopMediator, string, IScenicPopupShopOfferItem> offerComponentDelegate,
    Func<UIShopBehaviourBase> behaviourDelegate) : ScenicMediator<ScenicShopMediator>
{
    private readonly Dictionary<InherenceDefinition, QueuedTreeExecuter> trees = [];
    private readonly Dictionary<InherenceDefinition, Stack<IScenicPopupShop>> stacks = [];
    private IScenicPopupShop? viewComponentInProgress;

    /// <summary>For each shop the categories of the offers that it asked for last.</summary>
    public Dictionary<InherenceDefinition, List<CategoryDefinition>> CurrentCategories { get; } = [];

    public override void OnRegister()
    {
        base.OnRegister();
        View.RegisterObserver(this, [ScenicShopEventNotification.ID, OfferCreatedNotification.ID, OfferUpdatedNotification.ID]);
    }

    public override void Load()
    {
        foreach (var shop in Facade.DefinitionManager.Inherences.Entries.Where(entry => entry.Family == Family.InherenceShop))
        {
            var behaviour = behaviourDelegate();
            (behaviour.Mediator, behaviour.ShopDefinition) = (this, shop);
            trees[shop] = QueuedTreeExecuter.For(behaviour.Composite);
            stacks[shop] = [];
        }

        OnLoadFinished();
    }

    public override void Unload()
    {
        CurrentCategories.Clear();
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is not ScenicShopEventNotification request)
        {
            var context = new NotificationEvent(notification);
            foreach (var tree in trees.Values)
                tree.Tick(context);
        }
        else if (request.ShopDefinition != null && trees.TryGetValue(request.ShopDefinition, out var tree))
        {
            tree.Tick(new ViewEventArguments(request.Event, request.Parameter, request.ObjectParameters));
        }
    }

    public void OpenShopOverview(IReadOnlyCollection<CategoryDefinition> categories, InherenceDefinition shop, string asset) =>
        Push(shop, () => overviewComponentDelegate(this, asset, shop))?.LoadCategoryDefinitions(categories);

    public void OpenShopCategory(CategoryDefinition? activeCategory, IReadOnlyCollection<CategoryDefinition> categories,
        IReadOnlyCollection<OfferItem> offerItems, InherenceDefinition shop, string asset, OfferDefinition[]? highlightOffers) =>
        Push(shop, () => categoryComponentDelegate(this, asset))?.LoadCategory(activeCategory, categories, offerItems, highlightOffers);

    public void OpenShopItem(OfferItem offerItem, InherenceDefinition shop, string asset) =>
        Push(shop, () => offerComponentDelegate(this, asset))?.LoadOfferItem(offerItem);

    /// <summary>Closes the front window, unless one is still loading.</summary>
    public void Back(InherenceDefinition shop)
    {
        if (viewComponentInProgress != null || !stacks.TryGetValue(shop, out var stack))
            return;

        Pop(stack);
        // The purse may have changed meanwhile.
        if (stack.TryPeek(out var front))
            front.Refresh();
    }

    public void Close(InherenceDefinition shop)
    {
        while (stacks.GetValueOrDefault(shop) is { Count: > 0 } stack)
            Pop(stack);
    }

    /// <summary>Whether another window of its shop lies below this one.</summary>
    public bool IsStacked(IScenicPopupShop window) => stacks.Values.Any(stack => stack.SkipLast(1).Contains(window));

    /// <summary>The window that was opened last has loaded.</summary>
    public void Unlock() => viewComponentInProgress = null;

    /// <summary>Has the offer bought; where some of it would find no room, the player is asked first.</summary>
    public void CheckExceedsLimit(OfferItem offerItem, object? owner)
    {
        if (owner is not InherenceDefinition shop || !trees.TryGetValue(shop, out var tree))
            return;

        if (offerItem.ExceedLimitAmount < 1)
        {
            tree.Tick(new ViewEventArguments(ViewEventAction.Buy, "", offerItem));
            return;
        }

        var texts = Facade.I18nManager;
        I18nPlaceholders values = new()
        {
            { "name", texts.GetText(offerItem.Definition.OfferedDefinition!.LocalizationTag) },
            { "amount_exceed", offerItem.ExceedLimitAmount },
        };
        View.SendNotification(new ScenicOpenPromptNotification(new ScenicPromptSimpleViewComponent(
            Facade,
            "popup_prompt_generic_apply_cancel_no_icon",
            i18nPlaceholders: new()
            {
                { "title", texts.GetFormatted("ui_popup_offer_limit_exceeds_title", values) },
                { "message", texts.GetFormatted("ui_popup_offer_limit_exceeds_info", values) },
                { "button_apply", texts.GetText("ui_button_yes") },
                { "button_cancel", texts.GetText("ui_button_no") },
            },
            callback: (_, answer) => tree.Tick(new ViewEventArguments(
                answer.Event == ViewEventAction.Apply ? ViewEventAction.Buy : ViewEventAction.Back, "", offerItem)))));
    }

    private T? Push<T>(InherenceDefinition shop, Func<T> create)
        where T : class, IScenicPopupShop
    {
        if (viewComponentInProgress != null || !stacks.TryGetValue(shop, out var stack))
            return null;

        var window = create();
        viewComponentInProgress = window;
        stack.Push(window);
        window.OnEvent += HandleShopEvent;
        window.OnLoadFailedEvent += _ => Pop(stack);
        return window;
    }

    private void Pop(Stack<IScenicPopupShop> stack)
    {
        if (!stack.TryPop(out var window))
            return;

        // A window that is closed while it loads never reports.
        if (window == viewComponentInProgress)
            Unlock();
        window.Dispose();
    }

    private void HandleShopEvent(object sender, ViewEventArguments arguments)
    {
        if (stacks.FirstOrDefault(entry => entry.Value.Contains(sender)).Key is { } shop)
            trees[shop].Tick(arguments with { ObjectParameter = new[] { arguments.ObjectParameter } });
    }
}

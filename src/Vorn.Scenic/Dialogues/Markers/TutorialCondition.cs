namespace Vorn.Scenic;

/// <summary>
/// Shows a marker while the tutorial points at its <see cref="Section"/> and the dialogue above is about one of the tutorial's
/// targets. It looks every frame, so its own object should stay on and <see cref="ConditionBase.Children"/> name the marker.
/// </summary>
public sealed class TutorialCondition : ConditionBase
{
    public UISection Section;

    private static readonly HashSet<UISection> activeSections = [];
    private static readonly HashSet<uint> targetDefinitionIds = [], categoryDefinitionIds = [];

#pragma warning disable CA1044 // each adds to a set, so there is no single value to read
    /// <summary>A further category to point at; 0 forgets all.</summary>
    public static uint CategoryDefinitionId
    {
        set => AddOrClear(categoryDefinitionIds, value);
    }

    /// <summary>A further thing to point at; 0 forgets all.</summary>
    public static uint TargetDefinitionId
    {
        set => AddOrClear(targetDefinitionIds, value);
    }
#pragma warning restore CA1044

    /// <returns>Whether it was a target.</returns>
    public static bool UnsetTargetDefinitionId(uint id) => targetDefinitionIds.Remove(id);

    public static void SetSections(params UISection[] sections) => activeSections.UnionWith(sections);

    public static void UnsetSections(params UISection[] sections) => activeSections.ExceptWith(sections);

    /// <summary>Also forgets the targets and categories.</summary>
    public static void ResetSections()
    {
        activeSections.Clear();
        targetDefinitionIds.Clear();
        categoryDefinitionIds.Clear();
    }

    /// <summary>Switches the marker directly, as the tutorial does for the buttons of the main screen.</summary>
    public void SetState(bool state)
    {
        Object.SetActive(state);
        foreach (var child in Children)
            child.SetActive(state);
    }

    protected override void OnUpdate()
    {
        // Switching has the lists above laid out anew, so it is left for changes.
        if (Test() is { } result && result != Result)
            Evaluate();
    }

    protected override bool? Test()
    {
        if (ParentContent is not { HasFacade: true } dialogue || Section is UISection.ShopHudButton or UISection.QuestBookHudButton
            or UISection.NewsHudButton or UISection.MoveToolHudButton)
        {
            return null;
        }

        return !activeSections.Contains(Section) ? false : Section switch
        {
            UISection.ShopPopupCategory or UISection.ShopPopupSubCategory =>
                IsAmong(categoryDefinitionIds, (dialogue as ICategoryContent)?.CategoryDefinition),
            UISection.ShopPopupOffer or UISection.ShopPopupBuyButton =>
                IsTarget((dialogue as IOfferContent)?.OfferItem?.Definition.OfferedDefinition),
            UISection.PromptOfferBuyButton => IsTarget((dialogue as DialoguePromptPurchase)?.OfferItem?.Definition.OfferedDefinition),
            UISection.InfoPopupConstructionBoostButton or UISection.InfoPopupProducingBoostButton or UISection.InfoPopupUpgradeButton =>
                IsTarget((dialogue as ITileObjectContent)?.TileObjectItem?.Definition),
            UISection.PromptDestructButton => IsTarget((dialogue as DialoguePromptDestructing)?.OfferOwner?.Definition),
            UISection.QuestBookItem => IsTarget((dialogue as IQuestContent)?.QuestItem?.Definition),
            UISection.CraftingPopupProduceButton => IsOwnedByTarget((dialogue as DialogueOfferItemStatesContainer)?.OfferItem),
            UISection.PromptCertificateDeficiencyButton => true,
            _ => false,
        };
    }

    private static bool? IsTarget(RootDefinition? definition) => IsAmong(targetDefinitionIds, definition);

    private static bool? IsAmong(HashSet<uint> ids, RootDefinition? definition) => definition == null ? null : ids.Contains(definition.Id);

    private static bool? IsOwnedByTarget(OfferItem? offer) =>
        offer?.Definition.OfferOwnerDefinitions.Any(owner => targetDefinitionIds.Contains(owner.Id));

    private static void AddOrClear(HashSet<uint> ids, uint id)
    {
        if (id == 0)
            ids.Clear();
        else
            ids.Add(id);
    }
}

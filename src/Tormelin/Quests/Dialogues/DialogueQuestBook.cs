namespace Tormelin;

/// <summary>
/// Lists quests: new ones first, then those that are done, then those under way. The <see cref="UIBlueprint"/> of the grid has
/// the templates "new", "yield" and "pending". A few quests fill the page with larger ones.
/// </summary>
public sealed class DialogueQuestBook : DialogueStoryBase, IScenicQuestListProcessor
{
    private const int MostLarge = 3;

    public UIRepositionGrid ItemsGrid = null!;

    /// <summary>The same templates, for up to three quests.</summary>
    public UIBlueprint LargeEntries = null!;

    private IReadOnlyList<QuestItem> questItems = [];

    public void SetQuests(IReadOnlyList<QuestItem> questItems) => this.questItems = questItems;

    public override void Refresh()
    {
        base.Refresh();
        Object.GetBelow<UiScrollView>()?.ResetPosition();
    }

    public override void Unload()
    {
        base.Unload();
        Clear(ItemsGrid);
    }

    protected override void Prepare()
    {
        var small = ItemsGrid.Object.Get<UIBlueprint>()!;
        ScenicUIHelper.HideBlueprints([.. small.Blueprints, .. LargeEntries.Blueprints]);
        var listed = questItems.Where(quest => GetTemplate(quest).Tag != null).ToList();
        var templates = listed.Count <= MostLarge ? LargeEntries : small;
        int count = 0;
        foreach (var quest in listed.OrderBy(quest => quest.Definition.Asset, StringComparer.Ordinal))
        {
            var (tag, group) = GetTemplate(quest);
            var entry = AddCell<DialogueQuestContainer>(ItemsGrid, templates.GetBlueprint(tag!));
            entry.Object.Name = $"{group}{++count:000}";
            entry.SetQuest(quest);
            entry.Object.GetAllBelow<WidgetSprite>(inactive: true).ForEach(sprite => sprite.SetContent(quest.Definition.Asset));
        }

        ItemsGrid.Reposition();
    }

    /// <summary>None for a quest that the book keeps to itself.</summary>
    private static (string? Tag, char Group) GetTemplate(QuestItem quest) => quest switch
    {
        { Definition: { IsQuestHidden: true, AwaitsConfirmation: false } } => default,
        { ViewState: QuestViewState.Unaccepted } => ("new", 'A'),
        { ViewState: QuestViewState.Yield } => ("yield", 'B'),
        { ViewState: QuestViewState.Running } => ("pending", 'C'),
        _ => default,
    };
}

namespace Tormelin;

/// <summary>
/// Lists quests: new ones first, then those that are done, then those under way. The <see cref="UIBlueprint"/> of the grid has
/// the templates "new", "yield" and "pending".
/// </summary>
public sealed class DialogueQuestBook : DialogueStoryBase, IScenicQuestListProcessor
{
    public UIRepositionGrid ItemsGrid = null!;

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
        var templates = ItemsGrid.Object.Get<UIBlueprint>()!;
        ScenicUIHelper.HideBlueprints(templates.Blueprints);
        int count = 0;
        foreach (var quest in questItems.OrderBy(quest => quest.Definition.Asset, StringComparer.Ordinal))
        {
            var (tag, group) = quest.ViewState switch
            {
                QuestViewState.Unaccepted => ("new", 'A'),
                QuestViewState.Yield => ("yield", 'B'),
                QuestViewState.Running => ("pending", 'C'),
                _ => default,
            };
            if (tag == null || quest.Definition is { IsQuestHidden: true, AwaitsConfirmation: false })
                continue;

            var entry = AddCell<DialogueQuestContainer>(ItemsGrid, templates.GetBlueprint(tag));
            entry.Object.Name = $"{group}{++count:000}";
            entry.SetQuest(quest);
            entry.Object.GetAllBelow<WidgetSprite>(inactive: true).ForEach(sprite => sprite.SetContent(quest.Definition.Asset));
        }

        ItemsGrid.Reposition();
    }
}

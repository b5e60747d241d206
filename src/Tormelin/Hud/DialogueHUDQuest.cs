namespace Tormelin;

/// <summary>A window at the edges of the screen with the mark on the book, which moves while a quest is new or done.</summary>
public sealed class DialogueHUDQuest : DialogueHudBase, IScenicQuestStateProcessor
{
    /// <summary>The mark's pictures; without a name there is no mark.</summary>
    public string StateUnacceptedAsset = "", StateUpdatedAsset = "", StateYieldAsset = "", StatePending = "";

    /// <summary>Holds the mark's <see cref="WidgetSprite"/>s and tweens.</summary>
    public SceneObject? IconContainer;

    private readonly SortedDictionary<long, QuestViewState> questStates = [];
    private int totalQuests;

    public void SetQuestState(QuestItem questItem, QuestViewState previousViewState)
    {
        if (questItem.Definition.Family != Family.QuestStory)
            return;

        totalQuests = Facade.ItemManager.Quests.GetSnapshot().Count(quest => quest is
        {
            Definition.Family: Family.QuestStory,
            ViewState: QuestViewState.Unaccepted or QuestViewState.Running or QuestViewState.Yield,
        });
        if (previousViewState == questItem.ViewState)
            return;

        questStates.Remove(questItem.Id);
        if (questItem.ViewState is QuestViewState.Yield or QuestViewState.Unaccepted)
            questStates.Add(questItem.Id, questItem.ViewState);
        ShowState();
    }

    public void ResetState()
    {
        questStates.Clear();
        ShowState();
    }

    private void ShowState()
    {
        if (questStates.Count == 0)
        {
            ShowIcon(totalQuests > 0 ? StatePending : "", highlight: false);
            return;
        }

        string name = questStates.First().Value switch
        {
            QuestViewState.Yield => StateYieldAsset,
            QuestViewState.Unaccepted => StateUnacceptedAsset,
            _ => StateUpdatedAsset,
        };
        ShowIcon(name, highlight: true);
    }

    private void ShowIcon(string name, bool highlight)
    {
        if (IconContainer == null)
            return;

        bool isShown = name.Length > 0;
        foreach (var sprite in IconContainer.GetAllBelow<WidgetSprite>(inactive: true))
        {
            sprite.Object.SetActive(isShown);
            if (isShown)
                sprite.SetContent(name);
        }

        foreach (var tween in IconContainer.GetAllBelow<Tween>(inactive: true))
        {
            tween.Reset();
            tween.Enabled = isShown && highlight;
        }
    }
}

namespace Tormelin;

/// <summary>The content of a window that lists quests.</summary>
public interface IScenicQuestListProcessor
{
    void SetQuests(IReadOnlyList<QuestItem> questItems);
}

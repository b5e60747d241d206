namespace Tormelin;

/// <summary>The content of a window that shows whether a quest wants the player's attention.</summary>
public interface IScenicQuestStateProcessor
{
    void SetQuestState(QuestItem questItem, QuestViewState previousViewState);

    /// <summary>The player has looked into the book.</summary>
    void ResetState();
}

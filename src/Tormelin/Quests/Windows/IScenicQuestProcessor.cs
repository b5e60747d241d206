namespace Tormelin;

/// <summary>A window, or a part of one, that shows one quest.</summary>
public interface IScenicQuestProcessor
{
    void SetQuest(QuestItem questItem);
}

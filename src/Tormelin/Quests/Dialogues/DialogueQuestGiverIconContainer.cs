namespace Tormelin;

/// <summary>Shows the face of the person who tells a quest.</summary>
public sealed class DialogueQuestGiverIconContainer : DialogueTextureContainerBase, IScenicQuestProcessor
{
    /// <summary>The end of the picture's name: "_joy" or "_wonder".</summary>
    public string Mood = "";

    private QuestItem? questItem;

    public void SetQuest(QuestItem questItem) => this.questItem = questItem;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        LoadTexture(questItem == null ? "" : $"Icons/{questItem.Definition.Asset}{Mood}");
    }
}

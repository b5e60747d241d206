namespace Tormelin;

/// <summary>Drives the list of the story's quests. The player waits until it is there.</summary>
public sealed class ScenicQuestBookViewComponent(ScenicViewProxy facade, string asset)
    : ScenicPromptViewComponentBase(facade, "popup_" + asset)
{
    public void Open()
    {
        WindowManager.AddPendingLoad(this);
        Load();
    }

    protected override void OnLoadComplete()
    {
        Window.GetProcessor<IScenicQuestListProcessor>()
            .SetQuests([.. Facade.ItemManager.Quests.GetSnapshot().Where(quest => quest.Definition.Family == Family.QuestStory)]);
        base.OnLoadComplete();
        WindowManager.RemovePendingLoad(this);
    }

    protected override void Dispose(bool disposing)
    {
        WindowManager.RemovePendingLoad(this);
        base.Dispose(disposing);
    }
}

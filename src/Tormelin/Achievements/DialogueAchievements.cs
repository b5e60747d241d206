/*
 * Shows one row per achievement quest, cloned from the finished or the unfinished template. Load
 * keeps the container and hides the templates before the content loads; OnContentLoaded then
 * builds the rows and reports both completions. Unload empties the container again.
 */
namespace Tormelin;

/// <summary>A row for each award that is not hidden, made where the template of the finished ones stands.</summary>
public sealed class DialogueAchievements : DialogueBase
{
    public DialogueAchievementItem? AchievementUnfinishedBlueprint, AchievementFinishedBlueprint;

    private SceneObject? parentObject;

    public override void Load(ScenicViewProxy facade)
    {
        // Read before HideBlueprints touches the templates, and kept for later loads and for
        // Unload.
        parentObject ??= AchievementFinishedBlueprint!.Object.Parent;
        ScenicUIHelper.HideBlueprints(AchievementUnfinishedBlueprint?.Object, AchievementFinishedBlueprint?.Object);
        base.Load(facade);
        LoadContent();
    }

    public override void Unload()
    {
        base.Unload();
        parentObject?.DestroyAllChildren();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        CreateItems(parentObject!);
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    private void CreateItems(SceneObject parent)
    {
        var world = Facade.ItemManager;
        // Quests without tasks are left out: All below would be true for them and show them as
        // finished.
        var achievements = world.Quests
            .Where(quest => quest.Definition is { Family: Family.QuestAchievement, IsQuestHidden: false, QuestObserveTasks.IsEmpty: false })
            .OrderBy(quest => quest.Definition.SortIndex);
        foreach (var (index, quest) in achievements.Index())
        {
            // Judged by the tasks since the quest's start, not by its view state; one open task
            // makes the row unfinished.
            bool isFinished = quest.Definition.QuestObserveTasks.All(tier => tier.IsCompleted(world, quest.QuestTimeStart));
            var template = isFinished ? AchievementFinishedBlueprint : AchievementUnfinishedBlueprint;
            var row = ScenicUIHelper.CreateChild(parent, template!.Object).Get<DialogueAchievementItem>()!;
            // Index 7 becomes "00007", so names sorted as text keep the order of SortIndex.
            row.Object.Name = $"{index:00000}";
            row.SetAchievement(quest, Facade);
            row.Load(Facade);
        }
        parent.Get<UIRepositionGrid>()?.Reposition();
        foreach (var view in Object.GetAllBelow<UiScrollView>(inactive: true))
            view.ResetPosition();
    }
}

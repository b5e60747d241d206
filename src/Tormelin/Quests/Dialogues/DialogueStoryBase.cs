namespace Tormelin;

/// <summary>A dialogue of quests and rewards: it fills itself, and has loaded when the dialogues that it queued have.</summary>
public abstract class DialogueStoryBase : DialogueBase
{
    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        Prepare();
        HandlePreloadComplete();
        LoadContent();
    }

    /// <summary>Fills the texts' values and the lists.</summary>
    protected abstract void Prepare();

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }

    /// <summary>A copy of the template as the grid's last entry; its dialogue loads with this one.</summary>
    protected T AddCell<T>(UIRepositionGrid grid, SceneObject? template)
        where T : DialogueBase
    {
        var item = ScenicUIHelper.CreateChild(grid.Object, template);
        item.Name = $"{grid.Transform.Count - 1:000}";
        var cell = item.Get<T>() ?? throw new InvalidOperationException($"{template}: an entry needs a {typeof(T).Name}.");
        PendingLoadContent.Add(cell);
        return cell;
    }

    /// <summary>One <see cref="DialogueRewardItemContainer"/> for each reward that the player may know of.</summary>
    protected void AddRewards(UIRepositionGrid? grid, SceneObject? template, IEnumerable<RewardDefinition> rewards)
    {
        if (grid == null)
            return;

        ScenicUIHelper.HideBlueprints(template);
        foreach (var reward in rewards.GetPublic(Facade.ItemManager))
            AddCell<DialogueRewardItemContainer>(grid, template).SetAmount(reward);
        grid.Reposition();
    }

    /// <summary>Empties a list and stops its scrolling.</summary>
    protected static void Clear(UIRepositionGrid? grid)
    {
        grid?.DestroyChildren();
        grid?.Object.GetAbove<UiScrollView>(inactive: true)?.StopMomentum();
    }
}

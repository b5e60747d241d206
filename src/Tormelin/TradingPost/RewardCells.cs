namespace Tormelin;

/// <summary>Copies of a template in its place, one for each reward. They are used again; those left over are hidden.</summary>
internal sealed class RewardCells
{
    private readonly List<DialogueContainerReward> cells = [];
    private readonly SceneObject template, parent;

    public RewardCells(DialogueContainerReward blueprint)
    {
        (template, parent) = (blueprint.Object, blueprint.Object.Parent!);
        ScenicUIHelper.HideBlueprints(template);
    }

    /// <param name="rewards">A sorted grid orders the cells by their names.</param>
    public void Show(ScenicViewProxy facade, IReadOnlyList<(string Name, Action<DialogueContainerReward> Fill)> rewards)
    {
        while (cells.Count < rewards.Count)
            cells.Add(ScenicUIHelper.CreateChild(parent, template).Get<DialogueContainerReward>()!);
        foreach (var (i, cell) in cells.Index())
        {
            if (i < rewards.Count)
            {
                cell.Object.Name = rewards[i].Name;
                rewards[i].Fill(cell);
                cell.Load(facade);
            }

            ScenicUIHelper.SetActive(cell.Object, i < rewards.Count);
        }
    }
}

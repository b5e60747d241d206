namespace Vorn.Scenic;

/// <summary>Stands below a building and shows its own sprite as long as the building is broken.</summary>
public sealed class TileObjectRubble : SceneScript
{
    private TileObjectDisplayObject building = null!;
    private SpriteRenderer sprite = null!;

    protected override void OnCreate()
    {
        building = Object.GetAbove<TileObjectDisplayObject>(inactive: true)!;
        sprite = Object.Get<SpriteRenderer>()!;
        OnUpdate();
    }

    protected override void OnUpdate() =>
        sprite.Enabled = building.Model?.ViewState is TileObjectViewState.WaitForRepair or TileObjectViewState.Repairing;
}

namespace Vorn.Scenic;

public abstract partial class IngameObjectsViewComponent
{
    private readonly List<IngameObject> shownObjects = [];
    private SceneObject? holder;

    /// <summary>In the order in which they appeared.</summary>
    private protected IReadOnlyList<IngameObject> ShownObjects => shownObjects;

    /// <summary>Where it is drawn, and what it does as it appears.</summary>
    private protected abstract void OnShown(IngameObject shown, IngameObjectRequest request);

    /// <summary>A thing that goes by itself has had its time.</summary>
    private protected virtual void OnExpired(IngameObject shown)
    {
    }

    private protected static ISpriteBehaviour? BehaviourOf(IngameObject shown) =>
        shown.DisplayObject.Transform.Object.Get<ISpriteBehaviour>();

    private SceneObject Place(SceneObject blueprint)
    {
        if (holder is not { Exists: true })
            holder = new SceneObject($"_{GetType().Name}");
        return blueprint.Clone(holder);
    }

    private void Show(IngameObjectRequest request, IngameObjectPool pool, IDisplayObject? parent)
    {
        var sceneObject = pool.Take();
        sceneObject.SetActive(true);
        if (request.Content.Length > 0 && request.ParentItem == null)
            sceneObject.GetBelow<UiLabel>(inactive: true)?.Text = request.Content;

        if (request.Data is { } data && sceneObject.Get<IScenicCustomDataProcessor>() is { } processor)
        {
            data["facade"] = facade;
            processor.SetCustomData(data);
        }

        if (!request.IsOneShot)
            Remove(request.ParentItem, request.Id);
        var shown =
            new IngameObject(sceneObject.Get<IDisplayObject>() ?? sceneObject.Add<SpritesDisplayObjectDefault>(), request, parent, pool);
        shownObjects.Add(shown);
        if (request.IsOneShot)
        {
            sceneObject.GetBelow<ConditionTimedDestruction>(inactive: true)?.StartManually(destruct: false, _ =>
            {
                OnExpired(shown);
                Hide(shown);
            });
        }

        OnShown(shown, request);
    }

    private void Remove(IngameObject shown)
    {
        BehaviourOf(shown)?.TriggerEnd();
        Hide(shown);
    }

    private void Hide(IngameObject shown)
    {
        shownObjects.Remove(shown);
        shown.Release();
        shown.Pool.Return(shown.DisplayObject.Transform.Object);
    }
}

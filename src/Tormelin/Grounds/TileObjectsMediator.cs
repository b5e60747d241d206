using Common.Math;

namespace Tormelin;

/// <summary>Shows everything that stands on the playfield.</summary>
internal sealed class TileObjectsMediator(IScenicScene scene) : ScenicMediator<TileObjectsMediator>
{
    public override void Load()
    {
        foreach (var item in Model.Proxy<PlayfieldProxy>()!.ActivePlayfield!.PersistentStock.OfType<TileObjectItem>())
            ScenicTileObjectRepresentationFactory.Load([item], built => Show(item, built.Values.Single()), Facade.ResourceManager);
        OnLoadFinished();
    }

    private void Show(TileObjectItem item, SceneObject sceneObject)
    {
        var displayObject = sceneObject.Get<TileObjectDisplayObject>()!;
        displayObject.SetScene(scene);
        displayObject.SetPosition(new Vector3F(item.PositionTileX, 0, item.PositionTileZ));
        displayObject.SetRotation(TileObjectDisplayObject.ConvertRotation(item.Rotation));
        Facade.RepresentationManager.AddItemRepresentation(item, displayObject);
    }
}

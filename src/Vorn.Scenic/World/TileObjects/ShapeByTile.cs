namespace Vorn.Scenic;

/// <summary>Gives a tree or a rock one of several pictures, the same on the same tile in every run.</summary>
public sealed class ShapeByTile : SceneScript
{
    public string[] Pictures = [];

    protected override void OnEnable() => Object.Get<TileObjectDisplayObject>()!.BecameDirtyEvent += Choose;

    protected override void OnDisable() => Object.Get<TileObjectDisplayObject>()?.BecameDirtyEvent -= Choose;

    private void Choose(IDisplayObject displayObject)
    {
        var tile = ScenicConversionHelper.CommonToTile(displayObject.Position);
        uint hash = ((uint)tile.X * 0x9E3779B1) + ((uint)tile.Z * 0x85EBCA77);
        string picture = Pictures[(hash >> 16) % Pictures.Length];
        foreach (var sprite in Object.GetAllBelow<SpriteRenderer>(inactive: true))
        {
            if (sprite.Sprite != picture && Pictures.Contains(sprite.Sprite))
                sprite.Sprite = picture;
        }
    }
}

using Common.Math;

namespace Vorn.Scenic;

/// <summary>An icon or effect that is shown. One that stays follows its item, the others remain where they began.</summary>
internal sealed class IngameObject
{
    private readonly Vector3F alignment, offset;
    private IDisplayObject? parent;

    public IngameObject(IDisplayObject displayObject, IngameObjectRequest request, IDisplayObject? parent, IngameObjectPool pool)
    {
        (DisplayObject, ParentItem, Id, IsDynamic) = (displayObject, request.ParentItem, request.Id, !request.IsOneShot);
        (Pool, offset) = (pool, request.Offset);
        // Alignments from -1 to 1 become parts of the item's extent.
        alignment = request.Alignment with { Y = (request.Alignment.Y * 0.5f) + 0.5f, Z = (request.Alignment.Z * 0.5f) + 0.5f };
        UpdateParent(parent);
    }

    public IDisplayObject DisplayObject { get; }

    public RootItem? ParentItem { get; }

    public string? Id { get; }

    public bool IsDynamic { get; }

    /// <summary>Takes the object back when it is no longer shown.</summary>
    public IngameObjectPool Pool { get; }

    public void UpdateParent(IDisplayObject? displayObject)
    {
        Release();
        parent = displayObject;
        if (IsDynamic)
            parent?.BecameDirtyEvent += Follow;
        Follow(parent);
    }

    /// <summary>Follows nobody any more.</summary>
    public void Release()
    {
        if (IsDynamic)
            parent?.BecameDirtyEvent -= Follow;
    }

    private void Follow(IDisplayObject? _)
    {
        DisplayObject.SetPosition(GetParentPosition() + offset);
        if (parent != null)
            DisplayObject.Transform.Object.Get<IPerch>()?.SettleOn(parent);
        if (IsDynamic && parent is CharacterDisplayObject figure)
            DisplayObject.Transform.Object.SetActive(!figure.IsLeaving);
    }

    private Vector3F GetParentPosition()
    {
        if (parent != null)
            return parent.Position + new Vector3F(alignment.X * parent.Size.X, alignment.Y * parent.Size.Y, alignment.Z * parent.Size.Z);
        return ParentItem is TileObjectItem tileObject
            ? new(tileObject.PositionTileX, tileObject.Definition.DimensionTileHeight, tileObject.PositionTileZ)
            : default;
    }
}

using Common.Tree;

namespace Vorn.Scenic;

/// <summary>Gives a thing a tree of its own in place of that of its kind.</summary>
public sealed class ScenicTileObjectRegisterBehaviourNotification : CustomViewNotification<ScenicTileObjectRegisterBehaviourNotification>
{
    public required TileObjectItem TileObjectItem;

    /// <summary>The root of the tree.</summary>
    public required Composite<object> Composite;
}

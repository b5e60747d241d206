using System.Numerics;
using Common.Math;

namespace Tormelin;

/// <summary>A figure in the player's hand: it hovers, a little transparent, over everything on the land until it is dropped.</summary>
internal sealed class LiftedObject
{
    // Enough to show the front tiles under a building that fills its footprint; a path that high would seem to lie on the next tile.
    private const float Lift = 0.36f, StreetLift = 0.14f;

    private static readonly Color32 Blocked = new(255, 145, 135, 215);

    private readonly Color32 tint;
    private readonly bool isStreet;
    private readonly IDisplayObject representation;
    private readonly IScenicScene? initialScene;
    private readonly (SpriteRenderer Sprite, Color32 Color, int Queue)[] looks;

    public LiftedObject(IDisplayObject representation, IScenicScene highlightScene)
    {
        (this.representation, initialScene) = (representation, representation.Scene);
        representation.SetScene(highlightScene);
        var material = Assets.Get<Material>("Misc/playfield_tileobject_material");
        (tint, isStreet) = (material.Color, representation.Transform.Object.Get<StreetPaving>() != null);
        var sprites = representation.Transform.Object.GetAllBelow<SpriteRenderer>(inactive: true);
        // The object's shadow stays on the ground, under the yellow tiles.
        looks = [.. sprites.Where(sprite => sprite.Queue != GroundQueue.Shadow).Select(sprite => (sprite, sprite.Color, sprite.Queue))];
        foreach (var (sprite, color, queue) in looks)
            (sprite.Color, sprite.Queue) = (color.Times(tint), queue + material.Queue - Material.DefaultQueue);
    }

    public bool IsValid => representation.IsValid;

    public ViewPlayfieldTile Tile
    {
        get => ScenicConversionHelper.CommonToTile(representation.Position);
        set
        {
            representation.SetPosition(ScenicConversionHelper.TileToCommon(value));
            representation.Transform.Position += new Vector3(0, isStreet ? StreetLift : Lift, 0);
        }
    }

    public byte Rotation
    {
        get => TileObjectDisplayObject.ConvertRotation(representation.Rotation);
        set => representation.SetRotation(TileObjectDisplayObject.ConvertRotation(value));
    }

    public Vector3 Top => Bounds.Center with { Y = Bounds.Max.Y };

    private Box Bounds => looks.Length > 0 ? looks[0].Sprite.Bounds : Box.Around(representation.Transform.Position, Vector3.One);

    public bool Covers(Vector2 point) => Vector2.Clamp(point, Bounds.Min.AsVector2(), Bounds.Max.AsVector2()) == point;

    /// <summary>Red while it cannot be put down: it may itself hide the tiles that say so.</summary>
    public void SetBlocked(bool blocked)
    {
        foreach (var (sprite, color, _) in looks)
            sprite.Color = color.Times(blocked ? Blocked : tint);
    }

    /// <param name="item">Whose place and rotation the figure takes; without it the figure stays where it is.</param>
    public void Drop(TileObjectItem? item)
    {
        if (!IsValid)
            return;
        foreach (var (sprite, color, queue) in looks)
            (sprite.Color, sprite.Queue) = (color, queue);
        if (initialScene != null)
            representation.SetScene(initialScene);
        representation.SetPosition(item == null ? representation.Position : new Vector3F(item.PositionTileX, 0, item.PositionTileZ));
        if (item != null)
            Rotation = item.Rotation;
    }
}

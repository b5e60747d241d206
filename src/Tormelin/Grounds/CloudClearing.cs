using System.Numerics;

namespace Tormelin;

/// <summary>Lets a cloud dissolve as it nears the lands: over houses it would be a stain. Only its shadow crosses them.</summary>
public sealed class CloudClearing : SceneScript
{
    // In tiles from the lands.
    private const float GoneAt = 4, WholeAt = 9;

    public SpriteRenderer Cloud = null!;

    protected override void OnUpdate()
    {
        var place = Cloud.Transform.Position;
        var tile = new Vector2((place.X / 2) - place.Y, (place.X / 2) + place.Y);
        Cloud.Color = Color32.White.Faded(Coast.Ease((Vector2.Distance(tile, Coast.Nearest(tile)) - GoneAt) / (WholeAt - GoneAt)));
    }
}

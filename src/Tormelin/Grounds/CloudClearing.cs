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
        var place = Playfield.FromWorld(Cloud.Transform.Position);
        Cloud.Color = Color32.White.Faded(Coast.Ease((Vector2.Distance(place, Coast.Nearest(place)) - GoneAt) / (WholeAt - GoneAt)));
    }
}

namespace Vorn.Scenic;

/// <summary>Keeps blueprints at hand for whoever finds this object.</summary>
public sealed class ScenicCopyComponentBlueprints : SceneScript
{
    public SceneObject[] Blueprints = [];
}

namespace Vorn.Scenic;

/// <summary>Holds blueprints for the scripts that look this object up.</summary>
public sealed class ScenicCopyComponentBlueprints : SceneScript
{
    public SceneObject[] Blueprints = [];
}

using Common.Math;

namespace Tormelin;

/// <summary>Butterflies, clouds, pollen: all that moves by itself and cares for nobody.</summary>
internal sealed class ScenicEnvironmentViewComponent : IScenicViewComponent
{
    private const int Butterflies = 5, Clouds = 3;

    // Over the player's first land.
    private const float ButterflyHeight = 1.5f, FarthestX = 35, NearestZ = 5, FarthestZ = 35;

    private readonly IScenicScene scene;

    /// <param name="assets">Blueprints; what their names say decides how many there are.</param>
    public ScenicEnvironmentViewComponent(IScenicModuleMediator mediator, IScenicScene scene, params string[] assets)
    {
        this.scene = scene;
        mediator.Facade.ResourceManager.QueueExquisite<SceneObject>(assets, loaded =>
        {
            foreach (var (alias, blueprint) in loaded)
                Add(alias, blueprint);
        });
    }

    private void Add(string alias, SceneObject blueprint)
    {
        bool isButterfly = alias.Contains("butterfly", StringComparison.Ordinal) || alias.Contains("bat01", StringComparison.Ordinal);
        int count = isButterfly ? Butterflies : alias.Contains("cloud", StringComparison.Ordinal) ? Clouds : 1;
        for (int i = 0; i < count; i++)
        {
            var thing = blueprint.Clone();
            foreach (var displayObject in thing.GetAllBelow<IDisplayObject>(inactive: true))
            {
                displayObject.SetScene(scene);
                if (isButterfly)
                    displayObject.SetPosition(new Vector3F(Rnd.Range(0, FarthestX), ButterflyHeight, -Rnd.Range(NearestZ, FarthestZ)));
            }
        }
    }
}

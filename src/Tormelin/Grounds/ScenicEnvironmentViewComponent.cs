using System.Numerics;
using Common.Math;

namespace Tormelin;

/// <summary>Butterflies, clouds, pollen: all that moves by itself and cares for nobody.</summary>
internal sealed class ScenicEnvironmentViewComponent : IScenicViewComponent
{
    private const int Butterflies = 5, Clouds = 3;

    // Butterflies fly over the player's first land.
    private const float ButterflyHeight = 1.5f, FarthestX = 35, NearestZ = 5, FarthestZ = 35;

    private readonly IScenicScene scene;
    private readonly bool isForDevelopers;

    /// <param name="isForDevelopers">The space key scatters the butterflies anew.</param>
    /// <param name="assets">Blueprints; what their names say decides how many there are, and where.</param>
    public ScenicEnvironmentViewComponent(IScenicModuleMediator mediator, IScenicScene scene, bool isForDevelopers, params string[] assets)
    {
        (this.scene, this.isForDevelopers) = (scene, isForDevelopers);
        mediator.Facade.ResourceManager.QueueExquisite<SceneObject>(assets, loaded =>
        {
            foreach (var (alias, blueprint) in loaded)
                Add(alias, blueprint, mediator.Facade.CameraManager.MainCamera.Model.Object);
        });
    }

    private void Add(string alias, SceneObject blueprint, SceneObject camera)
    {
        if (alias.Contains("butterfly01", StringComparison.Ordinal) || alias.Contains("bat01", StringComparison.Ordinal))
        {
            foreach (var part in AddToScene(blueprint, Butterflies))
            {
                part.SetPosition(ChoosePlace());
                if (isForDevelopers)
                    part.Transform.Object.Get<EnvironmentButterflyBehaviour>()?.ChooseOtherPlace = ChoosePlace;
            }
        }
        else if (alias.Contains("cloud01", StringComparison.Ordinal))
        {
            AddToScene(blueprint, Clouds);
        }
        else if (alias.Contains("snow01", StringComparison.Ordinal))
        {
            // The snow hangs on the camera: it falls wherever the player looks.
            blueprint.Clone(camera).Transform.LocalPosition = Vector3.UnitZ;
        }
        else
        {
            blueprint.Clone();
        }
    }

    private static Vector3F ChoosePlace() =>
        new(Rnd.Range(0, FarthestX), ButterflyHeight, -Rnd.Range(NearestZ, FarthestZ));

    private List<IDisplayObject> AddToScene(SceneObject blueprint, int copies)
    {
        var parts = Enumerable.Range(0, copies).SelectMany(_ => blueprint.Clone().GetAllBelow<IDisplayObject>(inactive: true)).ToList();
        parts.ForEach(part => part.SetScene(scene));
        return parts;
    }
}

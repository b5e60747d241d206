using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Keeps a camera where there is something to see.</summary>
public interface IScenicCameraConstraint
{
    Vector3 GetConstraintPosition(ScenicCamera camera, Vector3 position);
}

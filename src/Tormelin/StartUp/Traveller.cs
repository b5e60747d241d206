using System.Numerics;

namespace Tormelin;

/// <summary>Moves the camera as the player drags, and nearer with the wheel.</summary>
internal sealed class Traveller : SceneScript
{
    private Vector2 pointer;

    protected override void OnUpdate()
    {
        var camera = Object.Get<Camera>()!;
        var place = Transform.LocalPosition;
        if (Input.MouseHeld && !Input.MouseDown)
            place -= new Vector3(Input.Pointer - pointer, 0) * (2 * camera.Size / Screen.Height);
        pointer = Input.Pointer;
        Transform.LocalPosition = Vector3.Clamp(place, new Vector3(-10, -4, place.Z), new Vector3(6, 8, place.Z));
        camera.Size = Math.Clamp(camera.Size * MathF.Pow(0.9f, Input.Wheel), 3, 10);
    }
}

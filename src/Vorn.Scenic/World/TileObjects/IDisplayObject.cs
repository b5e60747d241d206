using Common.Math;

namespace Vorn.Scenic;

/// <summary>An item as it is shown on the playfield.</summary>
public interface IDisplayObject
{
    /// <summary>It was moved or turned.</summary>
    event Action<IDisplayObject>? BecameDirtyEvent;

    /// <summary>On the playfield: x and z in tiles, y the height.</summary>
    Vector3F Position { get; }

    /// <summary>In radians.</summary>
    float Rotation { get; }

    /// <summary>In units of the world. The height begins at the object's origin.</summary>
    Vector3F Size { get; }

    /// <summary>In tiles.</summary>
    Vector3F Dimension { get; }

    Transform Transform { get; }

    IScenicScene? Scene { get; }

    /// <summary>False once it was destroyed.</summary>
    bool IsValid { get; }

    void SetPosition(Vector3F position);

    void SetRotation(float rotation);

    void SetScene(IScenicScene scene);

    /// <summary>Leaves the scene and destroys the whole object.</summary>
    void Destroy();
}

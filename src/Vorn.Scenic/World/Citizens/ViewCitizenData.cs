using Common.Math;

namespace Vorn.Scenic;

/// <summary>One citizen on his way. All his behaviours share it, so that he goes on where he stopped.</summary>
public sealed class ViewCitizenData
{
    // From a tile's coordinates to its middle.
    private static readonly Vector3F Middle = new(-0.5f, 0, 0.5f);

    public required IDisplayObject DisplayObject { get; init; }

    public required CharacterItem ParentItem { get; init; }

    public required CharacterControllerDefault CharacterController { get; init; }

    /// <summary>None while there is no street for him.</summary>
    public NavigationMapPath? NavigationPath { get; set; }

    public Vector3FList? Points => NavigationPath?.Points;

    /// <summary>The share of the path that lies behind him.</summary>
    public float Delta { get; set; }

    public bool IsValid() => Points is { Length: > 0 } && CharacterController.Exists;

    /// <summary>Puts the figure where <see cref="Delta"/> says.</summary>
    public void Place() => DisplayObject.SetPosition(Points!.LerpPoint(Delta) + Middle);
}

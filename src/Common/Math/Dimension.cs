using Common.Math;

namespace Common.Construct;

/// <summary>An object's box in space.</summary>
public class Dimension
{
    public Bounds3D Bounds { get; set; }
}

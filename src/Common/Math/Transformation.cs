using Common.Math;

namespace Common.Construct;

/// <summary>An object's place in space.</summary>
public class Transformation
{
    public Vector3F Position { get; set; }
}

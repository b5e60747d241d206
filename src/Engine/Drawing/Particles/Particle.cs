using System.Numerics;

namespace Engine;

/// <summary>Lengths are in units of the object that sends it out.</summary>
internal struct Particle
{
    public Vector2 Position, Speed;
    public float Age, Life, Size, Turn, Spin;
}

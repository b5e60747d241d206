namespace Vorn.Scenic;

/// <summary>What an animation does at its end.</summary>
public enum AnimationWrapMode
{
    Default = 0,
    Loop = 1,
    PingPong = 2,
    Clamp = 3,
    Once = 4,
}

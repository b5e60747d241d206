namespace Engine;

/// <summary>What a routine yields to go on after some seconds of game time. The same one may be yielded again and again.</summary>
public sealed class Wait(float seconds)
{
    /// <summary>After drawing, before destroyed objects go.</summary>
    public static readonly Wait EndOfFrame = new(0);

    internal static readonly Wait NextFrame = new(0);

    internal float Seconds => seconds;
}

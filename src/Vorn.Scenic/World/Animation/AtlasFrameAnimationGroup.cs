namespace Vorn.Scenic;

/// <summary>One movement, seen from each side.</summary>
[Kept]
public sealed class AtlasFrameAnimationGroup
{
    public string Name = "";

    public AnimationWrapMode WrapMode;

    /// <summary>One for each side.</summary>
    public AtlasFrameAnimation[] Animations = [];

    /// <summary>What happens during the movement, and in which pictures.</summary>
    public string[] EventNames = [];

    public int[] EventFrames = [];

    /// <returns>-1 when nothing of this name happens.</returns>
    public int GetFrameByEvent(string name) => Array.IndexOf(EventNames, name) is >= 0 and int place ? EventFrames[place] : -1;

    public string? GetEventByFrame(int frame) => Array.IndexOf(EventFrames, frame) is >= 0 and int place ? EventNames[place] : null;
}

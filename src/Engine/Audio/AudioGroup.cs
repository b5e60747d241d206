using Common.Math;

namespace Engine;

/// <summary>Sounds that mean the same; each time one of them is played, a little different from the last time.</summary>
[Kept]
public sealed class AudioGroup
{
    public string Name = "";

    public string Category = AudioPlayer.Effects;

    /// <summary>Files without their ending; empty: all whose names are that of the group and a number.</summary>
    public string[] Clips = [];

    public FloatRange Volume = new(1, 1);

    /// <summary>2 is an octave up.</summary>
    public FloatRange Pitch = new(1, 1);

    internal Sound[]? Sounds { get; set; }

    internal int LastSound { get; set; } = -1;

    internal int LastFrame { get; set; } = -1;
}

namespace Engine;

/// <summary>Sounds whose volume the player sets together.</summary>
[Kept]
public sealed class AudioCategory
{
    public string Name = "";

    /// <summary>0 to 1: how loud it is beside the others.</summary>
    public float Volume = 1;

    /// <summary>0 to 1: what the player has set.</summary>
    internal float Setting = 1;

    internal float Heard => Volume * Setting;
}

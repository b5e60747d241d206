namespace Engine;

/// <summary>Sounds whose volume the player sets together.</summary>
[Kept]
public sealed class AudioCategory
{
    public string Name = "";

    /// <summary>0 to 1.</summary>
    public float Volume = 1;
}

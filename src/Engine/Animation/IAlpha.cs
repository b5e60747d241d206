namespace Engine;

/// <summary>A component whose opacity clips and tweens can change.</summary>
public interface IAlpha
{
    /// <summary>0 to 1.</summary>
    float Alpha { get; set; }
}

namespace Engine;

/// <summary>A component that shows one of several pictures.</summary>
public interface IFrames
{
    int Frame { get; set; }
}

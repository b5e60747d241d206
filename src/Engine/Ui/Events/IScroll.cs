namespace Engine;

/// <summary>Turns with the mouse wheel, also while the pointer is over something below it in the tree.</summary>
public interface IScroll
{
    /// <param name="notches">Positive is away from the player.</param>
    void OnScroll(float notches);
}

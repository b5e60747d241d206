namespace Engine;

/// <summary>Where a partly filled picture begins, and in which direction it grows.</summary>
public enum FillWay
{
    Right,
    Left,
    Up,
    Down,
}

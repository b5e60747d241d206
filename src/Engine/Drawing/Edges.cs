namespace Engine;

/// <summary>Widths along the four sides of a rectangle.</summary>
public readonly record struct Edges(float Left, float Bottom, float Right, float Top);

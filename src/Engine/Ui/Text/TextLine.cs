namespace Engine;

/// <param name="Width">In ems, without spaces at the end.</param>
internal readonly record struct TextLine(int First, int End, float Width);

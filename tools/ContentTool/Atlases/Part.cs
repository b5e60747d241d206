using System.Numerics;
using Engine;

namespace ContentTool;

/// <summary>A picture on its way into an atlas; the measures are those of <see cref="AtlasSprite"/>.</summary>
internal sealed record Part(string Name, Picture Picture, Edges Border, Edges Padding, Vector2 Pivot, float PixelSize, string Room);

namespace Vorn.Scenic;

/// <summary>Something that an <see cref="IFyberKit"/> has ready.</summary>
/// <param name="Start">Shows it.</param>
public sealed record FyberAd(FyberAdFormat Format, Action Start);

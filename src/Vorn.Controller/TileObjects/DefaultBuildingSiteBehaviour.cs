namespace Vorn.Controller;

/// <summary>A site waits like a decoration until something is built on it.</summary>
public sealed class DefaultBuildingSiteBehaviour : DefaultDecorationBehaviour;

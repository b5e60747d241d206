namespace Vorn.Controller;

/// <summary>Yields precious things, and only after a full cycle.</summary>
public sealed class DefaultSuperIndustrialBehaviour : DefaultProductionBehaviour;

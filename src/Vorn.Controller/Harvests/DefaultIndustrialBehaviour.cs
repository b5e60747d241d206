namespace Vorn.Controller;

/// <summary>Can be harvested before the end of a cycle, for a part of its yield.</summary>
public sealed class DefaultIndustrialBehaviour : DefaultProductionBehaviour
{
    protected override float MinimumCapacityFactor => 0.7f;
}

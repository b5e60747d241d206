namespace Vorn.Model;

/// <summary>Speeds up or enlarges a running construction, production or repair.</summary>
public sealed class BoosterDefinition : RootDefinition
{
    [Property("P18")] public float BoostFactor = 1;
}

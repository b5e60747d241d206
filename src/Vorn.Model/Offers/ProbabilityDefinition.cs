/*
 * Holds a chance that is 100 unless the content sets another.
 */
namespace Vorn.Model;

public sealed class ProbabilityDefinition : RootDefinition
{
    /// <summary>In percent.</summary>
    [Property("P208")] public double Chance = 100;
}

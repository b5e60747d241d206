/*
 * Gives the item its typed definition; one of another class makes the cast throw.
 */
namespace Vorn.Model;

public sealed class ProbabilityItem : RootItem
{
    public new ProbabilityDefinition Definition => (ProbabilityDefinition)base.Definition!;
}

/*
 * Gives typed access to a booster's definition; one of another class makes the cast throw.
 */
namespace Vorn.Model;

public sealed class BoosterItem : RootItem
{
    public new BoosterDefinition Definition => (BoosterDefinition)base.Definition!;
}

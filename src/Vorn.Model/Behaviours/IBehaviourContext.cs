namespace Vorn.Model;

/// <summary>What one run of a rule tree works with.</summary>
public interface IBehaviourContext
{
    long CurrentTick { get; }
}

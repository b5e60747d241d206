namespace Common.Tree;

/// <summary>Whom rule trees run for: an item of the player's world, or the saving of the game.</summary>
#pragma warning disable CA1040 // only a mark: the rules tell the actors apart by their classes
public interface IBehaviourActor;
#pragma warning restore CA1040

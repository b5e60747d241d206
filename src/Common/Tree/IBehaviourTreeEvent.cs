namespace Common.Tree;

/// <summary>Something that happened to an actor and that its rule trees handle.</summary>
#pragma warning disable CA1040 // only a mark: the rules tell the events apart by their classes
public interface IBehaviourTreeEvent;
#pragma warning restore CA1040

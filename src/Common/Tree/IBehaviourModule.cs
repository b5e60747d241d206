namespace Common.Tree;

/// <summary>Owns the running rule trees.</summary>
public interface IBehaviourModule
{
    /// <summary>Read anew whenever an event was handled.</summary>
    IBehaviourAnnouncer BehaviourProxy { get; }
}

using Common.Tree;

namespace Vorn.Scenic;

/// <summary>The player has tapped a zone that is not his yet.</summary>
public sealed record PlayfieldZoneSelectedEvent(PlayfieldZoneDefinition PlayfieldZoneDefinition) : IBehaviourTreeEvent;

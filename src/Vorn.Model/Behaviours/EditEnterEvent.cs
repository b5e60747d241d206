namespace Vorn.Model;

/// <summary>The player starts to move the tile object.</summary>
public sealed class EditEnterEvent : IBehaviourTreeEvent;

namespace Vorn.Model;

/// <summary>The player disconnects the account in the cloud.</summary>
public sealed class LogoutEvent : IBehaviourTreeEvent;

namespace Vorn.Controller;

/// <summary>Lets the rules begin to run for everything that stands on the playfields.</summary>
public sealed class PlayfieldSetupTileObjectsBehaviourNotification
    : CustomControllerNotification<PlayfieldSetupTileObjectsBehaviourNotification>;

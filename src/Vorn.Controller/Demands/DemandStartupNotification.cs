namespace Vorn.Controller;

/// <summary>Makes the first order if there is none, and starts the rules of all; sent once, when the views are up.</summary>
public sealed class DemandStartupNotification : CustomControllerNotification<DemandStartupNotification>;

namespace Vorn.Scenic;

/// <summary>Writes the whole world once; the saves that follow hold what has changed.</summary>
public sealed class ProgressStartAdoptionNotification : CustomControllerNotification<ProgressStartAdoptionNotification>;

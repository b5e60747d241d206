namespace Vorn.Controller;

/// <summary>Starts the rules of the fortune wheel; sent once, when the views are up.</summary>
public sealed class FortuneWheelStartUpNotification : CustomControllerNotification<FortuneWheelStartUpNotification>
{
    /// <summary>The order that stands for the wheel.</summary>
    public uint DefinitionId = KnownIds.FortuneWheel;
}

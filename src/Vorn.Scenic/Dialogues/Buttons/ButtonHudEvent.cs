namespace Vorn.Scenic;

/// <summary>A button of the main screen. It works at once and always.</summary>
public sealed class ButtonHudEvent : ButtonTriggerableBase
{
    public HudEvent Event;

    public string[] Parameters = [];

    public event Action<HudEvent, string[]>? EventCallbacks;

    public override void Trigger() => EventCallbacks?.Invoke(Event, Parameters);
}

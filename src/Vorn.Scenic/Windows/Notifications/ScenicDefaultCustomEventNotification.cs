namespace Vorn.Scenic;

/// <summary>Passes something the player did in one window on to everybody.</summary>
public sealed class ScenicDefaultCustomEventNotification : CustomViewNotification<ScenicDefaultCustomEventNotification>
{
    public ViewEventAction Event;

    public string Parameter = "";

    public object?[] ObjectParameters = [];

    public object? Owner;
}

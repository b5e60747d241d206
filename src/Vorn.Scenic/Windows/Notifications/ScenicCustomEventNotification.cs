namespace Vorn.Scenic;

/// <summary>Passes something the player did on to those who know this kind of event.</summary>
/// <typeparam name="T">The concrete notification.</typeparam>
public abstract class ScenicCustomEventNotification<T> : CustomViewNotification<T>
{
    public ViewEventAction Event;

    public string Parameter = "";

    public object?[] ObjectParameters = [];

    public object? Owner;

    public ViewCustomDataSet? Data;
}

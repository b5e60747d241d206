namespace Vorn.Scenic;

/// <summary>Several switches as one number.</summary>
public sealed class WidgetToggleGroup : SceneScript
{
    public UiToggle[] Childs = [];

    public string Id = "";

    /// <summary>Gets the group's <see cref="Id"/> and its new value.</summary>
    public event Action<string, int>? StateChangeEvent;

    /// <summary>The first switch that is on; -1 for none, and until the player has chosen.</summary>
    public int Value { get; set; } = -1;

    public void HandleToggleChangedEvent()
    {
        Value = Array.FindIndex(Childs, toggle => toggle.Value);
        StateChangeEvent?.Invoke(Id, Value);
    }

    protected override void OnCreate()
    {
        foreach (var toggle in Childs)
            toggle.Changed.Add(HandleToggleChangedEvent);
    }
}

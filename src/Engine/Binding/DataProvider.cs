namespace Engine;

/// <summary>Makes a new value out of others, for instance a text out of seconds.</summary>
public abstract class DataProvider : DataScript
{
    public event Action? ValueChanged;

    public abstract object? Value { get; }

    protected override void OnDataChanged() => ValueChanged?.Invoke();
}

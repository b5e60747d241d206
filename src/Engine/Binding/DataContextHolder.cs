namespace Engine;

/// <summary>
/// Gives the scripts below it an object whose properties they show. It tells of changes by
/// <see cref="System.ComponentModel.INotifyPropertyChanged"/>.
/// </summary>
public sealed class DataContextHolder : Component
{
    public event Action? ContextChanged;

    public object? Context
    {
        get;
        set
        {
            field = value;
            ContextChanged?.Invoke();
        }
    }
}

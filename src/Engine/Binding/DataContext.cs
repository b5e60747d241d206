using System.ComponentModel;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Base of an object for a <see cref="DataContextHolder"/>.</summary>
public abstract class DataContext : INotifyPropertyChanged
{
    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>For the setter of a property; the widgets hear only of real changes.</summary>
    protected void Set<T>(ref T slot, T value, [CallerMemberName] string property = "")
    {
        if (EqualityComparer<T>.Default.Equals(slot, value))
            return;

        slot = value;
        PropertyChanged?.Invoke(this, new(property));
    }
}

using System.ComponentModel;
using System.Globalization;

namespace Engine;

/// <summary>Where a value comes from: "{Points}" is a property of the nearest context above, anything else is the value itself.</summary>
[Kept]
public sealed class DataBinding
{
    /// <summary>A property of the context.</summary>
    public string Path = "";

    public string Text = "";

    public DataProvider? Provider;

    private Action? changed;
    private DataContextHolder? holder;
    private INotifyPropertyChanged? watched;

    public object? Value => Provider != null ? Provider.Value : Path.Length == 0 ? Text : ReadProperty();

    public static DataBinding Parse(string text) => text is ['{', .., '}'] ? new() { Path = text[1..^1] } : new() { Text = text };

    /// <summary>The value as a number, text or truth; the type's default where there is none.</summary>
    public T? As<T>() => Value is { } value and not "" ? (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture) : default;

    internal void Attach(Component owner, Action changed)
    {
        this.changed = changed;
        if (Provider != null)
            Provider.ValueChanged += changed;
        if (Path.Length == 0)
            return;
        holder = owner.Object.GetAbove<DataContextHolder>(inactive: true)
            ?? throw new InvalidOperationException($"{owner}: there is no {nameof(DataContextHolder)} above for \"{Path}\".");
        holder.ContextChanged += Follow;
        Watch();
    }

    internal void Detach()
    {
        if (Provider != null)
            Provider.ValueChanged -= changed;
        if (holder != null)
            holder.ContextChanged -= Follow;
        if (watched != null)
            watched.PropertyChanged -= Notice;
        (holder, watched) = (null, null);
    }

    private object? ReadProperty()
    {
        if (holder?.Context is not { } context)
            return null;
        var property = context.GetType().GetProperty(Path) ?? throw new MissingMemberException(context.GetType().Name, Path);
        return property.GetValue(context);
    }

    private void Follow()
    {
        Watch();
        changed?.Invoke();
    }

    private void Watch()
    {
        if (watched != null)
            watched.PropertyChanged -= Notice;
        watched = holder?.Context as INotifyPropertyChanged;
        if (watched != null)
            watched.PropertyChanged += Notice;
    }

    private void Notice(object? sender, PropertyChangedEventArgs change)
    {
        if (string.IsNullOrEmpty(change.PropertyName) || change.PropertyName == Path)
            changed?.Invoke();
    }
}

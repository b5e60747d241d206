using System.Collections;

namespace Vorn.Model;

/// <summary>Named values for the places in single braces of a text.</summary>
public sealed class I18nPlaceholders(int capacity) : IEnumerable<KeyValuePair<string, object?>>
{
    /// <summary>For callers without values of their own; nobody writes to it.</summary>
    public static readonly I18nPlaceholders Empty = new(0);

    private readonly Lock syncRoot = new();
    private readonly Dictionary<string, object?> values = new(capacity);

    public I18nPlaceholders() : this(0) { }

    /// <summary>Later sets win.</summary>
    public I18nPlaceholders(params I18nPlaceholders[] otherPlaceholders)
        : this(otherPlaceholders.Sum(other => other.Count)) => AddRange(otherPlaceholders);

    public int Count => values.Count;

    /// <summary>None for a name without a value.</summary>
    public object? this[string name]
    {
        get => GetValue(name);
        set
        {
            lock (syncRoot)
                values[name] = value;
        }
    }

    /// <summary>Replaces an earlier value.</summary>
    public void Add(string name, object? value) => this[name] = value;

    /// <summary>Later sets win.</summary>
    public I18nPlaceholders AddRange(params I18nPlaceholders[] otherPlaceholders)
    {
        foreach (var other in otherPlaceholders)
        {
            foreach (var (name, value) in other)
                this[name] = value;
        }

        return this;
    }

    public object? GetValue(string key) => TryGetValue(key, out object? value) ? value : null;

    public bool Contains(string key) => TryGetValue(key, out _);

    public void Clear()
    {
        lock (syncRoot)
            values.Clear();
    }

    /// <summary>As of now: the set may change meanwhile.</summary>
    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator()
    {
        lock (syncRoot)
            return values.ToList().GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal bool TryGetValue(string name, out object? value)
    {
        lock (syncRoot)
            return values.TryGetValue(name, out value);
    }
}

using System.Collections;

namespace Vorn.Scenic;

/// <summary>Data of any kind for a window, by name.</summary>
public sealed class ViewCustomDataSet : IEnumerable<KeyValuePair<string, object?>>
{
    private readonly Dictionary<string, object?> values = [];

    public int Count => values.Count;

    /// <summary>None for an unknown name.</summary>
    public object? this[string key]
    {
        get => values.GetValueOrDefault(key);
        set => values[key] = value;
    }

    /// <summary>Replaces an earlier value.</summary>
    public void Add(string name, object? value) => this[name] = value;

    public object? GetValue(string key) => this[key];

    public bool Contains(string key) => values.ContainsKey(key);

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

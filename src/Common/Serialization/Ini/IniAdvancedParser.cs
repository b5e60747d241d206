namespace Common.Serialization.Ini;

/// <summary>Makes one tree of tables from texts that continue each other.</summary>
public sealed class IniAdvancedParser(bool ignoreCase, params string[] texts)
{
    /// <summary>A section that returns goes on where it ended; a later key replaces an earlier one.</summary>
    public IniDictionary Decode()
    {
        var root = new IniDictionary(ignoreCase);
        DecodedDictionary? current = root;
        foreach (var entry in texts.SelectMany(text => new IniParser(text).GetEntries()))
        {
            if (entry.Type == IniEntryType.Section)
                current = Table(root, (string)entry.Value!);
            else if (entry.Type == IniEntryType.KeyValue)
                Store(current, entry.Name!, entry.Value);
        }

        return root;
    }

    /// <summary>Every full stop in the name opens a table within.</summary>
    private void Store(DecodedDictionary? baseDictionary, string name, object? value)
    {
        ArgumentNullException.ThrowIfNull(baseDictionary);
        int stop = name.IndexOf('.', StringComparison.Ordinal);
        string part = stop < 0 ? name : name[..stop];
        string rest = stop < 0 ? string.Empty : name[(stop + 1)..];
        if (part.Length == 0)
            return;
        if (rest.Length == 0)
            baseDictionary[part] = value;
        else
            Store(Table(baseDictionary, part), rest, value);
    }

    /// <returns>None if the name holds a plain value.</returns>
    private DecodedDictionary? Table(DecodedDictionary parent, string name) =>
        parent.TrySetValue(name, new IniDictionary(ignoreCase)) as DecodedDictionary;
}

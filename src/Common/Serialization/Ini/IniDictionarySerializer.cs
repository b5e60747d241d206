namespace Common.Serialization.Ini;

/// <summary>Lays a tree of tables out in sections and dotted keys.</summary>
internal static class IniDictionarySerializer
{
    public static List<IniEntry> ToEntries(DecodedDictionary dictionary)
    {
        var entries = new List<IniEntry>();

        // Keys without a section come first: behind a section they would belong to it.
        foreach (var (key, value) in dictionary.Where(pair => pair.Value is not DecodedDictionary))
            entries.Add(new IniEntry(IniEntryType.KeyValue, value, key));
        foreach (var (key, value) in dictionary)
        {
            if (value is not DecodedDictionary section)
                continue;

            entries.Add(new IniEntry(IniEntryType.WhiteLine));
            entries.Add(new IniEntry(IniEntryType.Section, key));
            AddKeys(entries, section, prefix: string.Empty);
        }

        return entries;
    }

    private static void AddKeys(List<IniEntry> entries, DecodedDictionary table, string prefix)
    {
        foreach (var (key, value) in table)
        {
            if (value is DecodedDictionary inner)
                AddKeys(entries, inner, $"{prefix}{key}.");
            else
                entries.Add(new IniEntry(IniEntryType.KeyValue, value, prefix + key));
        }
    }
}

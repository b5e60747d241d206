using Common.Logging;

namespace Vorn.Model;

/// <summary>Reads content files and fills items; members are found by their stored names.</summary>
public static class JsonMapper
{
    private static readonly JsonHandler json = new();

    /// <summary>One text for each group, under the group's id; other names are ignored.</summary>
    /// <exception cref="InvalidDataException">A text does not fit its group.</exception>
    public static void LoadList(DefinitionManager manager, IReadOnlyDictionary<string, string> jsonContents)
    {
        foreach (var group in manager.Groups)
        {
            string name = $"{group.Id}";
            if (!jsonContents.TryGetValue(name, out string? text))
                continue;

            foreach (var definition in Read(name, text, group))
                definition.SetManager(manager);
        }
    }

    /// <summary>
    /// Fills the members that the text names, without announcing it. The text may come from outside, so it can neither
    /// change who the item is nor do more harm than to fail.
    /// </summary>
    public static void MergeObject(string jsonContent, EntityItemBase item)
    {
        (uint id, uint definitionId) = (item.Id, item.DefinitionId);
#pragma warning disable CA1031 // whatever is wrong with the text, the item was booked and stays
        try
        {
            json.FillObject(item, jsonContent);
        }
        catch (Exception failure)
        {
            Log.Error("JsonMapper", "{0} was filled in part: {1}", item, failure);
        }
#pragma warning restore CA1031
        (item.Id, item.DefinitionId) = (id, definitionId);
    }

    private static IEnumerable<EntityDefinitionBase> Read(string name, string text, IDefinitionGroupCollection group)
    {
        try
        {
            return (IEnumerable<EntityDefinitionBase>)json.ToObject(text, group.EntityListType)!;
        }
        catch (Exception failure)
        {
            throw new InvalidDataException($"{name}.json: {failure.Message}", failure);
        }
    }
}

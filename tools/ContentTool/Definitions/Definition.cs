using System.Text.Json;
using Vorn.Model;

namespace ContentTool;

/// <summary>Something of another definition that a value names; looked up when everything has been read.</summary>
internal sealed record Reference(string Name, Node Source);

/// <summary>One object of a definition file.</summary>
internal sealed class Definition(Group group, string name, uint id, int sort, Node source)
{
    private readonly SortedDictionary<Property, object> values = [];

    public Group Group => group;
    public string Name => name;
    public uint Id => id;
    public Node Source => source;
    public Family Family { get; set; }
    public bool IsTileObject => group is Group.IdleBuilding or Group.HarvestBuilding or Group.Street or Group.Site;

    /// <summary>Text, truth, number, references or weighted references. What is empty isn't written.</summary>
    public object? this[Property property]
    {
        get => values.GetValueOrDefault(property);
        set
        {
            if (value is null or "" or false or IReadOnlyCollection<Reference> { Count: 0 })
                values.Remove(property);
            else
                values[property] = value;
        }
    }

    public IEnumerable<Reference> References(Property property) => this[property] as IEnumerable<Reference> ?? [];

    public void Extend(Property property, params IEnumerable<Reference> more) =>
        this[property] = References(property).Concat(more).ToList();

    public void CopyFrom(Definition other)
    {
        foreach (var (property, value) in other.values)
            values[property] = value;
    }

    public void Write(Utf8JsonWriter json, Func<Reference, uint> find)
    {
        json.WriteStartObject();
        json.WriteNumber("i", id);
        json.WriteString("n", name);
        json.WriteNumber("s", sort);
        if (Family != Family.None)
            json.WriteNumber("f", (int)Family);
        foreach (var (property, value) in values)
        {
            json.WritePropertyName($"P{(int)property}");
            WriteValue(json, value, find);
        }
        json.WriteEndObject();
    }

    private static void WriteValue(Utf8JsonWriter json, object value, Func<Reference, uint> find)
    {
        switch (value)
        {
            case string text: json.WriteStringValue(text); break;
            case bool truth: json.WriteBooleanValue(truth); break;
            case long whole: json.WriteNumberValue(whole); break;
            case double number: json.WriteNumberValue(number); break;
            case Reference one: json.WriteNumberValue(find(one)); break;
            case IEnumerable<Reference> many:
                json.WriteStartArray();
                foreach (var one in many)
                    json.WriteNumberValue(find(one));
                json.WriteEndArray();
                break;
            case IEnumerable<(Reference Key, double Weight)> weighted:
                json.WriteStartObject();
                foreach (var (key, weight) in weighted)
                    json.WriteNumber($"{find(key)}", weight);
                json.WriteEndObject();
                break;
            default: throw new InvalidOperationException($"{value.GetType()} has no form in a definition file");
        }
    }
}

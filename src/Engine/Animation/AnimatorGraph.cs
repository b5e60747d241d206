using System.Xml.Linq;

namespace Engine;

/// <summary>The states of an animator and the ways between them. Each layer is a graph of its own.</summary>
public sealed class AnimatorGraph(IReadOnlyList<AnimatorGraph.Layer> layers)
{
    internal static readonly AssetKind Kind = new(typeof(AnimatorGraph), "animators", Read);

    public IReadOnlyList<Layer> Layers => layers;

    private static AnimatorGraph Read(string path)
    {
        string file = AssetXml.NameOf(path);
        var root = AssetXml.Load(path);
        var layers = root.Element("layer") != null ? root.Elements() : [root];
        return new AnimatorGraph([.. layers.Select(element => ReadLayer(file, element))]);
    }

    private static Layer ReadLayer(string file, XElement element)
    {
        var at = element;
        try
        {
            string[] names = [.. element.Elements("state").Select(state => See(state).Text("name"))];
            if (names.Length == 0)
                throw new FormatException("there is no <state>");
            return new Layer(
                [.. element.Elements("state")
                    .Select((state, i) =>
                        new State(names[i], state.Attribute("clip")?.Value, See(state).Number("speed") ?? 1, ReadWays(state, names)))],
                [.. element.Elements("any").SelectMany(any => ReadWays(any, names))],
                element.Number("weight") ?? 1);
        }
        catch (FormatException failure)
        {
            throw new AssetException($"{file}:{at.Line()}: {failure.Message}", failure);
        }

        // Remembers the element that is read, for the message if it fails.
        XElement See(XElement next) => at = next;

        Way[] ReadWays(XElement from, string[] names) => [.. from.Elements("to").Select(way => ReadWay(See(way), names))];
    }

    private static Way ReadWay(XElement way, string[] names)
    {
        int target = Array.IndexOf(names, way.Text("state"));
        if (target < 0)
            throw new FormatException($"there is no state \"{way.Text("state")}\"");
        string[] conditions = way.Attribute("when")?.Value.Split(',', StringSplitOptions.TrimEntries) ?? [];
        return new Way(target, [.. conditions.Select(AnimatorCondition.Parse)], way.Number("fade") ?? 0);
    }

    /// <param name="Any">Ways that are open from every state.</param>
    public sealed record Layer(IReadOnlyList<State> States, IReadOnlyList<Way> Any, float Weight);

    public sealed record State(string Name, string? Clip, float Speed, IReadOnlyList<Way> Ways);

    /// <param name="To">Index of the next state.</param>
    /// <param name="When">All have to hold; without any, the way opens when the clip has ended.</param>
    /// <param name="Fade">In seconds.</param>
    public sealed record Way(int To, IReadOnlyList<AnimatorCondition> When, float Fade);
}

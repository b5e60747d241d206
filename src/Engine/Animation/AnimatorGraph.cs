using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>The states of an animator and the ways between them. Each layer is a graph of its own.</summary>
public sealed class AnimatorGraph
{
    internal static readonly AssetKind Kind = new(typeof(AnimatorGraph), "animators", Load);

    private AnimatorGraph(IReadOnlyList<Layer> layers) => Layers = layers;

    public IReadOnlyList<Layer> Layers { get; }

    public static AnimatorGraph Parse(string file, XElement root)
    {
        bool layered = root.Element("layer") != null;
        return new AnimatorGraph([.. (layered ? root.Elements() : [root]).Select(element => ReadLayer(file, element))]);
    }

    private static AnimatorGraph Load(string path)
    {
        string file = Path.GetFileName(path);
        try
        {
            return Parse(file, XDocument.Load(path, LoadOptions.SetLineInfo).Root!);
        }
        catch (XmlException failure)
        {
            throw new AssetException($"{file}:{failure.LineNumber}: {failure.Message}", failure);
        }
    }

    private static Layer ReadLayer(string file, XElement element)
    {
        string[] names = [.. element.Elements("state").Select(state => state.Attribute("name")?.Value ?? throw Fault(file, state, "a state needs \"name\""))];
        if (names.Length == 0)
            throw Fault(file, element, "there is no <state>");
        return new Layer(
            [.. element.Elements("state").Select((state, i) => new State(names[i], state.Attribute("clip")?.Value, Number(state, "speed", 1), ReadWays(state)))],
            [.. element.Elements("any").SelectMany(ReadWays)],
            Number(element, "weight", 1));

        Way[] ReadWays(XElement from) => [.. from.Elements("to").Select(ReadWay)];

        Way ReadWay(XElement way)
        {
            int target = Array.IndexOf(names, way.Attribute("state")?.Value);
            if (target < 0)
                throw Fault(file, way, $"there is no state \"{way.Attribute("state")?.Value}\"");
            string[] conditions = way.Attribute("when")?.Value.Split(',', StringSplitOptions.TrimEntries) ?? [];
            try
            {
                return new Way(target, [.. conditions.Select(AnimatorCondition.Parse)], Number(way, "fade", 0));
            }
            catch (FormatException failure)
            {
                throw Fault(file, way, failure.Message);
            }
        }
    }

    private static float Number(XElement element, string attribute, float otherwise) =>
        element.Attribute(attribute) is { } found ? float.Parse(found.Value, CultureInfo.InvariantCulture) : otherwise;

    private static AssetException Fault(string file, XElement element, string message) => new($"{file}:{((IXmlLineInfo)element).LineNumber}: {message}");

    /// <param name="Any">Ways that are open from every state.</param>
    public sealed record Layer(IReadOnlyList<State> States, IReadOnlyList<Way> Any, float Weight);

    public sealed record State(string Name, string? Clip, float Speed, IReadOnlyList<Way> Ways);

    /// <param name="To">Index of the next state.</param>
    /// <param name="When">All have to hold; without any, the way opens when the clip has ended.</param>
    /// <param name="Fade">In seconds.</param>
    public sealed record Way(int To, IReadOnlyList<AnimatorCondition> When, float Fade);
}

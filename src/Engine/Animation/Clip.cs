using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>A movement of an object and the objects below it: a walk, a flutter, a window that opens.</summary>
public sealed class Clip(string name, IReadOnlyList<Track> tracks)
{
    /// <summary>A file holds all clips of one figure. A field for a single one names it after "#".</summary>
    internal static readonly AssetKind Kind = new(typeof(Clip[]), "clips", ReadFile);

    public string Name => name;

    public IReadOnlyList<Track> Tracks => tracks;

    /// <summary>In seconds; as long as the longest track unless set.</summary>
    public float Length { get; init; } = LongestOf(tracks);

    public Wrap Wrap { get; init; }

    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Each object that moves, once.</summary>
    internal IReadOnlyList<string> Paths { get; } = [.. tracks.Select(track => track.Path).Distinct()];

    /// <summary>For each track the index of its path.</summary>
    internal int[] PathOf { get; } = IndexPaths(tracks);

    public override string ToString() => Name;

    private static int[] IndexPaths(IReadOnlyList<Track> tracks)
    {
        var paths = tracks.Select(track => track.Path).Distinct().ToList();
        return [.. tracks.Select(track => paths.IndexOf(track.Path))];
    }

    private static Clip[] ReadFile(string path)
    {
        string file = Path.GetFileName(path);
        try
        {
            return [.. XDocument.Load(path, LoadOptions.SetLineInfo).Root!.Elements().Select(element => Read(file, element))];
        }
        catch (XmlException failure)
        {
            throw new AssetException($"{file}:{failure.LineNumber}: {failure.Message}", failure);
        }
    }

    private static Clip Read(string file, XElement element)
    {
        var at = element;
        try
        {
            var tracks = new List<Track>();
            var events = new List<ClipEvent>();
            foreach (var child in element.Elements())
            {
                at = child;
                if (child.Name.LocalName == "event")
                    events.Add(new ClipEvent(Number(child, "at") ?? 0, child.Attribute("call")?.Value ?? throw new FormatException("an event needs \"call\""), child.Attribute("with")?.Value));
                else if (child.Name.LocalName == "track")
                    tracks.AddRange(child.Attributes().Where(attribute => attribute.Name.LocalName != "path").SelectMany(attribute => ReadTracks(child, attribute)));
                else
                    throw new FormatException($"<{child.Name.LocalName}> is neither <track> nor <event>");
            }
            at = element;
            return new Clip(element.Attribute("name")?.Value ?? throw new FormatException("a clip needs \"name\""), tracks)
            {
                Length = Number(element, "length") ?? LongestOf(tracks),
                Wrap = Enum.Parse<Wrap>(element.Attribute("wrap")?.Value ?? nameof(Wrap.Once)),
                Events = events,
            };
        }
        catch (Exception failure) when (failure is FormatException or ArgumentException)
        {
            throw new AssetException($"{file}:{((IXmlLineInfo)at).LineNumber}: clip \"{element.Attribute("name")?.Value}\": {failure.Message}", failure);
        }
    }

    private static IEnumerable<Track> ReadTracks(XElement element, XAttribute attribute)
    {
        string path = element.Attribute("path")?.Value ?? "";
        var curve = Curve.Parse(attribute.Value);
        return attribute.Name.LocalName == "scale"
            ? [new Track(path, TrackKind.ScaleX, curve), new Track(path, TrackKind.ScaleY, curve)]
            : [new Track(path, Enum.Parse<TrackKind>(attribute.Name.LocalName, ignoreCase: true), curve)];
    }

    private static float LongestOf(IEnumerable<Track> tracks) => tracks.Select(track => track.Curve.Keys[^1].Time).DefaultIfEmpty().Max();

    private static float? Number(XElement element, string attribute) =>
        element.Attribute(attribute) is { } found ? float.Parse(found.Value, CultureInfo.InvariantCulture) : null;
}

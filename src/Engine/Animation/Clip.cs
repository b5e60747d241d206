using System.Xml.Linq;

namespace Engine;

/// <summary>A movement of an object and the objects below it: a walk, a flutter, a window that opens.</summary>
public sealed class Clip
{
    /// <summary>A file holds all clips of one figure. A field for a single one names it after "#".</summary>
    internal static readonly AssetKind Kind = new(typeof(Clip[]), "clips", Read);

    public Clip(string name, IReadOnlyList<Track> tracks)
    {
        (Name, Tracks) = (name, tracks);
        Length = tracks.Select(track => track.Curve.Keys[^1].Time).DefaultIfEmpty().Max();
        Paths = [.. tracks.Select(track => track.Path).Distinct()];
        PathOf = [.. tracks.Select(track => Paths.IndexOf(track.Path))];
    }

    public string Name { get; }

    public IReadOnlyList<Track> Tracks { get; }

    /// <summary>In seconds; as long as the longest track unless set.</summary>
    public float Length { get; init; }

    public Wrap Wrap { get; init; }

    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Each object that moves, once.</summary>
    internal List<string> Paths { get; }

    /// <summary>For each track the index of its path.</summary>
    internal int[] PathOf { get; }

    public override string ToString() => Name;

    private static Clip[] Read(string path) => [.. AssetXml.Load(path).Elements().Select(element => Read(AssetXml.NameOf(path), element))];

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
                {
                    events.Add(new ClipEvent(child.Number("at") ?? 0, child.Text("call"), child.Attribute("with")?.Value));
                }
                else if (child.Name.LocalName == "track")
                {
                    tracks.AddRange(
                        child.Attributes().Where(attribute => attribute.Name.LocalName != "path")
                            .SelectMany(attribute => ReadTracks(child, attribute)));
                }
                else
                {
                    throw new FormatException($"<{child.Name.LocalName}> is neither <track> nor <event>");
                }
            }
            at = element;
            var wrap = Enum.Parse<Wrap>(element.Attribute("wrap")?.Value ?? nameof(Wrap.Once));
            return element.Number("length") is { } length
                ? new Clip(element.Text("name"), tracks) { Wrap = wrap, Events = events, Length = length }
                : new Clip(element.Text("name"), tracks) { Wrap = wrap, Events = events };
        }
        catch (Exception failure) when (failure is FormatException or ArgumentException)
        {
            throw new AssetException($"{file}:{at.Line()}: clip \"{element.Attribute("name")?.Value}\": {failure.Message}", failure);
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
}

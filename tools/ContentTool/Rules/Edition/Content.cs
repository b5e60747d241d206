/*
 * Turns the edition's files into the objects that the rules ask: definitions from Model/Data, the
 * start from Model/Transaction. The constructor does all the loading, and Current keeps one
 * instance for all callers. Fault leads from a loaded definition back to the place of its source
 * by the id they share.
 */
using System.Text;
using System.Text.Json;
using Vorn.Model;

namespace ContentTool;

/// <summary>The finished edition as the game reads it, and the way back to its sources.</summary>
internal sealed class Content
{
    private readonly Edition edition;
    private readonly Dictionary<uint, Definition> sources;

    public Content(Edition edition)
    {
        this.edition = edition;
        // Two sources with the same id would make this throw.
        sources = edition.Definitions.ToDictionary(definition => definition.Id);
        Texts = edition.Texts;
        var files = edition.Files().ToDictionary(file => file.Name, file => file.Content);
        // Read after Files() has run, so that faults it adds count too. All are thrown together,
        // one to a line, before anything is parsed.
        if (edition.Faults.Count > 0)
            throw new ContentException(string.Join('\n', edition.Faults));
        JsonMapper.LoadList(Definitions, files.Where(file => file.Key.StartsWith("Model/Data/", StringComparison.Ordinal))
            .ToDictionary(file => Path.GetFileName(file.Key), file => Encoding.UTF8.GetString(file.Value)));
        // Sorted by number and not by text, so 9 comes before 10.
        StartTexts = new SortedDictionary<long, string>(
            files.Where(file => file.Key.StartsWith("Model/Transaction/", StringComparison.Ordinal))
            .ToDictionary(file => long.Parse(Path.GetFileName(file.Key), System.Globalization.CultureInfo.InvariantCulture),
                file => Encoding.UTF8.GetString(file.Value)));
        // Entries are given this half-built object, so the definitions have to be loaded by now.
        Start = StartTexts.Values.Select(
            text => JsonDocument.Parse(text).RootElement.EnumerateArray().Select(entry => new StartEntry(this, entry)).ToList()).ToList();
    }

    public static Content Current => field ??= new Content(Edition.Read());

    public DefinitionManager Definitions { get; } = new();

    public Texts Texts { get; }

    /// <summary>The transactions of a new world as the game reads them, by their numbers.</summary>
    public IReadOnlyDictionary<long, string> StartTexts { get; }

    /// <summary>What a new world is given, transaction by transaction.</summary>
    public IReadOnlyList<IReadOnlyList<StartEntry>> Start { get; }

    /// <summary>
    /// Null means either that the id is unknown or that its definition is of another kind.
    /// </summary>
    public T? Find<T>(uint id)
        where T : RootDefinition => Definitions.Roots[id] as T;

    /// <inheritdoc cref="Edition.IsFree"/>
    public bool IsFree(uint id) => edition.IsFree(id);

    /// <summary>
    /// The id must be among the sources, or the lookup throws.
    /// </summary>
    public string Fault(EntityDefinitionBase definition, string message) =>
        $"{sources[definition.Id].Source.Place}: {definition.Name}: {message}";
}

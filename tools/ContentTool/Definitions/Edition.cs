/*
 * Turns the .def files into numbered definitions, and those into the bytes of the finished files.
 * Read parses the nodes, makes named rewards and conditions first and tasks last, then adds what
 * needs the others to exist. Definitions refer to each other by name, and Write has these names
 * resolved to numbers only when Files is enumerated. Steps run through Try turn a ContentException
 * into a line of the fault list, so one run reports many faults, and the list is complete only
 * after Files has run to its end.
 */
using System.Text.Json;
using Vorn.Model;

namespace ContentTool;

/// <summary>All definitions of the game, as they grow from the source files.</summary>
internal sealed partial class Edition
{
    private readonly IdBook ids;
    /// <summary>
    /// Add enters a definition here and in the list together; this index finds it by name, while
    /// the list keeps the order of making.
    /// </summary>
    private readonly Dictionary<string, Definition> byName = [];
    private readonly List<Definition> all = [];
    private readonly List<string> faults = [];
    private readonly Texts texts = new();

    private Edition(IdBook ids) => this.ids = ids;

    public IReadOnlyList<string> Faults => faults;
    public IReadOnlyList<Definition> Definitions => all;
    public Texts Texts => texts;

    public static Edition Read(string assets = "assets")
    {
        var edition = new Edition(IdBook.Open($"{assets}/Definitions/ids.txt"));
        // Ordinal order makes the result independent of the machine's file order and culture.
        // Parsing happens outside Try, so an exception here ends Read instead of joining the
        // faults.
        var nodes = Directory.GetFiles($"{assets}/Definitions", "*.def").Order(StringComparer.Ordinal).SelectMany(Node.Read).ToList();
        foreach (var node in nodes)
            edition.Try(() => edition.NoteWorth(node));
        edition.ReadReleased($"{assets}/Definitions/Released");
        // Tasks look at buildings, and everybody uses named rewards and conditions.
        foreach (var node in nodes.OrderBy(node => node.Kind switch
        {
            "reward" or "condition" => 0,
            "quest" or "errand" or "achievement" => 2,
            _ => 1,
        }))
        {
            // OrderBy is stable, so nodes of the same rank keep their order from the files.
            edition.Try(() => edition.Make(node));
        }

        edition.Try(edition.ShareServices);
        edition.Try(edition.FillStart);
        foreach (string file in Directory.GetFiles($"{assets}/Texts", "*.txt").Order(StringComparer.Ordinal))
            edition.Try(() => edition.texts.Translate(file));
        edition.Try(edition.MakeTaskTexts);
        return edition;
    }

    /// <summary>Makes the numbers of new definitions final.</summary>
    public void KeepNumbers() => ids.Save();

    /// <summary>Whether no definition has this number or ever had it.</summary>
    public bool IsFree(uint id) => ids.IsFree(id);

    /// <summary>The finished files by name.</summary>
    public IEnumerable<(string Name, byte[] Content)> Files()
    {
        // The group's number is the file name, so quests land in Model/Data/39.
        foreach (var group in all.GroupBy(definition => definition.Group))
            yield return ($"Model/Data/{(int)group.Key}", Write(group));
        foreach (var (id, entries) in transactions)
            yield return ($"Model/Transaction/{id}", Transaction(id, entries));
        foreach (string locale in Texts.Locales)
            yield return ($"Model/I18n/{locale}", texts.Catalogue(locale));
        foreach (var (name, content) in Descriptions().Concat(ServiceFiles()))
            yield return (name, content);
    }

    private void Try(Action action)
    {
        try
        {
            action();
        }
        catch (ContentException fault)
        {
            faults.Add(fault.Message);
        }
    }

    private byte[] Write(IEnumerable<Definition> group)
    {
        using var stream = new MemoryStream();
        var lines = group.OrderBy(definition => definition.Id).Select(definition =>
        {
            // Each definition has a stream of its own, so a fault halfway through one does not
            // disturb the lines of the others. The writer's block must end before ToArray, since
            // disposing it flushes the last bytes.
            using var line = new MemoryStream();
            using (var json = new Utf8JsonWriter(line, JsonForm))
                Try(() => definition.Write(json, Find));
            return line.ToArray();
        }).ToList();
        stream.Write("[\n"u8);
        for (int i = 0; i < lines.Count; i++)
        {
            stream.Write(lines[i]);
            stream.Write(i < lines.Count - 1 ? ",\n"u8 : "\n]\n"u8);
        }
        return stream.ToArray();
    }

    private static readonly JsonWriterOptions JsonForm =
        new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private Definition Add(Group group, string name, Node source, Family family = Family.None)
    {
        // The name's number is fetched before the check for duplicates, but a repeated name gets
        // the same number and uses up no other. The count before adding is the definition's index
        // in the list.
        var definition = new Definition(group, name, ids[name], all.Count, source) { Family = family };
        if (!byName.TryAdd(name, definition))
            throw source.Fault($"\"{name}\" already stands at {byName[name].Source.Place}");
        all.Add(definition);
        return definition;
    }

    /// <summary>A definition that many others use, such as "12 wheat".</summary>
    private Reference Once(Group group, string name, Node source, Family family, Action<Definition> fill)
    {
        // Only the first call for a name runs fill; later calls get a reference to what the first
        // one made, and their fill is ignored.
        if (!byName.ContainsKey(name))
            fill(Add(group, name, source, family));
        return new Reference(name, source);
    }

    private uint Find(Reference reference) => Get(reference.Name, reference.Source).Id;

    private Definition Get(string name, Node source) =>
        byName.GetValueOrDefault(name) ?? throw source.Fault($"there is no \"{name}\"{Closest(name)}");

    /// <summary>
    /// Suggests a name at most two edits away: "weat" is one edit from "wheat". With no names at
    /// all MinBy gives null and nothing is suggested.
    /// </summary>
    private string Closest(string name) =>
        byName.Keys.MinBy(other => Distance(name, other)) is { } close && Distance(name, close) < 3 ? $"; did you mean \"{close}\"?" : "";

    /// <summary>
    /// Counts the insertions, deletions and replacements that turn one word into the other, keeping
    /// just one row of the table. From "ab" to "b" the row goes from 0 1 to 1 1 to 2 1, so the
    /// distance is 1.
    /// </summary>
    private static int Distance(string a, string b)
    {
        int[] row = Enumerable.Range(0, b.Length + 1).ToArray();
        foreach (char letter in a)
        {
            int corner = row[0]++;
            // The right side is evaluated before either assignment, so corner takes the old
            // row[i], which is the diagonal neighbour of the next column.
            for (int i = 1; i < row.Length; i++)
                (corner, row[i]) = (row[i], Math.Min(Math.Min(row[i], row[i - 1]) + 1, corner + (letter == b[i - 1] ? 0 : 1)));
        }
        return row[^1];
    }
}

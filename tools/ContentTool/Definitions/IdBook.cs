using System.Globalization;

namespace ContentTool;

/// <summary>The number of every definition that ever was. Players' worlds hold these numbers, so none is changed or given again.</summary>
internal sealed class IdBook
{
    private const uint FirstFree = 20000;
    private readonly string file;
    private readonly Dictionary<string, uint> ids = [];
    private readonly List<string> added = [];
    private uint next = FirstFree;

    private IdBook(string file) => this.file = file;

    public static IdBook Open(string file)
    {
        var book = new IdBook(file);
        var taken = new HashSet<uint>();
        foreach (var node in Node.Read(file))
        {
            string[] words = node.Key.Split(' ', 2);
            if (words.Length < 2 || !uint.TryParse(words[0], CultureInfo.InvariantCulture, out uint id))
                throw node.Fault("is no line \"number name\"");
            if (!taken.Add(id) || !book.ids.TryAdd(words[1], id))
                throw node.Fault("stands in the list twice");
            book.next = Math.Max(book.next, id + 1);
        }
        return book;
    }

    public uint this[string name]
    {
        get
        {
            if (!ids.TryGetValue(name, out uint id))
            {
                ids.Add(name, id = next++);
                added.Add($"{id} {name}");
            }
            return id;
        }
    }

    public void Save()
    {
        if (added.Count > 0)
            File.AppendAllLines(file, added);
    }
}

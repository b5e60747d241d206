using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace ContentTool;

/// <summary>
/// The number of every definition that ever was. Players' worlds hold these numbers, so none is changed or given again.
/// A new number follows from the name, so two branches that each add a definition do not take the same one.
/// </summary>
internal sealed class IdBook
{
    private const uint FirstFree = 100_000, FreeCount = 900_000_000;
    private readonly string file;
    private readonly Dictionary<string, uint> ids = [];
    private readonly HashSet<uint> taken = [];
    private bool hasGrown;

    private IdBook(string file) => this.file = file;

    public static IdBook Open(string file)
    {
        var book = new IdBook(file);
        // A merge keeps the lines of both branches, also where they are the same.
        foreach (var node in Node.Read(file).DistinctBy(node => node.Key))
        {
            string[] words = node.Key.Split(' ', 2);
            if (words.Length < 2 || !uint.TryParse(words[0], CultureInfo.InvariantCulture, out uint id))
                throw node.Fault("is no line \"number name\"");
            if (!book.taken.Add(id) || !book.ids.TryAdd(words[1], id))
                throw node.Fault("stands in the list twice");
        }
        return book;
    }

    public uint this[string name]
    {
        get
        {
            if (ids.TryGetValue(name, out uint id))
                return id;

            id = FirstFree + BinaryPrimitives.ReadUInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(name))) % FreeCount;
            while (!taken.Add(id))
                id++;
            hasGrown = true;
            return ids[name] = id;
        }
    }

    public bool IsFree(uint id) => !taken.Contains(id);

    public void Save()
    {
        if (!hasGrown)
            return;

        var comments = File.ReadAllLines(file).Where(line => line.StartsWith('#'));
        var lines = ids.OrderBy(entry => entry.Value).Select(entry => $"{entry.Value} {entry.Key}");
        File.WriteAllText(file, string.Join('\n', comments.Concat(lines)) + '\n');
    }
}

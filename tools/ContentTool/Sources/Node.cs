/*
 * Turns indented "key: value" lines into a tree and answers lookups in it. Asking for a child by
 * name marks it as used, so that Unused can afterwards list the lines nobody asked for. Faults
 * carry the file and line number of the node they are raised on.
 */
namespace ContentTool;

/// <summary>A line "key: value" of a source file, with the lines that are indented below it.</summary>
internal sealed class Node(string key, string value, string file, int line)
{
    private readonly List<Node> children = [];
    private bool used;

    public string Key => key;
    public string Value => value;
    public IReadOnlyList<Node> Children => children;
    /// <summary>
    /// Looks at direct children only, and is evaluated anew at each enumeration, so it means
    /// something only after all lookups are done.
    /// </summary>
    public IEnumerable<Node> Unused => children.Where(child => !child.used);

    /// <summary>The first word of the key: "home" in "home cottage01".</summary>
    public string Kind => key.Split(' ')[0];

    /// <summary>The key without its first word.</summary>
    public string Name => key.Contains(' ') ? key[(key.IndexOf(' ') + 1)..] : "";

    public static IReadOnlyList<Node> Read(string file) => Parse(File.ReadAllLines(file), file);

    public static IReadOnlyList<Node> Parse(string[] lines, string file)
    {
        var root = new Node("", "", file, 0);
        // The root's indent of -1 is below any real one, so it is never popped and the stack never
        // runs empty.
        var open = new Stack<(int Indent, Node Node)>([(-1, root)]);
        for (int i = 0; i < lines.Length; i++)
        {
            string text = lines[i].Trim();
            if (text.Length == 0 || text[0] == '#')
                continue;
            // Indent counts characters, so a tab weighs as much as one space. Only the first colon
            // splits; later ones stay in the value.
            int indent = lines[i].Length - lines[i].TrimStart().Length, colon = text.IndexOf(':');
            var node = colon < 0
                ? new Node(text, "", file, i + 1)
                : new Node(text[..colon].TrimEnd(), text[(colon + 1)..].Trim(), file, i + 1);
            // Closes siblings and deeper lines. After indents 0 and 4, a line at 2 closes the 4
            // and becomes a child of the 0.
            while (open.Peek().Indent >= indent)
                open.Pop();
            open.Peek().Node.children.Add(node);
            open.Push((indent, node));
        }
        return root.children;
    }

    public Node? Find(string name)
    {
        // The list runs the lazy query, which marks duplicates as used too.
        var found = All(name).ToList();
        return found.Count < 2 ? found.SingleOrDefault() : throw found[1].Fault("stands here twice");
    }

    public Node Need(string name) => Find(name) ?? throw Fault($"needs a line \"{name}: …\"");

    /// <summary>
    /// Lazy: a child is marked as used only when the result is enumerated.
    /// </summary>
    public IEnumerable<Node> All(string name) => children.Where(child => child.Key == name).Select(child => child.Use());

    public Node Use()
    {
        used = true;
        return this;
    }

    /// <summary>
    /// Commas are dropped first, so "1,200" reads as 1200.
    /// </summary>
    public long Number => long.TryParse(value.Replace(",", ""), out long number) ? number : throw Fault($"\"{value}\" is no whole number");

    public string Place => $"{file}:{line}";

    public ContentException Fault(string message) => new($"{Place}: {key}: {message}");
}

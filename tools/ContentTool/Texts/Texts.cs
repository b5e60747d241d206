using System.Text;

namespace ContentTool;

/// <summary>Every text of the game in all its languages. English stands with the thing it names, the others in assets/Texts.</summary>
internal sealed class Texts
{
    private const string English = "invariant";
    private static readonly Dictionary<string, string> Languages = new()
    {
        ["de"] = "de-DE",
        ["fr"] = "fr-FR",
        ["ru"] = "ru-RU",
        ["it"] = "it-IT",
        ["es"] = "es-ES",
    };

    private readonly Dictionary<string, Text> byTag = [];

    public static IEnumerable<string> Locales => [English, .. Languages.Values];
    public IReadOnlyDictionary<string, Text> All => byTag;

    public static string Tag(string name) => name.Replace(' ', '_').Replace('/', '_').Replace('-', '_');

    /// <summary>Takes over the English text of a line, "one | many" when it has a plural.</summary>
    public string Say(string name, Node line)
    {
        string tag = Tag(name);
        if (!byTag.TryAdd(tag, new Text(tag, line)))
            throw line.Fault($"the text {tag} already stands at {byTag[tag].Source.Place}");
        byTag[tag].Forms[English] = Forms(line.Value, English);
        return tag;
    }

    /// <summary>The same words under another tag.</summary>
    public void Repeat(string name, string other, Node line)
    {
        var text = byTag[Tag(name)] = new Text(Tag(name), line);
        text.Forms[English] = [$"{{{{{Tag(other)}}}}}"];
    }

    /// <summary>The pages of a dialogue, each followed by the next.</summary>
    public void SayAll(string name, List<Node> pages)
    {
        for (int i = 0; i < pages.Count; i++)
        {
            string tag = Say(i == 0 ? name : $"{name}_{i + 1}", pages[i]);
            byTag[tag].Follow = i < pages.Count - 1 ? $"{name}_{i + 2}" : null;
        }
    }

    /// <summary>
    /// A file of blocks: the tag, then a line for each language. Texts that belong to no definition have their English behind the tag.
    /// </summary>
    public void Translate(string file)
    {
        foreach (var node in Node.Read(file))
        {
            if (node.Value.Length > 0)
                Say(node.Key, node);
            var text = byTag.GetValueOrDefault(node.Key) ?? throw node.Fault("no text has this tag");
            foreach (var line in node.Children)
            {
                string locale = Languages.GetValueOrDefault(line.Key) ?? throw line.Fault("is no language");
                if (!text.Forms.TryAdd(locale, Forms(line.Value, locale)))
                    throw line.Fault("stands here twice");
            }
        }
    }

    /// <summary>A text made of a pattern and the name of a thing, in all languages.</summary>
    public void Compose(string tag, string pattern, string thing, string? thingTag)
    {
        var model = byTag.GetValueOrDefault(pattern)
            ?? throw new ContentException($"assets/Texts: \"{pattern}\" is missing; the text {tag} is made of it");
        var text = byTag[tag] = new Text(tag, model.Source);
        foreach (var (locale, forms) in model.Forms)
        {
            string[] name = thingTag is null ? [thing] : byTag[thingTag].In(locale);
            text.Forms[locale] =
                [forms[0].Replace("{thing}", name[0]).Replace("{things}", name[^1]).Replace("{level}", thing.Split('/')[^1])];
        }
    }

    /// <summary>The binary form that the game reads; only the English one knows how dialogues go on.</summary>
    public byte[] Catalogue(string locale)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(1);
        foreach (var text in byTag.Values.Where(text => text.Forms.ContainsKey(locale)).OrderBy(text => text.Tag, StringComparer.Ordinal))
        {
            string[] forms = text.Forms[locale];
            Write(text.Tag);
            if (locale == English)
                Write(text.Follow ?? "");
            Write(forms[0]);
            if (forms.Length > 1)
                Write(forms[1]);
            else
                writer.Write(-1);
        }
        return stream.ToArray();

        void Write(string words)
        {
            byte[] bytes = Encoding.UTF8.GetBytes(words);
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }
    }

    private static string[] Forms(string value, string locale) =>
        value.Split(" | ", 2).Select(form => Typography.Set(form.Replace("\\n", "\n"), locale)).ToArray();

    internal sealed class Text(string tag, Node source)
    {
        public string Tag => tag;
        public Node Source => source;
        public string? Follow { get; set; }
        public Dictionary<string, string[]> Forms { get; } = [];

        public string[] In(string locale) => Forms.GetValueOrDefault(locale) ?? Forms[English];
    }
}

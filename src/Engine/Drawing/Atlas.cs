using System.Numerics;

namespace Engine;

/// <summary>Many pictures on few pages: what mixes in depth order is then drawn in one call. Packed when the content is built.</summary>
public sealed class Atlas
{
    /// <summary>In pixels; every graphics card of the last ten years takes it.</summary>
    public const int LargestPage = 4096;

    /// <summary>Every atlas has a picture of this name; it stands in for those that do not exist.</summary>
    public const string Placeholder = "missing";

    internal static readonly AssetKind Kind = new(typeof(Atlas), "atlases", Load);

    private readonly Dictionary<string, AtlasSprite> byName;

    public Atlas(string name, IReadOnlyList<AtlasSprite> sprites)
    {
        (Name, Sprites) = (name, sprites);
        byName = sprites.ToDictionary(sprite => sprite.Name);
        Pages = [.. sprites.Select(sprite => sprite.Texture).Distinct().OrderBy(page => page.Name, StringComparer.Ordinal)];
    }

    public string Name { get; }

    /// <summary>In the order of their names.</summary>
    public IReadOnlyList<AtlasSprite> Sprites { get; }

    /// <summary>In the order of their names; the first one holds what every player sees at once.</summary>
    public IReadOnlyList<Texture> Pages { get; }

    public static string PageName(string atlas, int index) => $"{atlas} {index + 1:000}";

    /// <summary>Null when there is none of this name.</summary>
    public AtlasSprite? Get(string name) => byName.GetValueOrDefault(name);

    /// <summary>Reads names and measures only; the pages follow when they are prepared or first drawn.</summary>
    public static Atlas Load(string file) => PackedPicture.Open(file, data =>
    {
        string name = Path.GetFileNameWithoutExtension(file);
        var pages = new Texture[data.ReadInt32()];
        for (int i = 0; i < pages.Length; i++)
        {
            long start = data.ReadInt64();
            var (width, height) = PackedPicture.ReadSize(data);
            Color32? ink = data.ReadBoolean() ? new Color32(data.ReadByte(), data.ReadByte(), data.ReadByte()) : null;
            int depth = ink == null ? 4 : 1;
            pages[i] = new Texture(PageName(name, i), new PackedPicture(file, start, width, height, depth))
            {
                Ink = ink,
            };
        }
        var sprites = new AtlasSprite[data.ReadInt32()];
        for (int i = 0; i < sprites.Length; i++)
        {
            sprites[i] = new AtlasSprite(data.ReadString(), pages[data.ReadInt32()],
                new RectInt(data.ReadInt32(), data.ReadInt32(), data.ReadInt32(), data.ReadInt32()),
                ReadEdges(data), ReadEdges(data), new Vector2(data.ReadSingle(), data.ReadSingle()), data.ReadSingle());
        }

        return new Atlas(name, sprites);
    });

    public void Save(string file)
    {
        using var data = new BinaryWriter(File.Create(file));
        WriteMeasures(data, new long[Pages.Count]);
        long[] starts = new long[Pages.Count];
        for (int i = 0; i < starts.Length; i++)
        {
            starts[i] = data.BaseStream.Position;
            PackedPicture.Write(data, Pages[i].ReadPicture());
        }
        // Once more, now that the places of the pages are known.
        data.BaseStream.Position = 0;
        WriteMeasures(data, starts);
    }

    private void WriteMeasures(BinaryWriter data, long[] starts)
    {
        data.Write(Pages.Count);
        foreach (var (page, start) in Pages.Zip(starts))
        {
            data.Write(start);
            data.Write(page.Width);
            data.Write(page.Height);
            data.Write(page.Ink != null);
            if (page.Ink is { } ink)
                data.Write([ink.R, ink.G, ink.B]);
        }
        var numbers = Pages.Index().ToDictionary(page => page.Item, page => page.Index);
        data.Write(Sprites.Count);
        foreach (var sprite in Sprites)
        {
            data.Write(sprite.Name);
            foreach (int number in (int[])[numbers[sprite.Texture], sprite.Pixels.X, sprite.Pixels.Y, sprite.Pixels.Width,
                sprite.Pixels.Height])
            {
                data.Write(number);
            }

            var (border, padding) = (sprite.Border, sprite.Padding);
            foreach (float number in (float[])[border.Left, border.Bottom, border.Right, border.Top, padding.Left, padding.Bottom,
                padding.Right, padding.Top, sprite.Pivot.X, sprite.Pivot.Y, sprite.PixelSize])
            {
                data.Write(number);
            }
        }
    }

    private static Edges ReadEdges(BinaryReader data) => new(data.ReadSingle(), data.ReadSingle(), data.ReadSingle(), data.ReadSingle());
}

using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Output;
using WorldArt;

namespace ContentTool;

/// <summary>Packs the finished pictures, by subject, into the atlases that the game reads.</summary>
internal static class AtlasFolder
{
    /// <summary>In units of the user interface, of which a hundred are one unit of the world: see <see cref="AtlasSprite"/>.</summary>
    private const float UiPixel = 1 / 4f, WorldPixel = 100 / 128f;

    /// <summary>In pixels. Larger parts of the kit are the scenery of single windows, and have a page each.</summary>
    private const int LargestCommonPart = 90_000;

    /// <summary>In pixels. Larger shadows belong to the castle's levels and other things of which few are seen: a page each.</summary>
    public const int LargestCommonShadow = 60_000;

    /// <summary>All shadows have this colour, so their page is only a mask.</summary>
    private static readonly Color32 Shade = new(SpriteFolder.Shade.R, SpriteFolder.Shade.G, SpriteFolder.Shade.B);

    private static readonly (string Atlas, string[] Folders, float PixelSize)[] Subjects =
    [
        ("world", ["sprites", "effects"], WorldPixel),
        ("shadows", ["shadows"], 2 * WorldPixel),
        ("ui", ["kit", "icons", "effects"], UiPixel),
        ("ui-pictures", ["pictures"], UiPixel),
    ];

    /// <summary>The first page of an atlas, which the game reads at once; any other is read when one of its pictures is shown.</summary>
    private const string FirstRoom = "world";

    public static void Make(OutputFolder output)
    {
        byte[] look = Probe();
        Parallel.ForEach(Subjects, subject =>
        {
            var (name, folders, pixelSize) = subject;
            var files = folders.SelectMany(output.Files).ToList();
            byte[] source =
                [.. look, .. output.StampOf(files), .. Encoding.UTF8.GetBytes($"{Shade}{LargestCommonShadow}"),
                    .. Encoding.UTF8.GetBytes(string.Concat(files.Select(Room)))];
            output.Make($"atlases/{name}.atlas", source, file => Pack(name, Read(files, pixelSize)).Save(file));
        });
        foreach (string file in output.Files("ground"))
            MakeTexture(Path.GetFileNameWithoutExtension(file), file, repeats: true);
        foreach (string file in output.Files("backgrounds"))
            MakeTexture(Path.GetFileNameWithoutExtension(file), file, repeats: false);
        MakeTexture("icon", output.Files("pictures").Single(file => Path.GetFileName(file) == "app.png"), repeats: false);

        void MakeTexture(string name, string file, bool repeats) =>
            output.Make($"textures/{name}.texture", [.. look, .. output.StampOf(file)],
                to => new Texture(name, PictureFile.Read(file)) { Repeats = repeats }.Save(to));
    }

    /// <summary>
    /// Pictures of different rooms never share a page. A sprite's room is its folder. Each icon and large picture has its own,
    /// since a player sees few of them.
    /// </summary>
    private static string Room(string file) => file.Split('/', '\\') switch
    {
        [.., "sprites", var folder, _] => folder,
        [.., "pictures" or "icons", var name] => name,
        _ => FirstRoom,
    };

    private static List<Part> Read(List<string> files, float pixelSize)
    {
        var kit = files.Find(file => file.EndsWith("measures.json", StringComparison.Ordinal)) is { } measures
            ? KitMeasures.Read(measures)
            : null;
        var parts = files.Where(PictureFile.Is).AsParallel().AsOrdered().Select(file =>
        {
            var (name, picture) = (Path.GetFileNameWithoutExtension(file), PictureFile.Read(file));
            var part = new Part(name, picture, default, default, new Vector2(picture.PivotX, picture.Height - picture.PivotY),
                pixelSize, Room(file));
            if (kit != null)
            {
                part = kit.Apply(part with { Pivot = new Vector2(picture.Width, picture.Height) / 2 });
                if (picture.Width * picture.Height > LargestCommonPart)
                    part = part with { Room = $"scenery {name}" };
            }
            if (file.Split('/', '\\') is [.., "shadows", _] && picture.Width * picture.Height > LargestCommonShadow)
                part = part with { Room = $"shadow {name}" };
            return part;
        }).ToList();
        if (parts.GroupBy(part => part.Name).FirstOrDefault(group => group.Count() > 1) is { } twins)
            throw new InvalidDataException($"Two pictures of one atlas are called \"{twins.Key}\".");
        parts.Add(Placeholder(pixelSize));
        return parts;
    }

    private static Atlas Pack(string name, List<Part> parts)
    {
        var sprites = new List<AtlasSprite>();
        var rooms = parts.GroupBy(part => part.Room).OrderBy(room => room.Key != FirstRoom)
            .ThenBy(room => room.Key, StringComparer.Ordinal);
        foreach (var (number, page) in rooms.SelectMany(
            room => Packer.Pack(room.GroupBy(Look), twins => (twins.Key.Width, twins.Key.Height))).Index())
        {
            byte[] pixels = new byte[page.Width * page.Height * 4];
            var whole = new Picture(page.Width, page.Height, pixels);
            Color32? ink = name == "shadows" ? Shade : null;
            var texture = new Texture(Atlas.PageName(name, number), page.Width, page.Height, () => ink == null ? whole : whole.ToMask())
            {
                Ink = ink,
            };
            foreach (var (twins, x, y) in page.Items)
            {
                var picture = twins.First().Picture;
                for (int line = 0; line < picture.Height; line++)
                {
                    picture.PremultipliedRgba.AsSpan(line * picture.Width * 4, picture.Width * 4)
                        .CopyTo(pixels.AsSpan(((y + line) * page.Width + x) * 4));
                }

                foreach (var part in twins)
                {
                    sprites.Add(
                        new AtlasSprite(part.Name, texture, new RectInt(x, page.Height - y - picture.Height, picture.Width, picture.Height),
                            part.Border, part.Padding, part.Pivot, part.PixelSize));
                }
            }
        }
        return new Atlas(name, [.. sprites.OrderBy(sprite => sprite.Name, StringComparer.Ordinal)]);
    }

    /// <summary>Pictures that look the same share their place: one picture may go by several names.</summary>
    private static (int Width, int Height, string Pixels) Look(Part part) =>
        (part.Picture.Width, part.Picture.Height, Convert.ToHexString(SHA256.HashData(part.Picture.PremultipliedRgba)));

    /// <summary>A loud chequered square, so that nobody overlooks it.</summary>
    private static Part Placeholder(float pixelSize)
    {
        const int side = 64, square = 16;
        byte[] pixels = [.. Enumerable.Range(0, side * side)
            .SelectMany(i => (i % side / square + i / side / square) % 2 == 0 ? new byte[] { 255, 0, 200, 255 } : [40, 20, 40, 255])];
        return new Part(Atlas.Placeholder, new Picture(side, side, pixels), default, default, new Vector2(side / 2f),
            pixelSize, FirstRoom);
    }

    /// <summary>
    /// A tiny atlas and a tiny texture tell whether the files' format has changed, and a few rectangles whether the packing has.
    /// </summary>
    private static byte[] Probe()
    {
        var parts = Enumerable.Range(1, 5)
            .Select(i =>
                new Part($"{i}", new Picture(i * 7, i * 5, new byte[i * i * 35 * 4]), default, default, default, 1, FirstRoom));
        string file = Path.GetTempFileName();
        Pack("probe", [.. parts, Placeholder(1)]).Save(file);
        byte[] atlas = File.ReadAllBytes(file);
        new Texture("probe", new Picture(1, 1, new byte[4])).Save(file);
        byte[] texture = File.ReadAllBytes(file);
        File.Delete(file);
        var random = new Random(1);
        string places = string.Join(
            ' ', Packer.Pack(Enumerable.Range(0, 60).Select(_ => (random.Next(8, 900), random.Next(8, 900))), size => size)
                .SelectMany(page => page.Items.Append(((page.Width, page.Height), 0, 0))));
        return [.. atlas, .. texture, .. Encoding.UTF8.GetBytes(places)];
    }
}

using System.Globalization;
using System.Numerics;
using System.Text;
using Engine;
using Output;
using WorldArt;

namespace ContentTool;

/// <summary>
/// What the descriptions of tile objects name: a blueprint around each picture, with its shadow, its outline for the pointer,
/// smoke over its chimneys, places for birds and what moves on it, and a small picture for windows.
/// </summary>
internal static class TileObjectFolder
{
    private const int MostBirds = 3, MostSmoke = 2, OutlineRows = 32;
    private const float HalfBubble = 0.4f;

    /// <summary>Stands for the outline until the file is written: only then is the picture decoded.</summary>
    private const string OutlineMark = "(outline)";

    /// <summary>To be raised with each change of <see cref="Outline"/>.</summary>
    private const byte OutlineVersion = 1;

    public static void Make(OutputFolder output, IEnumerable<TileLook> looks)
    {
        var sprites = output.Files("sprites").ToDictionary(file => Path.GetFileNameWithoutExtension(file));
        var shadows = output.Files("shadows").Select(file => Path.GetFileNameWithoutExtension(file)).ToHashSet();
        var places = ReadPlaces(output);
        Parallel.ForEach(looks.DistinctBy(look => look.Name), look =>
        {
            bool moves = !sprites.ContainsKey(look.Name);
            if (!sprites.TryGetValue(moves ? $"{look.Name}_0" : look.Name, out string? file))
                return; // A rule of the check reports it.

            // A thing stands on the lower corner of its footprint, a picture on the middle.
            var middle = new Vector2(look.Depth - look.Width, (look.Width + look.Depth) / 2f) / 2;
            byte[] stamp = output.StampOf(file);
            string street = look.Name[..^"_level1".Length];
            var marks = places.GetValueOrDefault(look.Name) ?? [];
            var fittings = Fitting.Find(marks);
            string blueprint = sprites.ContainsKey($"{street}_255")
                ? WriteStreet(street, middle)
                : Write(look, middle, moves, shadows.Contains(look.Name), marks)
                    + WriteShapes(look.Name, sprites.Keys) + Fitting.Write(fittings, middle, shadows) + "</object>\n";
            output.Make($"blueprints/Tiles/Objects/{look.Name}.xml", [.. stamp, OutlineVersion, .. Encoding.UTF8.GetBytes(blueprint)],
                to => File.WriteAllText(to, blueprint.Replace(OutlineMark, Outline(PictureFile.Read(file)), StringComparison.Ordinal)));
            if (!look.Name.Contains("_level", StringComparison.Ordinal))
                return;

            var pieces = fittings.Where(it => it.Moves).Select(it => (File: sprites[it.FirstPicture], it.At, it.Size)).ToList();
            // A field is shown with its crop.
            if (sprites.TryGetValue($"{street}_growing", out string? crop))
                pieces.Insert(0, (sprites.GetValueOrDefault($"{street}_ready", crop), Vector2.Zero, 1));
            // A nest is shown with its creature, a little before the middle.
            if (sprites.TryGetValue($"{look.Creature}_idle_0", out string? creature))
                pieces.Add((creature, new(0.3f, -0.3f), 1));
            pieces.AddRange(look.LastingParts.Select(part => (sprites.GetValueOrDefault(part) ?? sprites[$"{part}_0"], Vector2.Zero, 1f)));
            var moving = pieces.SelectMany(it => output.StampOf(it.File).Concat(Encoding.UTF8.GetBytes(At(it.At * it.Size))));
            output.Make($"textures/Tiles/Objects/{look.Name}_thumbnail.texture", [.. stamp, .. moving, Thumbnail.Version],
                to => new Texture(look.Name, Thumbnail.Draw([(file, Vector2.Zero, 1), .. pieces])).Save(to));
        });
    }

    /// <summary>Trees and rocks have further pictures beside that of their only level.</summary>
    private static string WriteShapes(string name, IEnumerable<string> sprites)
    {
        string start = name.Replace("_level1", "_shape", StringComparison.Ordinal);
        var shapes = sprites.Where(sprite => start != name && sprite.StartsWith(start, StringComparison.Ordinal)).ToList();
        return shapes.Count == 0 ? "" : $"  <ShapeByTile Pictures=\"{name}, {string.Join(", ", shapes)}\"/>\n";
    }

    /// <summary>What each model has marked, by the name of its picture.</summary>
    public static Dictionary<string, List<(string Kind, Vector2 At)>> ReadPlaces(OutputFolder output) =>
        output.Files("sprites").ToDictionary(file => Path.GetFileNameWithoutExtension(file),
            file => ReadPlaces(FileNote.Read(File.ReadAllBytes(file), SpriteFolder.PlacesNote) ?? ""));

    private static List<(string Kind, Vector2 At)> ReadPlaces(string note) =>
        [.. note.Split(' ', StringSplitOptions.RemoveEmptyEntries).Chunk(3).Select(
            place => (place[0],
                new Vector2(float.Parse(place[1], CultureInfo.InvariantCulture), float.Parse(place[2], CultureInfo.InvariantCulture))))];

    /// <summary>It has a picture for each way in which its neighbours can lie.</summary>
    private static string WriteStreet(string name, Vector2 middle) => $"""
        <object>
          <TileObjectDisplayObject/>
          <SpriteRenderer Sprite="{name}_0" Queue="2800" Offset="{At(middle)}"/>
          <StreetPaving Street="{name}"/>
          <PixelDataCollider Pixels="{OutlineMark}"/>
        </object>
        """;

    /// <summary>The root is left open for further lines.</summary>
    private static string Write(TileLook look, Vector2 middle, bool moves, bool shadow, List<(string Kind, Vector2 At)> places)
    {
        string name = look.Name;
        // The layer is switched with the work, but the camera leaves it out while things are placed: a crop has to stay in sight.
        if (look.Produces && !moves)
        {
            return "<object layer=\"TileObjectSprite\">\n"
                + $"  <object name=\"crop\" layer=\"Default\"><SpriteRenderer Sprite=\"{name}\" Offset=\"{At(middle)}\"/></object>\n";
        }

        var text = new StringBuilder(look.Produces ? "<object layer=\"TileObjectSprite\">\n" : "<object>\n");
        text.Append(CultureInfo.InvariantCulture,
            $"  <SpriteRenderer Sprite=\"{(moves ? $"{name}_0" : name)}\" Offset=\"{At(middle)}\"/>\n");
        if (moves)
        {
            text.Append(CultureInfo.InvariantCulture,
                $"  <SpriteFrames Pictures=\"{name}_*\"/>\n  <ClipPlayer Clips=\"asset:Tiles/{name.Split('_')[^1]}\"/>\n");
        }

        if (name.Contains("_level", StringComparison.Ordinal))
            text.Append(CultureInfo.InvariantCulture, $"  <TileObjectDisplayObject/>\n  <PixelDataCollider Pixels=\"{OutlineMark}\"/>\n");
        if (shadow)
        {
            text.Append(
                CultureInfo.InvariantCulture,
                $"  <object name=\"shadow\"><SpriteRenderer Sprite=\"{name}\" Atlas=\"shadows\" Queue=\"2900\" "
                    + $"Offset=\"{At(middle)}\"/></object>\n");
        }

        if (look.Breaks)
        {
            text.Append(
                CultureInfo.InvariantCulture,
                $"  <object name=\"rubble\" at=\"0 0 -0.95\"><SpriteRenderer Sprite=\"broken_{look.Width}x{look.Depth}\" "
                    + $"Offset=\"{At(middle)}\"/><TileObjectRubble/></object>\n");
        }

        if (look.Creature is { } creature)
            text.Append(CultureInfo.InvariantCulture, $"  <use blueprint=\"Sprites/{creature}\" name=\"creature\"/>\n");
        foreach (var (number, place) in Choose("smoke", MostSmoke).Index())
        {
            text.Append(
                CultureInfo.InvariantCulture,
                $"  <object name=\"smoke{number + 1:00}\" layer=\"TileObjectSprite\" at=\"{At(place)} -0.1\"><use "
                    + $"blueprint=\"Particles/chimney_smoke\"/></object>\n");
        }

        if (look.HasBubbles)
            places = places.FindAll(place => Math.Abs(place.At.X) > HalfBubble);
        // Birds measure their places along the edges of the tiles: x to either side, y from there upwards.
        foreach (var (number, place) in Choose("bird", look.HasPerches ? MostBirds : 0).Index())
        {
            text.Append(CultureInfo.InvariantCulture,
                $"  <object name=\"bird_spot01_{number + 1}\" at=\"{At(new Vector2(place.X * 2, place.Y - Math.Abs(place.X) / 2))}\"/>\n");
        }

        return text.ToString();

        List<Vector2> Choose(string kind, int most)
        {
            var chosen = new List<Vector2>();
            foreach (var (_, at) in places.Where(place => place.Kind == kind).OrderByDescending(place => place.At.Y))
            {
                if (chosen.Count < most && chosen.TrueForAll(other => Vector2.Distance(other, at + middle) > 0.5f))
                    chosen.Add(at + middle);
            }

            return chosen;
        }
    }

    private static string At(Vector2 place) => string.Create(CultureInfo.InvariantCulture, $"{place.X:0.###} {place.Y:0.###}");

    /// <summary>From the lowest row up: where the visible part begins and ends, as shares of the width.</summary>
    private static string Outline(Picture picture)
    {
        var rows = Enumerable.Range(0, OutlineRows).Select(row =>
        {
            int last = picture.Height - row * picture.Height / OutlineRows,
                first = picture.Height - (row + 1) * picture.Height / OutlineRows;
            var (left, right) = (picture.Width, 0);
            for (int y = first; y < last; y++)
            {
                for (int x = 0; x < picture.Width; x++)
                {
                    if (picture.PremultipliedRgba[(y * picture.Width + x) * 4 + 3] > 100)
                        (left, right) = (Math.Min(left, x), Math.Max(right, x + 1));
                }
            }

            return At(right == 0 ? default : new Vector2(left, right) / picture.Width);
        });
        return string.Join(", ", rows);
    }
}

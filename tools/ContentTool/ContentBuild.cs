using System.Diagnostics;
using Output;
using SoundArt;
using UiArt;
using WorldArt;

namespace ContentTool;

/// <summary>Two steps lead to the content: models and tunes into the repository, then all into what the game reads.</summary>
internal static class ContentBuild
{
    private const string Rendered = "assets/Rendered";
    private const int MostNamed = 20;

    /// <summary>Single pictures; the game reads the pages on which they were packed.</summary>
    private static readonly string[] Pictures =
        ["sprites", "shadows", "ground", "backgrounds", "kit", "icons", "pictures", "effects", "app"];

    public static void Render(string folder)
    {
        string step = "Looking for models and tunes that have changed";
        using var news = Tell(() => step);
        int changed = OpenStore(folder).Update((done, all) => step = $"Rendering: {done} of {all}");
        if (changed > 0)
            Console.WriteLine($"{changed} files in {Rendered} have changed: commit them with their sources.");
    }

    public static void Assemble(string folder)
    {
        var watch = Stopwatch.StartNew();
        var output =
            OutputFolder.Open(folder, Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache", "tormelin"));
        using var news = Tell(() => $"Making pictures and sounds: {output.Made} files so far");
        ConfigurationFile.Make(output, "assets/Game.ini");
        var edition = EditionFolder.Make(output);
        PageFolder.Make(output, "assets/Pages");
        BlueprintFolder.Make(output, "assets");
        Parallel.Invoke(() => FontFolder.Make(output, "assets/Fonts"), () => SoundFolder.Make(output), () =>
        {
            OpenStore(folder).Deliver(output);
            PictureFolder.Make(output);
            ProductIconFolder.Make(output, edition);
            Parallel.Invoke(() => TileObjectFolder.Make(output, edition.Looks()), () =>
            {
                var collage = new Collage(output);
                Parallel.Invoke(() => LoadingPicture.Make(output, collage), () => FestivePictures.Make(output, collage));
                AtlasFolder.Make(output);
            });
        });
        // The game does not start without any of these, and ./publish takes nothing else.
        output.PutList("Model/files", without: Pictures);
        output.Close();
        Console.WriteLine($"{output.Made} files made in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    /// <summary>They are no faults: the game runs with them, and two sound changes leave some behind when they are merged.</summary>
    public static void NameStale(string folder)
    {
        var stale = OpenStore(folder).FindStale();
        foreach (string name in stale.Take(MostNamed))
            Console.Error.WriteLine($"{Rendered}/{name}: stale");
        if (stale.Count > 0)
            Console.Error.WriteLine($"{stale.Count} renderings are stale: run \"./content build\" and commit {Rendered}.");
    }

    private static RenderingStore OpenStore(string folder) => new(Rendered,
        Path.GetFullPath(Path.Combine(folder, "..", "rendering")),
        [.. SoundFolder.Renderings("assets/Sounds/Tunes"), .. SpriteFolder.Renderings()]);

    /// <summary>Nobody shall think that it hangs.</summary>
    private static Timer Tell(Func<string> news) =>
        new(_ => Console.Error.WriteLine(news()), null, TimeSpan.FromSeconds(3), TimeSpan.FromSeconds(5));
}

using Output;

namespace ContentTool;

/// <summary>Object trees, their movements and materials are read by the game as they were written.</summary>
internal static class BlueprintFolder
{
    private static readonly string[] Kinds = ["Blueprints", "Clips", "Animators", "Materials"];

    public static void Make(OutputFolder output, string sources)
    {
        foreach (var (name, file) in Files(sources))
            output.Put(name, File.ReadAllBytes(file));
    }

    /// <summary>The source of each finished file.</summary>
    public static Dictionary<string, string> Files(string sources)
    {
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (string folder in Kinds.Select(kind => Path.Combine(sources, kind)).Where(Directory.Exists))
        {
            foreach (string file in Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories))
            {
                string name = $"{Path.GetFileName(folder).ToLowerInvariant()}/{Flatten(Path.GetRelativePath(folder, file))}";
                if (!files.TryAdd(name, file))
                    throw new ContentException($"{file}: has the same name as {files[name]}");
            }
        }

        return files;
    }

    /// <summary>
    /// Folders below UI and Sprites only sort the sources: UI/Shop/popup_shop is asked for as UI/popup_shop, and all that lies in
    /// or below a folder "parts", such as UI/Shop/parts/offer, as UI/parts/offer.
    /// </summary>
    private static string Flatten(string path) => path.Split('/', '\\') switch
    {
        [("UI" or "Sprites") and var top, .. var folders, var name] => folders.Contains("parts") ? $"{top}/parts/{name}" : $"{top}/{name}",
        var steps => string.Join('/', steps),
    };
}

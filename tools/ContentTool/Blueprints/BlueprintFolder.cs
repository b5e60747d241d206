using Output;

namespace ContentTool;

/// <summary>Object trees, their movements and materials are read by the game as they were written.</summary>
internal static class BlueprintFolder
{
    private static readonly string[] Kinds = ["Blueprints", "Clips", "Animators", "Materials"];

    public static void Make(OutputFolder output, string sources)
    {
        foreach (string folder in Kinds.Select(kind => Path.Combine(sources, kind)).Where(Directory.Exists))
            foreach (string file in Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories))
                output.Make($"{Path.GetFileName(folder).ToLowerInvariant()}/{Path.GetRelativePath(folder, file).Replace('\\', '/')}", File.ReadAllBytes(file), to => File.Copy(file, to, overwrite: true));
    }
}

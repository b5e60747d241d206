using Output;

namespace ContentTool;

/// <summary>Longer texts to read inside the game: a folder for each language, with the same pages in all of them.</summary>
internal static class PageFolder
{
    public static void Make(OutputFolder output, string source)
    {
        string[] files = Directory.GetFiles(source, "*.md", SearchOption.AllDirectories), languages =
            [.. Directory.GetDirectories(source).Select(Path.GetFileName)!];
        foreach (string page in files.Select(Path.GetFileName).Distinct()!)
        {
            if (languages.FirstOrDefault(language => !File.Exists($"{source}/{language}/{page}")) is { } missing)
                throw new AggregateException(new ContentException($"{source}/{missing}/{page} is missing"));
        }

        foreach (string file in files)
            output.Put(Path.ChangeExtension($"pages/{Path.GetRelativePath(source, file)}", null), File.ReadAllBytes(file));
    }
}

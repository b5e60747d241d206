using System.Diagnostics;
using Engine;
using Tormelin.Tests;

namespace Tormelin.Scenes;

/// <summary>Builds the content again when a blueprint, clip, text or definition is saved.</summary>
internal sealed class SourceWatcher : IDisposable
{
    private readonly FileSystemWatcher watcher = new(Repository.File("assets"))
    {
        IncludeSubdirectories = true,
        Filters = { "*.xml", "*.txt", "*.def" },
    };

    private volatile bool hasChanged;

    public SourceWatcher()
    {
        watcher.Changed += Note;
        watcher.Created += Note;
        watcher.Deleted += Note;
        watcher.Renamed += Note;
        watcher.EnableRaisingEvents = true;
    }

    /// <returns>Whether there is new content. The faults of a build go to the terminal, and the page stays until they are mended.</returns>
    public bool Rebuild()
    {
        if (!hasChanged)
            return false;

        hasChanged = false;
        return Build();
    }

    /// <summary>Brings the content up to date with the sources.</summary>
    /// <returns>False if they have faults, which go to the terminal.</returns>
    public static bool Build()
    {
        string tool = ContentFolder.File("../bin/ContentTool/release/ContentTool.dll");
        var start = new ProcessStartInfo("dotnet", [tool, ContentFolder.File(""), "assemble"]) { WorkingDirectory = Repository.File(".") };
        using var build = Process.Start(start)!;
        build.WaitForExit();
        return build.ExitCode == 0;
    }

    public void Dispose() => watcher.Dispose();

    private void Note(object sender, FileSystemEventArgs change) => hasChanged = true;
}

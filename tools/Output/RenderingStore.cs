using System.Collections.Concurrent;

namespace Output;

/// <summary>
/// The renderings that the repository keeps. Each file carries the fingerprint of its own source, and there is no index: a changed
/// model changes its own files and no others.
/// </summary>
/// <param name="scratch">A folder outside the repository for half-written files and for what has been measured.</param>
public sealed class RenderingStore(string folder, string scratch, IReadOnlyList<Rendering> renderings)
{
    private const string PrintNote = "from";

    private string MeasuredFile => Path.Combine(scratch, "measured");

    /// <summary>
    /// Puts the files into the content as they are, stale ones too, and never changes the store. Only what it lacks is rendered,
    /// and what has lost its note, such as a file that was cut short.
    /// </summary>
    public void Deliver(OutputFolder output) => Parallel.ForEach(renderings, rendering =>
    {
        if (ReadFile(rendering) is { } bytes && FileNote.Read(bytes, PrintNote) != null)
            output.Put(rendering.Target, bytes);
        else
            output.Make(rendering.Target, rendering.Source, file => rendering.Write(file, FileNote.Write(PrintNote, rendering.Measure())));
    });

    /// <summary>The names of files that are missing, that come from another source than today's, or that nothing asks for.</summary>
    public List<string> FindStale() => [.. FindChanged().Select(it => it.Rendering.Name).Concat(FindSpare()).Order(StringComparer.Ordinal)];

    /// <summary>Renders what is missing or has changed, and deletes what nothing asks for.</summary>
    /// <param name="progress">Hears how many renderings are done, of how many.</param>
    /// <returns>How many files of the store have changed.</returns>
    public int Update(Action<int, int>? progress = null)
    {
        var (changed, spare, done) = (FindChanged(), FindSpare(), 0);
        Parallel.ForEach(changed, it =>
        {
            string file = Path.Combine(folder, it.Rendering.Name);
            string half = Path.Combine(scratch, $"{Environment.ProcessId}-{it.Rendering.Name.Replace('/', '-')}");
            it.Rendering.Write(half, FileNote.Write(PrintNote, it.Print));
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.Move(half, file, overwrite: true);
            int count = Interlocked.Increment(ref done);
            progress?.Invoke(count, changed.Count);
        });
        spare.ForEach(name => File.Delete(Path.Combine(folder, name)));
        return changed.Count + spare.Count;
    }

    private byte[]? ReadFile(Rendering rendering) =>
        Path.Combine(folder, rendering.Name) is var file && File.Exists(file) ? File.ReadAllBytes(file) : null;

    private List<(Rendering Rendering, string Print)> FindChanged()
    {
        var prints = Measure();
        return
        [
            .. from rendering in renderings
               let print = prints[Key(rendering)]
               where FileNote.Read(ReadFile(rendering), PrintNote) is not { } stored || !Fingerprint.Match(stored, print)
               select (rendering, print),
        ];
    }

    /// <summary>Files without a note are not the store's own, and are left alone.</summary>
    private List<string> FindSpare() => !Directory.Exists(folder) ? [] :
    [
        .. Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Except(renderings.Select(rendering => rendering.Name), StringComparer.OrdinalIgnoreCase)
            .Where(name => FileNote.Read(File.ReadAllBytes(Path.Combine(folder, name)), PrintNote) != null),
    ];

    /// <summary>Building all models takes seconds, so their fingerprints are remembered until their sources change.</summary>
    private ConcurrentDictionary<string, string> Measure()
    {
        Directory.CreateDirectory(scratch);
        var known = new Dictionary<string, string>();
        foreach (string line in File.Exists(MeasuredFile) ? File.ReadLines(MeasuredFile) : [])
        {
            if (line.Split('\t') is [var key, var print])
                known[key] = print;
        }

        var prints = new ConcurrentDictionary<string, string>();
        Parallel.ForEach(renderings, it => prints[Key(it)] = known.GetValueOrDefault(Key(it)) ?? it.Measure());
        string half = $"{MeasuredFile}.{Environment.ProcessId}";
        File.WriteAllLines(half, prints.Select(print => $"{print.Key}\t{print.Value}").Order(StringComparer.Ordinal));
        File.Move(half, MeasuredFile, overwrite: true);
        return prints;
    }

    private static string Key(Rendering rendering) => $"{rendering.Name} {OutputFolder.Stamp(rendering.Source)}";
}

using System.Globalization;
using Common;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>Makes of the content's files what the start needs.</summary>
public static class ScenicBootstrap
{
    /// <summary>
    /// A save loses all items whose definitions are not there, and the next save is written without them. So nothing begins before
    /// definitions, texts and transactions are all there, in their whole length.
    /// </summary>
    public static void RequireFiles()
    {
        const string List = "Model/files";
        // Without the list, the list is what is missing.
        foreach (string line in (TextAsset.Load(List)?.Text ?? List).Split('\n'))
        {
            string name = line[(line.IndexOf(' ') + 1)..];
            var file = new FileInfo(Path.Combine(Assets.Root, name));
            if (!file.Exists || $"{file.Length} {name}" != line)
                throw new StartUpException($"The game's file {name} is missing or damaged. Please install the game again.");
        }
    }

    /// <param name="package">The running edition; the others' definitions are left out.</param>
    public static DefinitionManager DefinitionManager(uint package)
    {
        const string Folder = "Model/Data";
        Benchmark.Micro.Milestone("DefinitionManager Jsons - load");
        var texts = TextAsset.LoadFolder(Folder).ToDictionary(asset => asset.Name, asset => asset.Text);
        Benchmark.Micro.Milestone("DefinitionManager Jsons - parse");
        if (texts.Count == 0)
            throw new NotFoundException($"Did not find any definition files in '{Folder}'");

        var definitions = new DefinitionManager(package);
        JsonMapper.LoadList(definitions, texts);
        Benchmark.Micro.StopLastMilestone();
        return definitions;
    }

    public static I18nManager I18nManager()
    {
        Benchmark.Micro.Milestone("I18nManager - load");
        var loader = new I18nBinaryLoader();
        foreach (var asset in TextAsset.LoadFolder("Model/I18n"))
            loader.AddLocale(asset.Name, asset.Bytes);
        var manager = new I18nManager(loader);
        Benchmark.Micro.StopLastMilestone();
        return manager;
    }

    /// <summary>What every player gets, in the order of the files' numbers.</summary>
    public static TransactionManager TransactionManager()
    {
        var texts = TextAsset.LoadFolder("Model/Transaction")
            .ToDictionary(asset => long.Parse(asset.Name, CultureInfo.InvariantCulture), asset => asset.Text);
        var transactions = new TransactionManager();
        transactions.Append("local", new SortedDictionary<long, string>(texts));
        return transactions;
    }
}

using System.Globalization;
using Common;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>Makes of the content's files what the start needs.</summary>
public static class ScenicBootstrap
{
    /// <summary>
    /// A save loses all items whose definitions are not there, and the next save is written without them; without a blueprint there are no
    /// buttons. So nothing is read before all files of the content are there, in their whole length. Others may lie beside them.
    /// </summary>
    public static void RequireFiles()
    {
        const string List = "Model/files";
        // The list ends with its own name. If that is not there, the list is what is missing or damaged.
        foreach (string line in TextAsset.Load(List)?.Text.Split('\n') is [.. var lines, List] ? lines : [List])
        {
            string name = line[(line.IndexOf(' ') + 1)..];
            var file = new FileInfo(Path.Combine(Assets.Root, name));
            if (!file.Exists || $"{file.Length} {name}" != line)
                throw ContentFolder.Refuse(name);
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

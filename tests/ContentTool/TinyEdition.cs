namespace ContentTool.Tests;

/// <summary>An edition of its own for a test, written as authors write.</summary>
internal sealed class TinyEdition : IDisposable
{
    private const string Basics = """
        currency coins: Coin | Coins
            worth: 1
        good wheat
            worth: 2
        meter xp
        meter level
        currency gems
        booster finish now
        shop shop_market
        category crops
        playfield playfield01
        """;

    private readonly string assets = Directory.CreateTempSubdirectory().FullName;

    public TinyEdition()
    {
        Directory.CreateDirectory($"{assets}/Definitions");
        Directory.CreateDirectory($"{assets}/Texts");
        File.WriteAllText($"{assets}/Definitions/ids.txt", "12 coins\n");
        File.WriteAllText($"{assets}/Definitions/Basics.def", Basics);
    }

    public Edition Read(string source)
    {
        File.WriteAllText($"{assets}/Definitions/Test.def", source);
        return Edition.Read(assets);
    }

    /// <summary>Freezes the start blocks as a release does.</summary>
    public void Release(Edition edition)
    {
        string folder = Directory.CreateDirectory($"{assets}/Definitions/Released").FullName;
        foreach (var (name, content) in edition.Files().Where(file => file.Name.StartsWith("Model/Transaction", StringComparison.Ordinal)))
            File.WriteAllBytes(Path.Combine(folder, Path.GetFileName(name)), content);
    }

    public void Dispose() => Directory.Delete(assets, recursive: true);
}

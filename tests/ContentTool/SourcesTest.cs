namespace ContentTool.Tests;

/// <summary>Several authors add sources side by side.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class SourcesTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("sources").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void NumbersOfTwoBranchesCanBeMerged()
    {
        var (one, two) = (IdBook.Open(Write("one.txt", "12 coins\n")), IdBook.Open(Write("two.txt", "12 coins\n")));
        uint[] given = [one["pear"], one["plum"], two["quince"], two["plum"]];
        one.Save();
        two.Save();
        var merged = IdBook.Open(Write("both.txt", File.ReadAllText($"{folder}/one.txt") + File.ReadAllText($"{folder}/two.txt")));
        Assert.That(new[] { merged["pear"], merged["plum"], merged["quince"], merged["plum"] }, Is.EqualTo(given));
        Assert.That(IdBook.Open(Write("taken.txt", $"{given[0]} apple\n"))["pear"], Is.EqualTo(given[0] + 1));
    }

    [Test]
    public void FoldersOfWindowsAreNoPartOfTheirNames()
    {
        foreach (string name in (string[])["UI/Shop/popup_shop", "UI/Shop/parts/offer", "UI/parts/Lists/row", "Sprites/parts/bubble"])
            Write($"Blueprints/{name}.xml", "");
        Assert.That(BlueprintFolder.Files(folder).Keys.Select(name => name["blueprints/".Length..^".xml".Length]),
            Is.EquivalentTo(["UI/popup_shop", "UI/parts/offer", "UI/parts/row", "Sprites/parts/bubble"]));

        Write("Blueprints/UI/Market/parts/Offer.xml", "");
        Assert.That(() => BlueprintFolder.Files(folder), Throws.TypeOf<ContentException>().With.Message.Contains("same name"));
    }

    private string Write(string name, string text)
    {
        string file = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }
}

using Tormelin;

namespace Vorn.Controller.Tests;

public class DiagnosticsTest
{
    private const string Buildings = """
        [{"i":50,"P148":"farm & mill","P51":2,"P15":[70]},{"i":51},{"i":52,"P148":"never breaks"},{"i":53}]
        """;

    private const string Prices = """
        [{"i":60,"P30":12,"P31":10},{"i":61,"P30":13,"P31":1},{"i":62,"P30":12,"P31":25},{"i":63,"P30":13,"P31":4}]
        """;

    private const string Offers = """
        {"i":20,"f":"OfferShop","P12":50},{"i":21,"f":"OfferShop","P12":52},
        {"i":22,"f":"OfferRepair","P14":[50],"P16":[60]},{"i":23,"f":"OfferBoostRepair","P14":[50],"P16":[61]},
        {"i":24,"f":"OfferRepair","P14":[51],"P16":[62]},{"i":25,"f":"OfferBoostRepair","P14":[51],"P16":[63]},
        {"i":26,"f":"OfferConstruct","P12":51,"P14":[50]}
        """;

    private const string Averages = "repair_costs_average=\"17\" repair_boost_average=\"2\"";

    [Test]
    public void RepairsAreListedWithTheAverageOverAllLevels() => Assert.That(Write(Offers), Is.EqualTo($"""
        <?xml version="1.0"?>
        <TileObjects>
        <TileObject name="farm &amp; mill" limit="2" repair_costs="10" repair_boost="1" min_level="4" {Averages} />
        </TileObjects>

        """));

    [Test]
    public void AMissingPriceLeavesNoFile() =>
        Assert.That(Write(Offers + """,{"i":27,"f":"OfferConstruct","P12":53,"P14":[51]}"""), Is.Null);

    private static string? Write(string offers)
    {
        var content = new DefinitionManager();
        JsonMapper.LoadList(content, new Dictionary<string, string>
        {
            ["3"] = """[{"i":12},{"i":13},{"i":100}]""",
            ["9"] = Prices,
            ["10"] = """[{"i":70,"P115":[100],"P113":4}]""",
            ["14"] = $"[{offers}]",
            ["53"] = Buildings,
        });

        string path = Path.Combine(TestContext.CurrentContext.WorkDirectory, $"{Guid.NewGuid()}.xml");
        try
        {
            bool isWritten = Diagnostics.WriteHarvestBuildingsRepair(path, content, tag => tag);
            Assert.That(File.Exists(path), Is.EqualTo(isWritten));
            return isWritten ? File.ReadAllText(path) : null;
        }
        finally
        {
            File.Delete(path);
        }
    }
}

namespace ContentTool.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class BlueprintsTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void PicturesThatDoNotExistAreToldWithFileAndLine()
    {
        Directory.CreateDirectory($"{folder}/blueprints/Huts");
        File.WriteAllText($"{folder}/blueprints/Huts/hut.xml", """
            <object>
              <SpriteRenderer Sprite="hut"/>
              <ParticleSystem Sprites="smoke"/>
              <object name="sign"><UiLabel Text="Open {door}"/></object>
            </object>
            """);
        Assert.That(new BlueprintsAreWhole().Faults(folder), Is.EqualTo(new[]
        {
            "Huts/hut.xml:2: \"hut\": there is no picture \"hut\"",
            "Huts/hut.xml:3: \"hut\": there is no picture \"smoke\"",
            "Huts/hut.xml:4: \"sign\": there is no picture \"door\"",
        }));
    }

    [TestCase(2, 1)]
    [TestCase(8, 0)]
    public void RewardsThatVanishOnTheirWayAreTold(int seconds, int faults)
    {
        Directory.CreateDirectory($"{folder}/blueprints/Sprites");
        File.WriteAllText($"{folder}/blueprints/Sprites/coins.xml",
            $"""<object><RewardSpritesDisplayObject/><ConditionTimedDestruction PresetTimer="{seconds}"/></object>""");
        Assert.That(new RewardsHaveTimeToArrive().Faults(folder).Count(), Is.EqualTo(faults));
    }
}

namespace ContentTool.Tests;

public sealed class BlueprintsTest
{
    [Test]
    public void PicturesThatDoNotExistAreToldWithFileAndLine()
    {
        string folder = Directory.CreateTempSubdirectory("content").FullName;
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
        Directory.Delete(folder, recursive: true);
    }
}

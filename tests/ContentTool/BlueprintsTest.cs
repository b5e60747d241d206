/*
 * Checks the content tool's rules on blueprints, which are XML files, and on the texts that code
 * names. The blueprint tests write small files to a temporary folder, run one rule on it and
 * compare the faults it tells. The folder is made in a field initializer and removed after each
 * test, which works because the fixture gets a new instance for each test case.
 */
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
        // The root object goes by its file's name and the nested one by its own. A name in braces
        // within a label counts as a picture too.
        Assert.That(new BlueprintsAreWhole().Faults(folder), Is.EqualTo(new[]
        {
            "Huts/hut.xml:2: \"hut\": there is no picture \"hut\"",
            "Huts/hut.xml:3: \"hut\": there is no picture \"smoke\"",
            "Huts/hut.xml:4: \"sign\": there is no picture \"door\"",
        }));
    }

    [TestCase("WidgetLabel I18nTag", "coins", "coinz", "text")]
    [TestCase("WidgetSound AudioGroupID", "", "ui_clik", "sound")]
    [TestCase("WidgetWindow TargetParent", "popup", "pop_up", "layer")]
    [TestCase("ResourceCounter Asset", "coins", "coinz", "resource with the asset")]
    [TestCase("RewardCounter Asset", "coins", "coinz", "reward with the asset")]
    [TestCase("ButtonCustomEvent StringParameter", "SendMail", "SentMail", "code for the parameter")]
    public void WhatTheGameDoesNotHaveIsTold(string field, string right, string wrong, string kind)
    {
        Directory.CreateDirectory($"{folder}/blueprints/Audio");
        File.WriteAllText($"{folder}/blueprints/Audio/default_audio_controller.xml", "<object><AudioPlayer/></object>");
        // Right and wrong values stand side by side, so the single expected fault also proves that
        // the right one passes.
        File.WriteAllText($"{folder}/blueprints/right.xml", $"""<object><{field}="{right}"/></object>""");
        File.WriteAllText($"{folder}/blueprints/wrong.xml", $"""<object><{field}="{wrong}"/></object>""");
        using var tiny = new TinyEdition();
        Assert.That(BlueprintsFitTheGame.Faults(folder, new Content(tiny.Read("")), new HashSet<string> { "SendMail" }),
            Is.EqualTo([$"wrong.xml:1: \"wrong\": there is no {kind} \"{wrong}\""]));
    }

    [TestCase("""texts.GetText("yes_button")""", true)]
    [TestCase("""texts.GetText("yes_buton")""", false)]
    [TestCase("""("ui_yes", $"toast_{result}_info", "popup_" + name)""", true)]
    [TestCase("""Ask("ui_yess")""", false)]
    [TestCase("""$"toast_{result}_inf" """, false)]
    public void TextsThatTheCodeNamesInVainAreTold(string line, bool isRight) => Assert.That(
        TextsInCodeExist.Faults([("Mail.cs:7", line)], ["yes_button", "ui_yes", "toast_sent_info", "popup_mail"], isSound: _ => false),
        isRight ? Is.Empty : Has.One.StartsWith("Mail.cs:7: there is no text"));

    /// <summary>
    /// The least time that the rule accepts lies above 2 seconds and is at most 8.
    /// </summary>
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

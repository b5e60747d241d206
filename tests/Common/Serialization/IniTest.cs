using Common.Serialization;
using Common.Serialization.Ini;

namespace Common.Tests.Serialization;

public sealed class IniTest
{
    private readonly IniHandler handler = new();

    [TestCase("a = yes", true)]
    [TestCase("a = Yes", "Yes")]
    [TestCase("a = true;", "true;")]
    [TestCase("a = nope", "nope")]
    [TestCase("a = null", null)]
    [TestCase("a = +5", 5L)]
    [TestCase("a = -12 \r\n", -12L)]
    [TestCase("a = 5.", 5d)]
    [TestCase("a = 1.5e3", 1500d)]
    [TestCase("a = 1e3", "1e3")]
    [TestCase("a = 1-2", "1-2")]
    [TestCase("a = 0x10\n", "0x10")]
    [TestCase("a = 12 ;note", "12 ;note")]
    [TestCase("a=x", "x")]
    [TestCase("a =\n", "")]
    [TestCase("a = \"x\\u0041\\q\ny\"", "xA\ny")]
    [TestCase("a = \"x\"\n\t\"y\"", "x\ny")]
    public void ReadsValues(string ini, object? value)
    {
        object? decoded = handler.Parse(ini)["a"];
        Assert.That((decoded, decoded?.GetType()), Is.EqualTo((value, value?.GetType())));
    }

    [TestCase("key", "Unexpectedly reached end of string.")]
    [TestCase("key\n", "Can only contain letters, digits, space and included special chars.")]
    [TestCase("[a.b]", "Can only contain letters, digits, space and included special chars.")]
    [TestCase("1 = 2", "Has to start with a letter.")]
    [TestCase("[a] b", "Unexpected chars near '[a]'.")]
    [TestCase("a = \"x\" ;y", "Expected end of line after near '8'.")]
    [TestCase("a = \"x\"\n\n\"y\"", "Cannot assign single value line to any previous key at index 9.")]
    public void SaysWhatIsWrong(string ini, string message) =>
        Assert.That(() => handler.Parse(ini), Throws.TypeOf<ParseException>().With.Message.EqualTo(message));

    [Test]
    public void SectionsAndDottedKeysAreTables()
    {
        var root = handler.Parse("""
            first = 1
            [Online]
            Url.Base = z
            = 5
            a..b = 1
            [a:b/c]
            my key = 2
            [online]
            url.port = 3
            """);

        Assert.That(root.Keys, Is.EqualTo(new[] { "first", "Online", "a:b/c" }));
        var online = root.GetValue<IniDictionary>("ONLINE")!;
        Assert.That(online.Keys, Is.EqualTo(new[] { "url", "a" }));
        Assert.That(online.GetValue<IniDictionary>("url")!.Values, Is.EqualTo(new object[] { "z", 3L }));
        Assert.That(online.GetValue<IniDictionary>("a"), Is.Empty);
        Assert.That(root.GetValue<IniDictionary>("a:b/c")!["my key"], Is.EqualTo(2));
        Assert.That(() => handler.Parse("a = 1\na.b = 2"), Throws.ArgumentNullException);
    }

    [Test]
    [SetCulture("tr-TR")]
    public void FillsAConfiguration()
    {
        var config = handler.ToObject<Config>("[ONLINE]\nWEB.TIMEOUT = 5\nID = \"007\"\nQUALITY = 1\nsteps = 50,75")!;

        Assert.That((config.Online.Web.Timeout, config.Online.Id, config.Online.Quality), Is.EqualTo((5, "007", 1f)));
        Assert.That(config.Online.Steps, Is.EqualTo(new[] { "50", "75" }));
        Assert.That(() => handler.ToObject<Config>("[online]\nlevel = 300"), Throws.TypeOf<ParseException>());
    }

    [Test]
    public void WhatIsWrittenReadsBackEqual()
    {
        var table = new IniDictionary
        {
            ["section"] = new IniDictionary { ["inner"] = new IniDictionary { ["key"] = 1.5 }, ["none"] = null },
            ["flag"] = true,
        };
        foreach (string text in new[] { "yes", "null", "007", "1.5", "C:\\new", "a \"b\"\\", " x", "two\nli\\nes", "plain", "" })
            table[$"t{table.Count}"] = text;

        string written = IniHandler.ToIni(table);

        Assert.That(written, Does.StartWith("flag = yes\n").And.Contain("= plain\n").And.Contain("[section]\ninner.key = 1.5\n"));
        Assert.That(handler.Parse(written), Is.EquivalentTo(table));
    }

    [Test]
    public void TextsContinueEachOther() =>
        Assert.That(
            new IniAdvancedParser(false, "[a]\nx = 1", "y = 2").Decode().GetValue<IniDictionary>("a")!.Keys,
            Is.EqualTo(new[] { "x", "y" }));

    public sealed class Config
    {
        [Property("online")] public OnlineConfig Online = new();
    }

    public sealed class OnlineConfig
    {
        [Property("web")] public WebConfig Web = new();
        [Property("id")] public string? Id;
        [Property("quality")] public float Quality;
        [Property("level")] public byte Level;

        public string[] Steps { get; private set; } = [];

        [Property("steps")]
        private string InternalSteps
        {
            set => Steps = value.Split(',');
        }
    }

    public sealed class WebConfig
    {
        [Property("timeout")] public int Timeout;
    }
}

/*
 * Checks how an Edition turns definition sources into the game's numbered data files, and which
 * faults it tells on the way. The tests read short sources through TinyEdition, walk Files and
 * look for fragments of the data or for entries in Faults. Build does this for sources that must
 * be free of faults, and keeps the numbers given out; Release fixes an edition, so that later ones
 * have to leave its start as it was. Two further tests deal with texts alone: the bytes of a
 * catalogue and the typography of some languages.
 */
using System.Text;

namespace ContentTool.Tests;

public sealed class EditionTest
{
    [Test]
    public void BuildingBringsItsLevelsOffersAndRewards()
    {
        using var tiny = new TinyEdition();
        string data = Build(tiny, """
            farm mill: Mill
                tab: crops
                cost: 100 coins
                makes: 10 wheat every 15 min
                level 2
                    needs: level 5
                    cost: 50 coins, 3 wheat
                    makes: 14 wheat every 15 min
            """);
        Assert.Multiple(() =>
        {
            Assert.That(data, Does.Contain("\"n\":\"buy mill\"").And.Contain("\"n\":\"build mill/2\""));
            Assert.That(data, Does.Contain("\"n\":\"gain 14 wheat\"").And.Contain("\"n\":\"pay 3 wheat\""));
            Assert.That(data, Does.Contain("\"n\":\"repair for 20 coins\""), "it works long enough to break");
            Assert.That(data, Does.Contain("\"n\":\"needs level 5\",").And.Contain("\"f\":46"));
            Assert.That(data, Does.Contain("{\"i\":12,\"n\":\"coins\""), "a number that was given stays");
        });
    }

    [Test]
    public void NumbersStayWhenSourcesChange()
    {
        using var tiny = new TinyEdition();
        string before = Line(Build(tiny, "good salt"), "salt");
        // The first Build kept salt's number, so pepper, now read ahead of it, must not take it.
        // The part before the first comma holds the number, as in {"i":12.
        Assert.That(Line(Build(tiny, "good pepper\ngood salt"), "salt").Split(',')[0], Is.EqualTo(before.Split(',')[0]));

        static string Line(string data, string name) => data.Split('\n').Single(line => line.Contains($"\"n\":\"{name}\""));
    }

    [Test]
    public void ReleasedStartStaysAndNewThingsComeLater()
    {
        using var tiny = new TinyEdition();
        var first = tiny.Read("good salt\nstart 1\n    everything");
        byte[] start = Start(first, 1);
        // From here on start 1 is fixed. In the second edition its "everything" would include
        // pepper, which has to wait for start 2.
        tiny.Release(first);
        var second = tiny.Read("good salt\ngood pepper\nstart 1\n    everything\nstart 2\n    everything");
        Assert.That(Start(second, 1), Is.EqualTo(start));
        // Splitting at "td" gives one part more than there are matches, so two parts mean a single
        // entry.
        Assert.That(Encoding.UTF8.GetString(Start(second, 2)).Split("td"), Has.Length.EqualTo(2), "pepper alone");

        static byte[] Start(Edition edition, int id) => edition.Files().Single(file => file.Name == $"Model/Transaction/{id}").Content;
    }

    /// <summary>
    /// Each case is measured against a released start 1 with 5 coins: another amount, a good added
    /// to the old start, an amount changed by a later start, and a thing placed where players may
    /// have built.
    /// </summary>
    [TestCase("start 1\n    everything\n        coins: 900", "can't be changed")]
    [TestCase("good pepper\nstart 1\n    everything\n        coins: 5\n        pepper: 1", "does not give \"pepper\"")]
    [TestCase("start 1\n    everything\n        coins: 5\nstart 2\n    everything\n        coins: 9", "does not give \"coins\"")]
    [TestCase("decoration gate\nstart 1\n    everything\n        coins: 5\nstart 2\n    place gate: 5 5", "may have built there")]
    public void WhatCannotReachEarlierWorldsIsAFault(string source, string fault)
    {
        using var tiny = new TinyEdition();
        tiny.Release(tiny.Read("start 1\n    everything\n        coins: 5"));
        var edition = tiny.Read(source);
        // Faults are read only after every file was made, so that those found while making them
        // count.
        _ = edition.Files().ToList();
        Assert.That(edition.Faults, Has.Some.Contains(fault));
    }

    [Test]
    public void CustomersOrderWhatTheVillageHasMade()
    {
        using var tiny = new TinyEdition();
        string data = Build(tiny, """
            good salt
            orders post
                needs: level 5
                cancel: 1 coins
                hurry: 1 gems
                customers: nobody
                line: 4 wheat for 9 coins, level 5 to 8
                line: 3 salt for 9 coins, level 6 to 8
            """);
        // Salt, whose line opens at level 6, gets a condition on having made it; wheat, open from
        // the level the post itself needs, gets none.
        Assert.That(data, Does.Contain("\"n\":\"needs made salt 6\"").And.Not.Contain("needs made wheat"));
    }

    [Test]
    public void TheStartMapSaysWhichWayThingsLookAndWhatIsRipe()
    {
        using var tiny = new TinyEdition();
        // The map starts at 1 -1, with x growing along a row and y falling from row to row. H is
        // second in the second row, so it stands at 1 + 1 = 2 and -1 - 1 = -2.
        var edition = tiny.Read(
            "decoration hedge\nstart 1\n    place hedge: 3 -4 ripe\n    letter H: hedge turned\n    map: 1 -1\n        ..\n        .H");
        string start = Encoding.UTF8.GetString(edition.Files().Single(file => file.Name == "Model/Transaction/1").Content);
        Assert.That(start, Does.Contain("\"P27\":3,\"P28\":-4,\"P76\":1,\"P75\":1").And.Contain("\"P27\":2,\"P28\":-2,\"P26\":1"));
        Assert.That(edition.Faults, Is.Empty);
    }

    /// <summary>
    /// Most expected texts give file, line counted from 1, place and the start of the complaint. A
    /// doubled name is told at its second line.
    /// </summary>
    [TestCase("farm mill\n    tab: crops\n    cost: 100 coinz", "Test.def:3: cost: there is no \"coinz\"; did you mean \"coins\"?")]
    [TestCase("farm mill\n    tab: crops\n    colour: red", "Test.def:3: colour: means nothing for a farm")]
    [TestCase("farm mill\n    tab: crops\n    built in: 5 parsecs", "Test.def:3: built in: \"5 parsecs\" is no time such as \"15 min\"")]
    [TestCase("code SPOON\n    gives: 1 coins", "Test.def:1: code SPOON: is no code of 8 or more capitals and digits")]
    [TestCase("days feast: 31 Juny to 2 July\n    gives: 1 coins", "Test.def:1: days feast: \"31 Juny\" is no day such as \"1 June\"")]
    [TestCase("achievement a: A\n    text: b\n    tier: gain 3 wheat since start", "Test.def:3: tier: \"since start\" goes only with")]
    [TestCase("fram mill", "Test.def:1: fram mill: \"fram\" is none of")]
    [TestCase("good salt\ngood salt", "Test.def:2: good salt: \"salt\" already stands at")]
    public void FaultsNameFileLineAndName(string source, string fault)
    {
        using var tiny = new TinyEdition();
        var edition = tiny.Read(source);
        _ = edition.Files().ToList();
        Assert.That(edition.Faults, Has.One.Contains(fault));
    }

    [Test]
    public void DialoguesGoOnFromPageToPage()
    {
        var texts = new Texts();
        // The first page keeps the key a and names a_2, the key under which the second page
        // follows. The part after the bar is stored as a text of its own.
        texts.SayAll("a", [.. Node.Parse(["says: x", "says: y | ys"], "")]);
        byte[] expected =
        [
            1, 0, 0, 0, 1, 0, 0, 0, (byte)'a', 3, 0, 0, 0, (byte)'a', (byte)'_', (byte)'2', 1, 0, 0, 0, (byte)'x', 255, 255, 255, 255,
            3, 0, 0, 0, (byte)'a', (byte)'_', (byte)'2', 0, 0, 0, 0, 1, 0, 0, 0, (byte)'y', 2, 0, 0, 0, (byte)'y', (byte)'s',
        ];
        Assert.That(texts.Catalogue("invariant"), Is.EqualTo(expected));
    }

    [TestCase("invariant", "\"Don't!\" he said...", "“Don’t!” he said…")]
    [TestCase("fr-FR", "« C'est ça ! »", "«\u00A0C’est ça\u00A0!\u00A0»")]
    [TestCase("ru-RU", "Тираж — один экземпляр", "Тираж\u00A0— один экземпляр")]
    [TestCase("invariant", "Castle, level {level}", "Castle, level\u00A0{level}")]
    public void TextsAreSetProperly(string locale, string typed, string seen) =>
        Assert.That(Typography.Set(typed, locale), Is.EqualTo(seen));

    private static string Build(TinyEdition tiny, string source)
    {
        var edition = tiny.Read(source);
        string data = string.Concat(
            edition.Files().Where(file => file.Name.StartsWith("Model/Data", StringComparison.Ordinal))
                .Select(file => Encoding.UTF8.GetString(file.Content)));
        Assert.That(edition.Faults, Is.Empty);
        // Lets a later Build with the same tiny edition find the same numbers.
        edition.KeepNumbers();
        return data;
    }
}

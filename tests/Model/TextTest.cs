/*
 * Checks the texts of the game: loading catalogues, filling in placeholders and choosing a
 * language. I18nBinaryLoader takes the bytes of a locale, and I18nManager looks texts up by tag
 * and formats them. Say writes a catalogue in memory from pairs of tag and text, so most tests
 * state their texts in plain sight. Tests that need German formats call SetSupported before
 * SetCulture.
 */
using System.Text;

namespace Vorn.Model.Tests;

public sealed class TextTest
{
    [Test]
    public void ReadsACatalogue()
    {
        var loader = new I18nBinaryLoader();
        loader.AddLocale("invariant", Convert.FromHexString(
            "01000000" + "01000000" + "61" + "01000000" + "62" + "01000000" + "78" + "ffffffff" + "01000000" + "62" + "00000000"
                + "01000000" + "79" + "02000000" + "7973"));
        var texts = new I18nManager(loader);
        // The number passed with the tag chooses between singular and plural. A tag without a
        // text, such as "c", is returned itself.
        Assert.That(new[] { texts.GetText("a"), texts.GetText("b", 1), texts.GetText("b", 3), texts.GetText("c") },
            Is.EqualTo(["x", "y", "ys", "c"]));
        Assert.That(texts.GetDialogueSequenceTags("a", 5), Is.EqualTo(["a", "b"]));
    }

    [Test]
    public void ADamagedCatalogueSaysWhichOneItIs()
    {
        var loader = new I18nBinaryLoader();
        // The catalogue breaks off early. Adding it and choosing the culture must still succeed;
        // the error comes with the first text asked for and has to name the locale.
        loader.AddLocale("de-DE", [1, 0, 0, 0, 255, 255, 255, 127]);
        var texts = new I18nManager(loader);
        texts.SetSupported("de-DE");
        texts.SetCulture("de-DE");
        Assert.That(() => texts.GetText("a"), Throws.TypeOf<InvalidDataException>().With.Message.Contains("de-DE"));
    }

    /// <summary>
    /// Whole numbers divide without remainder, so 1500/1000 is 1, and 1500%1000 is 500, padded to
    /// 0500. A placeholder without a value shows its name, while an empty value shows nothing.
    /// Double braces insert another text by its tag, and the placeholders in that text are filled
    /// from the same values.
    /// </summary>
    [TestCase("{count}", "1500")]
    [TestCase("{count/1000} left", "1 left")]
    [TestCase("{count%1000:0000}", "0500")]
    [TestCase("{count:N0}", "1,500")]
    [TestCase("{count:loud}", "1500!")]
    [TestCase("{count:Q}", "1500", TestName = "A format that is none changes nothing")]
    [TestCase("{unknown}", "unknown")]
    [TestCase("({nothing})", "()")]
    [TestCase("{thing}", "wheat")]
    [TestCase("{global}", "game's")]
    [TestCase("Buy {{name}}!", "Buy wheat!")]
    [TestCase("{} {{x}}", "{} {x}", TestName = "Braces around nothing stay")]
    public void FillsInValues(string text, string expected)
    {
        var texts = Say(("text", text), ("name", "{thing}"));
        texts.RegisterFormatter(new Loud());
        // The caller passes a value under the same name, and the global one must win.
        texts.GlobalPlaceholders["global"] = "game's";
        var values = new I18nPlaceholders
        {
            { "count", 1500 },
            { "nothing", "" },
            { "thing", "wheat".ToI18nPlaceholder() },
            { "global", "caller's" },
        };
        Assert.That(texts.GetFormatted("text", values), Is.EqualTo(expected));
    }

    /// <summary>
    /// Values given as text keep every character, so 007 and 0.10 are not reformatted. Only a
    /// calculation turns them into numbers: 007 + 1 is 8. Real numbers follow German rules, where
    /// 1234.6 rounds to 1.235.
    /// </summary>
    [TestCase("{v}", "007", "007")]
    [TestCase("{v}", "+49123", "+49123")]
    [TestCase("{v}", "0.10", "0.10")]
    [TestCase("{v+1}", "007", "8")]
    [TestCase("{v}", 1234.5, "1234,5")]
    [TestCase("{v:N0}", 1234.6, "1.235")]
    [TestCase("{v:0.00}", 1234.5, "1234,50")]
    public void CodesStayAsTheyAreAndFractionsFollowTheLanguage(string text, object value, string expected)
    {
        var texts = Say(("text", text));
        texts.SetSupported("de-DE");
        texts.SetCulture("de-DE");
        Assert.That(texts.GetFormatted("text", new() { ["v"] = value }), Is.EqualTo(expected));
    }

    /// <summary>
    /// The text a leads to bb, on to a1 and back to bb, which gives a, b and b again. Only the
    /// start is checked, so the depth at which the circle is cut may change.
    /// </summary>
    [Test]
    public void TextsInACircleEnd() =>
        Assert.That(Say(("a", "a{{bb}}"), ("bb", "b{{a1}}"), ("a1", "{{bb}}")).GetFormatted("a"), Does.StartWith("abb"));

    [Test]
    public void AValueThatNamesItselfOrFailsDoesNotStopTheGame()
    {
        // The value self inserts the very text that contains it, so it must end after some
        // repeats. An exception from a value's own function is swallowed and leaves an empty
        // place.
        var values = new I18nPlaceholders
        {
            { "self", "text".ToI18nPlaceholder() },
            { "broken", 1.ToI18nPlaceholder(_ => throw new InvalidOperationException()) },
        };
        Assert.That(Say(("text", "a{self}")).GetFormatted("text", values), Does.StartWith("aaa"));
        Assert.That(Say(("text", "a{broken}b")).GetFormatted("text", values), Is.EqualTo("ab"));
    }

    /// <summary>
    /// Case in the locale does not matter. A language that is not supported falls back to en and
    /// US, even though English is not among the supported ones here.
    /// </summary>
    [TestCase("DE-de", "de", "DE")]
    [TestCase("ja-JP", "en", "US")]
    public void SpeaksWhatItCan(string locale, string language, string country)
    {
        var texts = new I18nManager();
        texts.SetSupported("de-DE", "fr-FR");
        texts.SetCulture(locale);
        Assert.That((texts.Language, texts.Country), Is.EqualTo((language, country)));
    }

    private static I18nManager Say(params (string Tag, string Text)[] lines)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(1);
        foreach (var (tag, text) in lines)
        {
            Write(tag);
            writer.Write(0);
            Write(text);
            writer.Write(-1);
        }

        // BinaryWriter passes its output straight on to the stream, so ToArray is complete without
        // a flush.
        var loader = new I18nBinaryLoader();
        loader.AddLocale("invariant", stream.ToArray());
        return new I18nManager(loader);

        void Write(string words)
        {
            byte[] bytes = Encoding.UTF8.GetBytes(words);
            // The length counts bytes and not characters; an umlaut takes two in UTF-8.
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }
    }

    private sealed class Loud() : I18nFormatterBase("loud")
    {
        public override string Format(object toFormat) => $"{toFormat}!";
    }
}

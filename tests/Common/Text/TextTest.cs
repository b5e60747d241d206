using Common.Formatter;
using Common.Utility;

namespace Common.Tests;

public sealed class TextTest
{
    [TestCase("42", 2, 42)]
    [TestCase("1.2.3", 2, 10203)]
    [TestCase("1.2.3", 3, 1002003)]
    [TestCase("1.x", 2, -1)]
    [TestCase("1..2", 2, -1)]
    [TestCase(null, 2, -1)]
    [TestCase("99999.99999", 5, int.MaxValue)]
    [TestCase("99999999999", 5, int.MaxValue)]
    public void VersionsBecomeNumbers(string? version, int digits, int number) =>
        Assert.That(IntegerHelper.FromVersionString(version, digits), Is.EqualTo(number));

    [TestCase(255, 16, "FF")]
    [TestCase(-10, 2, "-1010")]
    [TestCase(0, 7, "0")]
    [TestCase(long.MaxValue, 36, "1Y2P0IJ32E8E7")]
    public void WritesInAnyRadix(long number, int radix, string text) =>
        Assert.That(IntegerHelper.ConvertToBase(number, radix), Is.EqualTo(text));

    [TestCase("hello big-world", "HelloBigWorld")]
    [TestCase("_a__b", "AB")]
    [TestCase("", "")]
    public void JoinsWords(string text, string joined) => Assert.That(StringHelper.ToCamelCase(text), Is.EqualTo(joined));

    [Test]
    public void FindsAndCounts()
    {
        Assert.That(StringHelper.CountMatches("aaaa", "aa"), Is.EqualTo(2));
        Assert.That(StringHelper.CountMatches("aaaa", ""), Is.Zero);
        Assert.That(StringHelper.XIndexOf("a.b.c", '.', 2), Is.EqualTo(3));
        Assert.That(StringHelper.XIndexOf("a.b.c", '.', 3), Is.EqualTo(-1));
        Assert.That(EncodingHelper.ToAscii("größe"), Is.EqualTo("gr??e"));
    }

    [Test]
    public void TimeStampsCountSeconds()
    {
        var halfBefore = DateTime.UnixEpoch.AddSeconds(-0.5);

        Assert.That(DateTimeHelper.GetUnixTimeStamp(DateTime.UnixEpoch.AddSeconds(1.5)), Is.EqualTo(1));
        Assert.That(DateTimeHelper.GetUnixTimeStamp(halfBefore), Is.EqualTo(-1));
        Assert.That(DateTimeHelper.GetUnixTimeStamp(halfBefore.Ticks), Is.Zero);
        Assert.That(DateTimeHelper.GetDateTimeFromUnixTimeStamp(1425719101).Second, Is.EqualTo(1));
        Assert.That(DateTimeHelper.GetInvariantWeekNumber(new DateTime(2015, 1, 3)), Is.EqualTo(52));
        Assert.That(DateTimeHelper.GetInvariantWeekNumber(new DateTime(2015, 1, 4)), Is.EqualTo(1));
    }

    [TestCase(0, "2015-03-07T09:05:01Z")]
    [TestCase(5, "2015-03-07T09:05:01.25000Z")]
    [TestCase(7, "2015-03-07T09:05:01.2500000Z")]
    [SetCulture("th-TH")]
    public void DatesAreWrittenAlikeInEveryCulture(int precision, string text) =>
        Assert.That(
            DateTimeHelper.ToISO8601(new DateTime(2015, 3, 7, 9, 5, 1, 250, DateTimeKind.Utc), precision), Is.EqualTo(text));

    [TestCase("DE", "1,50 €")]
    [TestCase("US", "$1.50")]
    [TestCase("GB", "£1.50")]
    [TestCase("RU", "1,50 ₽")]
    public void PricesAreWrittenAsInTheLand(string territory, string text) =>
        Assert.That(CultureHelper.FormatCurrency(territory, 1.5f).Replace('\u00A0', ' '), Is.EqualTo(text));

    [Test]
    public void UnknownTerritoriesAreToldApart()
    {
        Assert.That(() => CultureHelper.FormatCurrency("!!", 1), Throws.ArgumentException);
        Assert.That(CultureHelper.GetSafeCurrency("!!"), Is.Empty);
        Assert.That(CultureHelper.GetSafeCurrency("JP"), Is.EqualTo("JPY"));
        Assert.That(CultureHelper.IsValidRegion("!!"), Is.False);
        Assert.That(CultureHelper.GetSafeCultureInfo("de", "AT")!.Name, Is.EqualTo("de-AT"));
        Assert.That(CultureHelper.GetSafeCultureInfo("de", "!!")!.Parent.Name, Is.EqualTo("de"));
    }

    [TestCase("{0:fs}", 1536, "1.50 kB")]
    [TestCase("{0:fs0}", 1024, "1,024  B")]
    [TestCase("{0:fs1}", 3L << 30, "3.0 GB")]
    [TestCase("{0:X}", 255, "FF")]
    [SetCulture("en-US")]
    public void SizesGetTheirUnit(string format, object size, string text) =>
        Assert.That(string.Format(new FileSizeFormatProvider(), format, size), Is.EqualTo(text));

    [Test]
    public void ValuesStayOnOneLine() =>
        Assert.That(string.Format(new SingleLineFormatProvider(), "{0}{1}", "a\nb", null), Is.EqualTo("a b"));
}

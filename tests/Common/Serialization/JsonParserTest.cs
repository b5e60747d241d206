using Common.Serialization;
using Common.Serialization.Json;

namespace Common.Tests.Serialization;

public class JsonParserTest
{
    [TestCase("42", 42L)]
    [TestCase("4.0", 4d)]
    [TestCase("4e2", 400d)]
    [TestCase("1e-3", 0.001)]
    [TestCase("1-2", -12L)]
    [TestCase("99999999999999999999", 7766279631452241919L)]
    [TestCase("true", true)]
    [TestCase("null", null)]
    [TestCase(@"""a\qb\u00e9\/\n""", "ab\u00e9/\n")]
    [TestCase(@"""\u00zz\u12""", "\012")]
    public void ReadsSingleValues(string json, object? value)
    {
        object? decoded = new JsonParser(json, false).Decode();
        Assert.That((decoded, decoded?.GetType()), Is.EqualTo((value, value?.GetType())));
    }

    [TestCase("", "Reached end of string unexpectedly")]
    [TestCase("tru", "Could not find token at this.index 0")]
    [TestCase("[1,x]", "Could not find token at this.index 3")]
    [TestCase("{\"a\" 1}", "Expected colon at this.index 6")]
    [TestCase("]", "Unrecognized token at this.index1")]
    [TestCase("\"ab", "Unexpectedly reached end of string")]
    [TestCase("\"ab\\", "Unexpectedly reached end of string")]
    public void SaysWhereATextIsBroken(string json, string message) =>
        Assert.That(() => new JsonParser(json, false).Decode(), Throws.TypeOf<ParseException>().With.Message.EqualTo(message));

    [Test]
    public void CommasAreOptionalAndTheRestOfTheTextIsIgnored()
    {
        Assert.That(new JsonParser("[1,,2,] 3", false).Decode(), Is.EqualTo(new object[] { 1L, 2L }));
        Assert.That(new JsonParser("[1 2]", false).Decode(), Is.EqualTo(new object[] { 1L, 2L }));
    }

    [Test]
    public void ObjectsKeepTheirOrderAndTheirText()
    {
        var outer = (JsonDictionary)new JsonParser(""" {,"b":1 "x":{"y":1},"a":2,"b":3,}xyz""", false).Decode()!;

        Assert.That(outer.Keys, Is.EqualTo(new[] { "b", "x", "a" }));
        Assert.That(outer.GetValue<int>("b"), Is.EqualTo(3));
        Assert.That(outer.Json, Is.EqualTo("""{,"b":1 "x":{"y":1},"a":2,"b":3,}"""));
        Assert.That(outer.GetValue<JsonDictionary>("x")!.Json, Is.EqualTo("""{"y":1}"""));
    }

    [Test]
    public void NestingIsLimitedBeforeTheStackIs() =>
        Assert.That(() => new JsonParser(new string('[', 100_000), false).Decode(), Throws.TypeOf<ParseException>());

    [Test]
    [SetCulture("tr-TR")]
    public void NamesIgnoreTheCaseInEveryCulture()
    {
        var decoded = (JsonDictionary)new JsonParser("""{"ID":"1.5","\u0049D2":null}""", true).Decode()!;

        Assert.That(decoded.Keys, Is.EqualTo(new[] { "id", "id2" }));
        Assert.That(decoded.GetValue<double>("id"), Is.EqualTo(1.5));
        Assert.That(() => decoded.GetValue<int>("id2"), Throws.TypeOf<InvalidCastException>());
    }
}

using System.ComponentModel;
using Common.Collection;
using Common.Serialization;

namespace Common.Tests.Serialization;

public class JsonWriterTest
{
    private static readonly object?[][] values =
    [
        [null, "null"],
        ["", "\"\""],
        ["é\b\t\"\\\u007f", @"""\u00E9\u0008\t\""\\" + "\u007f\""],
        [true, "true"],
        [0.1f, "0.1"],
        [1e20, "1E+20"],
        [double.NaN, "null"],
        [float.PositiveInfinity, "null"],
        [1.50m, "1.50"],
        [new DateTime(2015, 3, 7, 9, 5, 1, 900, DateTimeKind.Utc), "\"2015-03-07 09:05:01Z\""],
        [DayOfWeek.Friday, "\"Friday\""],
        [new byte[] { 1, 2, 3 }, "\"AQID\""],
        [new List<int?> { 1, null }, "[1,null]"],
        [new Dictionary<int, string> { [1] = "a" }, """[{"k":1,"v":"a"}]"""],
        [new SafeDictionary<string, object?> { ["a\"b"] = 1, ["none"] = null }, """{"a\"b":1}"""],
        [new Goods(), """{"must":null}"""],
        [
            new Goods { Count = 0, Price = 2, Secret = 5, Kind = DayOfWeek.Monday },
            """{"Price":2,"must":null,"n":0,"Kind":"Monday","own":5}""",
        ],
    ];

    [TestCaseSource(nameof(values))]
    [SetCulture("de-DE")]
    public void Writes(object? value, string json) => Assert.That(new JsonHandler().ToJson(value), Is.EqualTo(json));

    [Test]
    public void WhatReadingWouldNotFindAgainIsWritten()
    {
        var handler = new JsonHandler();
        var offer = new Offer { Amount = 0, Share = 1, Mask = ulong.MaxValue };

        string json = handler.ToJson(offer);

        Assert.That(json, Is.EqualTo("""{"amount":0,"mask":18446744073709551615}"""));
        var copy = handler.ToObject<Offer>(json)!;
        Assert.That((copy.Amount, copy.Share, copy.Mask), Is.EqualTo((offer.Amount, offer.Share, offer.Mask)));
    }

    [Test]
    public void OptionsOfOneWriteDoNotReachTheNext()
    {
        var handler = new JsonHandler();
        var everything = new JsonOptions { IncludePropertiesWithoutAttribute = true, IncludeDefaultValuesOnSerialize = true };

        Assert.That(handler.ToJson(new Goods(), everything), Does.Contain("\"Unmarked\":0"));
        Assert.That(handler.ToJson(new Goods()), Is.EqualTo("""{"must":null}"""));
        Assert.That(
            handler.ToJson("é\b\t", new JsonOptions { DoNotUseEscapedUnicodeOnSerialize = true }), Is.EqualTo("\"é\b\\t\""));
    }

    [Test]
    public void ObjectsNestTenDeepAndListsAsDeepAsTheyCanBeRead()
    {
        var chain = new Link();
        for (int i = 1; i < 10; i++)
            chain = new Link { Next = chain };
        object list = 1;
        for (int i = 0; i < 512; i++)
            list = new List<object> { list };
        var handler = new JsonHandler();

        Assert.That(handler.Parse(handler.ToJson(chain)), Is.Not.Null);
        Assert.That(
            () => handler.ToJson(new Link { Next = chain }),
            Throws.Exception.With.Message.EqualTo("Serializer encountered maximum depth of 10"));
        Assert.That(handler.Parse(handler.ToJson(list)), Is.Not.Null);
        Assert.That(() => handler.ToJson(new List<object> { list }), Throws.InvalidOperationException);
    }

    [Test]
    public void LaysOutEverythingButQuotedRuns() =>
        Assert.That(
            JsonHandler.Beautify("""{"a'":[1,"x\"{ "] }""").ReplaceLineEndings("\n"),
            Is.EqualTo("{\n    \"a'\" : [\n        1,\n        \"x\\\"{ \"\n    ]\n}"));

    public class GoodsBase
    {
        [Property("own")] private int secret;

        public int Secret
        {
            get => secret;
            init => secret = value;
        }
    }

    public sealed class Goods : GoodsBase
    {
        [Property("n"), DefaultValue(1)] public int Count = 1;

        [Property("none")] public string? None;

        [Property] public DayOfWeek Kind;

        [Property(Ignore = true)] public int Ignored = 3;

        public int Unmarked;

        [Property] public float Price { get; init; }

        [Property("must", Serialize = SerializeMode.Always)] public string? Must { get; set; }
    }

    public sealed class Offer
    {
        [Property("amount")] public int Amount = 1;
        [Property("share"), DefaultValue(1)] public float Share = 1;
        [Property("mask")] public ulong Mask;
    }

    public sealed class Link
    {
        [Property("next")] public Link? Next;
    }
}

using Common.Collection;
using Common.Serialization;

namespace Common.Tests.Serialization;

public class JsonMappingTest
{
    private readonly JsonHandler handler = new();

    [Test]
    public void FillsEveryKindOfMember()
    {
        var farm = handler.ToObject<Farm>("""
            {"i":4294967301,"u":4294967295,"opt":7,"f":5,"name":12,"flag":true,"kind":"friday","kind2":1,"maybe":"monday",
             "ids":[1,2],"list":[{"i":1},null],"set":["a","b"],"bytes":"AQID","id":"AQIDBAUGBwgJCgsMDQ4PEA==",
             "byId":{"1":"a"},"byPair":[{"k":2,"v":"b"}],"any":{"x":{"y":[1]},"z":[2]},"place":{"x":3},"rest":{"x":4},"unknown":1,"$map":{}}
            """)!;

        Assert.Multiple(() =>
        {
            Assert.That(farm.Int, Is.EqualTo(5));
            Assert.That(farm.Unsigned, Is.EqualTo(uint.MaxValue));
            Assert.That(farm.Optional, Is.EqualTo(7));
            Assert.That(farm.Float, Is.EqualTo(5f));
            Assert.That(farm.Name, Is.EqualTo("12"));
            Assert.That(farm.Flag, Is.True);
            Assert.That(farm.Kind, Is.EqualTo(DayOfWeek.Friday));
            Assert.That((farm.KindByNumber, farm.OptionalKind), Is.EqualTo((DayOfWeek.Monday, DayOfWeek.Monday)));
            Assert.That(farm.Ids, Is.EqualTo(new uint[] { 1, 2 }));
            Assert.That(farm.Farms![0].Int, Is.EqualTo(1));
            Assert.That(farm.Farms[1], Is.Null);
            Assert.That(farm.Names, Is.EqualTo(new[] { "a", "b" }));
            Assert.That(farm.Bytes, Is.EqualTo(new byte[] { 1, 2, 3 }));
            Assert.That(farm.Id, Is.EqualTo(new Guid([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16])));
            Assert.That(farm.ById![1], Is.EqualTo("a"));
            Assert.That(farm.ByPair![2], Is.EqualTo("b"));
            Assert.That(((JsonDictionary)farm.Any!["x"]!).Json, Is.EqualTo("""{"y":[1]}"""));
            Assert.That(farm.Any["z"], Is.EqualTo(new[] { 2L }));
            Assert.That((farm.Place.X, farm.Rest?.X), Is.EqualTo((3, 4)));
        });
    }

    [Test]
    public void WhatTheTextLeavesOutStaysAndHeldObjectsAreFilledInPlace()
    {
        var inner = new Farm { Name = "inner", Int = 1 };
        var outer = new Farm { Name = "outer", Inner = inner };

        Assert.That(handler.FillObject(outer, """{"name":null,"inner":{"i":2}}"""), Is.SameAs(outer));
        Assert.That(outer.Name, Is.EqualTo("outer"));
        Assert.That(outer.Inner, Is.SameAs(inner));
        Assert.That((inner.Name, inner.Int), Is.EqualTo(("inner", 2)));
        Assert.That(handler.FillObject(outer, "[1]"), Is.Null);
    }

    [TestCase("i", "\"5\"", typeof(InvalidCastException))]
    [TestCase("i", "5.0", typeof(InvalidCastException))]
    [TestCase("flag", "1", typeof(InvalidCastException))]
    [TestCase("ids", "{}", typeof(InvalidCastException))]
    [TestCase("any", "[]", typeof(InvalidCastException))]
    [TestCase("f", "\"much\"", typeof(FormatException))]
    [TestCase("level", "300", typeof(OverflowException))]
    [TestCase("kind", "\"Someday\"", typeof(ArgumentException))]
    public void AMisfitNamesItsObjectAndMember(string member, string value, Type failure) =>
        Assert.That(
            () => handler.ToObject<Farm>($$"""{"u":20050,"{{member}}":{{value}}}"""),
            Throws.TypeOf(failure).With.Message.StartsWith($"Farm (u: 20050), {member}: "));

    [Test]
    [NonParallelizable]
    [Platform(Exclude = "Win", Reason = "Its time zone can't be chosen for one process.")]
    public void DatesKeepTheirInstantAndNeverStaysNever()
    {
        using var zone = new LocalZone("Europe/Berlin");
        var dates = new Dates
        {
            Seen = new DateTime(2015, 3, 7, 9, 5, 1, DateTimeKind.Utc),
            Never = DateTime.MinValue,
            Forever = DateTime.MaxValue,
        };

        var copy = handler.ToObject<Dates>(handler.ToJson(dates, new JsonOptions { IncludeDefaultValuesOnSerialize = true }))!;

        Assert.That(copy.Seen, Is.EqualTo(dates.Seen.AddHours(1)));
        Assert.That((copy.Never, copy.Forever), Is.EqualTo((DateTime.MinValue, DateTime.MaxValue)));
    }

    [Test]
    public void CustomTypesCountFromTheirRegistrationOn()
    {
        var json = new JsonHandler();
        _ = json.ToJson(new Signpost());
        json.RegisterCustomType(
            typeof(Place), place => $"\"{((Place)place).X}\"", text => new Place { X = text[1] - '0' });

        string written = json.ToJson(new Signpost { Place = new Place { X = 4 } });

        Assert.That(written, Is.EqualTo("""{"place":"\"4\""}"""));
        Assert.That(json.ToObject<Signpost>(written)!.Place.X, Is.EqualTo(4));
        Assert.That(() => json.RegisterCustomType(typeof(Place), null!, null!), Throws.ArgumentNullException);
    }

    [Test]
    public void TheTypeMapTurnsTextsIntoIdentifiersOnly()
    {
        var tag = handler.ToObject<Tag>(
            """{"id":"d2719f8d-3a4e-4a4c-9a51-1a2b3c4d5e6f","text":"a","$map":{"id":"System.Guid","text":"System.IO.File"}}""")!;

        Assert.That(tag.Id, Is.TypeOf<Guid>());
        Assert.That(tag.Text, Is.EqualTo("a"));
    }

    [Test]
    public void DictionariesComeBackAsTheyWereDecoded()
    {
        var list = handler.ToDictionaryList("""[1,{"a":2}]""")!;

        Assert.That(list[0], Is.Null);
        Assert.That(list[1].Json, Is.EqualTo("""{"a":2}"""));
        Assert.That(() => handler.ToDictionary("[]"), Throws.TypeOf<InvalidCastException>());
        Assert.That(handler.ToObject("[1,{}]", null), Is.TypeOf<object[]>());
        Assert.That(handler.ToObject<List<Farm>>("{}"), Is.Empty);
    }

    [Test]
    public void ABusyMemberIsReadAndWrittenLikeAQuietOne()
    {
        string json = "[" + string.Join(",", Enumerable.Range(0, 2000).Select(x => $$"""{"x":{{x}},"half":{{x}}.5}""")) + "]";

        var places = handler.ToObject<Place[]>(json)!;

        Assert.That(places.Select(place => place.X), Is.EqualTo(Enumerable.Range(0, 2000)));
        Assert.That(places[1999].Half, Is.EqualTo(1999.5f));
        Assert.That(handler.DeepCopy(places), Is.EqualTo(places));
    }

    private sealed class LocalZone : IDisposable
    {
        private readonly string? before = Environment.GetEnvironmentVariable("TZ");

        public LocalZone(string name) => Change(name);

        public void Dispose() => Change(before);

        private static void Change(string? name)
        {
            Environment.SetEnvironmentVariable("TZ", name);
            TimeZoneInfo.ClearCachedData();
        }
    }

    public struct Place
    {
        [Property("x")] public int X;

        [Property("half")] public float Half { get; private set; }
    }

    public sealed class Farm
    {
        [Property("i")] public int Int;
        [Property("u")] public uint Unsigned;
        [Property("opt")] public int? Optional;
        [Property("f")] public float Float;
        [Property("level")] public byte Level;
        [Property("name")] public string? Name;
        [Property("flag")] public bool Flag;
        [Property("ids")] public uint[]? Ids;
        [Property("list")] public List<Farm>? Farms;
        [Property("set")] public EnhancedHashSet<string>? Names;
        [Property("bytes")] public byte[]? Bytes;
        [Property("id")] public Guid Id;
        [Property("byId")] public Dictionary<int, string>? ById;
        [Property("byPair")] public SafeDictionary<int, string>? ByPair;
        [Property("any")] public Dictionary<string, object?>? Any;
        [Property("place")] public Place Place;
        [Property("rest")] public Place? Rest;
        [Property("inner")] public Farm? Inner;
        [Property("kind")] public DayOfWeek Kind;
        [Property("kind2")] public DayOfWeek KindByNumber;
        [Property("maybe")] public DayOfWeek? OptionalKind;
    }

    public sealed class Dates
    {
        [Property("seen")] public DateTime Seen;
        [Property("never")] public DateTime Never;
        [Property("forever")] public DateTime Forever;
    }

    public sealed class Signpost
    {
        [Property("place")] public Place Place;
    }

    public sealed class Tag
    {
        [Property("id")] public object? Id;
        [Property("text")] public object? Text;
    }
}

using Common.Utility;

namespace Common.Tests;

public sealed class ReflectionTest
{
    [Flags]
    private enum Colours
    {
        None = 0,
        [StringValue("rouge")] Red = 1,
        Green = 2,
    }

    [Test]
    public void FindsTypesByAnyFormOfTheirName()
    {
        var type = typeof(ReflectionTest);
        Assert.That(ReflectionHelper.GetType(type.FullName), Is.EqualTo(type));
        Assert.That(ReflectionHelper.GetType(type.AssemblyQualifiedName), Is.EqualTo(type));
        Assert.That(ReflectionHelper.GetType(""), Is.Null);
        Assert.That(
            () => ReflectionHelper.GetType("No.Such"),
            Throws.TypeOf<TypeLoadException>().With.Message.EqualTo("Unable to find type No.Such."));
    }

    [TestCase("A.VersionList", "A.VersionList")]
    [TestCase("A.B, Lib, Version=1.0.0.0, Culture=neutral", "A.B, Lib")]
    [TestCase("L`1[[A.B, Lib, Version=1.0.0.0, Culture=neutral]], Core", "L`1[[A.B, Lib]], Core")]
    public void TakesAssemblyDetailsOutOfNames(string name, string expected) =>
        Assert.That(AssemblyHelper.RemoveAssemblyInfo(name), Is.EqualTo(expected));

    [Test]
    public void MakesObjects()
    {
        Assert.That(ReflectionHelper.CreateDefaultInstance(typeof(Hidden)), Is.TypeOf<Hidden>());
        Assert.That(ReflectionHelper.CreateDefaultInstance(typeof(string), null, 'x', 3), Is.EqualTo("xxx"));
        Assert.That(ReflectionHelper.CreateDefaultInstance(typeof(List<>), [typeof(int)]), Is.TypeOf<List<int>>());
        Assert.That(ReflectionHelper.CreateDefaultInstance(typeof(int)), Is.EqualTo(0));
        Assert.That(
            () => ReflectionHelper.CreateDefaultInstance(typeof(Broken)),
            Throws.Exception.With.Message.StartWith("Failed to create instance for type 'Common.Tests.")
                .And.InnerException.Message.EqualTo("broken"));
    }

    [Test]
    public void ReadsThePropertiesThatCanBeRead() =>
        Assert.That(
            ReflectionHelper.GetAllPublicProperties(new Hidden.Shown { Name = "n" }),
            Is.EqualTo(new KeyValuePair<string, object?>[] { new("Name", "n") }));

    [Test]
    public void TellsTypesApart()
    {
        Assert.That(ReflectionHelper.IsOf(typeof(List<int>), typeof(IList<>)), Is.True);
        Assert.That(ReflectionHelper.IsOf(typeof(List<int>), typeof(List<>)), Is.False);
        Assert.That(ObjectHelper.IsOf<Exception>(new ParseException()), Is.True);
        Assert.That(ObjectHelper.IsOf<IDisposable>(new MemoryStream()), Is.False);
        Assert.That(ObjectHelper.Is<Exception>(new ParseException()), Is.False);
        Assert.That(ObjectHelper.IsA<EndOfStreamException>(new IOException()), Is.True);
        Assert.That(ObjectHelper.IsA<IOException>(new EndOfStreamException()), Is.False);
        Assert.That(ReflectionHelper.GetParentClasses(typeof(ArgumentNullException)),
            Is.EqualTo([typeof(ArgumentException), typeof(SystemException), typeof(Exception)]));
        Assert.That(
            ExceptionHelper.Contains<ParseException>(new IOException("", new IOException("", new ParseException()))),
            Is.True);
    }

    [Test]
    public void ReadsEnumerations()
    {
        Assert.That(EnumHelper.GetString(Colours.Red), Is.EqualTo("rouge"));
        Assert.That(EnumHelper.GetEnum("rouge", Colours.Green), Is.EqualTo(Colours.Red));
        Assert.That(EnumHelper.GetEnum("noir", Colours.Green), Is.EqualTo(Colours.Green));
        Assert.That(EnumHelper.HasFlag(Colours.Red | Colours.Green, Colours.Green), Is.True);
        Assert.That(() => EnumHelper.HasFlag(Colours.Red, Colours.Red | Colours.Green), Throws.ArgumentException);
        Assert.That(EnumHelper.HasAnyFlag(Colours.Red, Colours.Green, Colours.Red), Is.True);
    }

    [TestCase(3, 3L, true)]
    [TestCase(3, 3.0, false)]
    [TestCase((byte)255, 255UL, true)]
    [TestCase(0.1 + 0.2, 0.3, false)]
    [TestCase(0.5f, 0.5, true)]
    [TestCase(null, 0, false)]
    [TestCase('a', 97, false)]
    public void ComparesValuesOfAnyType(object? one, object? other, bool equal) =>
        Assert.That(ValueHelper.AreEqual(one, other), Is.EqualTo(equal));

    [Test]
    public void FractionsAreEqualWithinAHair()
    {
        Assert.That(ValueHelper.AreEqual(0.1 + 0.2, 0.3m), Is.True);
        Assert.That(ValueHelper.ApproxEquals(1, 1 + 1e-15), Is.True);
        Assert.That(ValueHelper.ApproxEquals(1, 1 + 1e-14), Is.False);
        Assert.That(ValueHelper.ApproxEquals(double.NaN, double.NaN), Is.False);
    }

    [Test]
    public void KnowsWhatAMemberHoldsUntouched()
    {
        Type[] types =
        [
            typeof(string), typeof(bool), typeof(byte), typeof(DayOfWeek), typeof(ulong), typeof(float), typeof(decimal),
            typeof(DateTime), typeof(Guid), typeof(DateTimeOffset), typeof(TimeSpan), typeof(int?),
        ];
        Assert.That(
            types.Select(ValueHelper.GetDefaultValue),
            Is.EqualTo(new object?[]
            {
                null, false, 0, 0, 0L, 0f, 0m, DateTime.MinValue, Guid.Empty, DateTimeOffset.MinValue, null, null,
            }));
        Assert.That(ValueHelper.GetDefaultValue(typeof(byte)), Is.TypeOf<int>());
    }

    [TestCase(" (12) ", true)]
    [TestCase("1,000.5", true)]
    [TestCase("twelve", false)]
    [TestCase(null, false)]
    public void KnowsNumbers(object? value, bool isNumber) =>
        Assert.That(ObjectHelper.IsNumeric(value), Is.EqualTo(isNumber));

    [Test]
    public void CopiesEverythingOrTheObjectAlone()
    {
        var key = new Hidden.Shown { Name = "key" };
        var source = new List<Dictionary<Hidden.Shown, int[]>> { new() { [key] = [1, 2] } };
        source.Add(source[0]);

        var copy = ObjectHelper.Copy(source)!;
        Assert.That(copy[1], Is.SameAs(copy[0]).And.Not.SameAs(source[0]));
        var copiedKey = copy[0].Keys.Single();
        Assert.That(copiedKey, Is.Not.SameAs(key));
        Assert.That(copy[0][copiedKey], Is.EqualTo([1, 2]).And.Not.SameAs(source[0][key]));
        Assert.That(ObjectHelper.UnsafeClone(source)[0], Is.SameAs(source[0]));
        Assert.That(() => ObjectHelper.Copy(key), Throws.ArgumentException);
    }

    private sealed class Hidden
    {
        private Hidden() { }

        internal sealed class Shown
        {
            public string Name { get; set; } = "";

            public string Failing => Name.Length > 5 ? Name : throw new InvalidOperationException();

            public int this[int index] => index;
        }
    }

    private sealed class Broken
    {
        public Broken() => throw new InvalidOperationException("broken");
    }
}

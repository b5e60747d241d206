/*
 * Checks how I18nResourceManager finds a text. It asks its loaders for the requested culture, then
 * for the parent cultures down to the invariant one, and falls back to the tag itself. The nested
 * Loader stands in for a real source: it holds texts by culture name and tag, and hands out a
 * Catalogue over the same dictionary for each culture it is asked about. Each test builds its own
 * manager, so registrations do not carry over.
 */
using System.Globalization;
using System.Reflection;
using Common.I18n;

namespace Common.Tests;

public sealed class I18nResourceManagerTest
{
    private static readonly CultureInfo German = CultureInfo.GetCultureInfo("de-DE");
    private static readonly CultureInfo French = CultureInfo.GetCultureInfo("fr-FR");

    /// <summary>
    /// The empty culture name is that of the invariant culture, the last stop of the search. A
    /// de-DE request for "a" finds nothing under de-DE itself and takes "A-de" from the parent de.
    /// </summary>
    private static readonly Loader Texts = new()
    {
        ["de", "a"] = ["A-de"],
        ["", "a"] = ["A"],
        ["", "b"] = ["B"],
        ["de", "eggs"] = ["{0:N1} Ei", "{0:N1} Eier"],
    };

    [Test]
    public void NearestCultureWins()
    {
        var texts = new I18nResourceManager();
        // With no loader registered the tag comes back unchanged.
        Assert.That(texts.GetString(German, "a"), Is.EqualTo("a"));
        texts.RegisterLoader(Texts, "texts");
        string[] tags = ["a", "b", "z"];
        Assert.That(tags.Select(tag => texts.GetString(French, tag)), Is.EqualTo(["A", "B", "z"]));
        Assert.That(tags.Select(tag => texts.GetString(German, tag)), Is.EqualTo(["A-de", "B", "z"]));
        // HasString separates a real text from the fallback: "z" is false although GetString
        // returns something for it, while "b" is true through the invariant culture.
        Assert.That(tags.Select(tag => texts.HasString(German, tag)), Is.EqualTo([true, true, false]));
    }

    [Test]
    public void LastLoaderIsAskedFirst()
    {
        var texts = new I18nResourceManager();
        texts.RegisterLoader(Texts, "texts");
        // The text is read once before the second loader arrives, so an answer remembered from
        // this read would show up as a failure in the next check.
        Assert.That(texts.GetString(German, "a"), Is.EqualTo("A-de"));
        texts.RegisterLoader(new Loader { ["de", "a"] = ["newer"], ["", "b"] = ["newer"] }, "more");
        Assert.That(texts.GetString(German, "a"), Is.EqualTo("newer"));
        // The loader is found by the name it was registered under, and the older text must show
        // again.
        texts.UnregisterLoader("more");
        Assert.That(texts.GetString(German, "a"), Is.EqualTo("A-de"));
    }

    [Test]
    public void CountsChooseTheForm()
    {
        var texts = new I18nResourceManager();
        texts.RegisterLoader(Texts, "texts");
        // German uses the first form for one and the second otherwise. The number is formatted in
        // the same culture, hence the decimal comma.
        Assert.That(texts.GetPluralStringFmt(German, "eggs", 1), Is.EqualTo("1,0 Ei"));
        Assert.That(texts.GetPluralStringFmt(German, "eggs", 2), Is.EqualTo("2,0 Eier"));
        // A tag with a single form returns it for any count instead of failing on the missing
        // second.
        Assert.That(texts.GetPluralString(German, "a", 2), Is.EqualTo("A-de"));
    }

    [Test]
    public void FollowTagsAreUnique()
    {
        var texts = new I18nResourceManager();
        texts.RegisterLoader(new Loader { FollowTags = { ["hello"] = "bye" } }, "one");
        texts.RegisterLoader(new Loader { FollowTags = { ["bye"] = "end" } }, "two");
        // Follow tags of separate loaders are merged into one map; a tag that two loaders define
        // is an error, even if nothing else clashes.
        Assert.That(texts.GetFollowTags(), Is.EquivalentTo(new Dictionary<string, string> { ["hello"] = "bye", ["bye"] = "end" }));
        texts.RegisterLoader(new Loader { FollowTags = { ["hello"] = "again" } }, "three");
        Assert.That(texts.GetFollowTags, Throws.ArgumentException);
        Assert.That(texts.GetFollowTags, Throws.ArgumentException, "a half-filled map was kept");
    }

    private sealed class Loader : II18nResourceSetLoader
    {
        private readonly Dictionary<(string Culture, string Tag), string[]> texts = [];

        public string Name { get; set; } = "";

        public Dictionary<string, string> FollowTags { get; } = [];

        public string[] this[string culture, string tag]
        {
            // Set-only, so that the object initializers above can fill the loader with index
            // syntax.
            set => texts[(culture, tag)] = value;
        }

        public IReadOnlyDictionary<string, string> GetFollowTags() => FollowTags;

        /// <summary>
        /// A catalogue is returned even for cultures without texts; its null answers send the
        /// search on to the parent culture.
        /// </summary>
        public II18nResourceSet GetResourceSetFor(CultureInfo culture) => new Catalogue(culture, texts);
    }

    private sealed class Catalogue(CultureInfo culture, Dictionary<(string Culture, string Tag), string[]> texts)
        : I18nResourceSetBase(culture)
    {
        /// <summary>
        /// Matches the exact culture name and tag and ignores ignoreCase. Falling back to parents
        /// is left to the manager.
        /// </summary>
        public override IReadOnlyList<string>? GetTranslations(string tag, bool ignoreCase) =>
            texts.GetValueOrDefault((Culture.Name, tag));

        public override string? GetFollowTag(string tag, bool ignoreCase) => null;
    }

    [Test]
    public void AClassTellsItsCulture() =>
        Assert.That(typeof(Austrian).GetCustomAttribute<CulturePropertyAttribute>()!.Culture.Parent.Name, Is.EqualTo("de"));

    [CultureProperty("de-AT")]
    private sealed class Austrian;
}

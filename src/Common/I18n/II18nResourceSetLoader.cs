using System.Globalization;

namespace Common.I18n;

/// <summary>A source of catalogues.</summary>
public interface II18nResourceSetLoader
{
    string Name { get; set; }

    /// <summary>An empty catalogue for a culture without texts.</summary>
    II18nResourceSet GetResourceSetFor(CultureInfo culture);

    /// <summary>From a tag to the tag that follows it, as in a dialogue.</summary>
    IReadOnlyDictionary<string, string> GetFollowTags();
}

using System.Globalization;

namespace Common.I18n;

/// <summary>
/// Finds texts by tag: first in the culture's own catalogues, then in those of its parents up to the invariant culture.
/// Of several loaders the last one registered is asked first. A tag found nowhere is shown as it is.
/// </summary>
public class I18nResourceManager
{
    private readonly List<II18nResourceSetLoader> loaders = [];
    private readonly Dictionary<CultureInfo, II18nResourceSet[]> cacheResourceSets = [];
    private readonly object cacheFollowTagsSyncRoot = new();
    private Dictionary<string, string>? cacheFollowTags;

    public IReadOnlyList<II18nResourceSetLoader> Loaders => loaders;

    /// <summary>Loaders are registered before the first text is looked up.</summary>
    public virtual void RegisterLoader(II18nResourceSetLoader loader, string name)
    {
        loader.Name = name;
        loaders.Add(loader);
        ClearCache();
    }

    public virtual void UnregisterLoader(string name)
    {
        loaders.RemoveAll(loader => loader.Name == name);
        ClearCache();
    }

    public virtual void ClearCache()
    {
        lock (cacheResourceSets)
            cacheResourceSets.Clear();

        lock (cacheFollowTagsSyncRoot)
            cacheFollowTags = null;
    }

    public virtual string GetString(CultureInfo culture, string tag) => Find(culture, tag) ?? tag;

    public virtual string GetPluralString(CultureInfo culture, string tag, long n) => Find(culture, tag, n) ?? tag;

    public virtual string GetStringFmt(CultureInfo culture, string tag, params object?[] args) =>
        string.Format(culture, GetString(culture, tag), args);

    /// <summary>The count n stands for {0}.</summary>
    public virtual string GetPluralStringFmt(CultureInfo culture, string tag, long n) =>
        string.Format(culture, GetPluralString(culture, tag, n), n);

    public virtual bool HasString(CultureInfo culture, string tag) => Find(culture, tag) != null;

    /// <exception cref="ArgumentException">Two catalogues let different tags follow the same one.</exception>
    public IReadOnlyDictionary<string, string> GetFollowTags()
    {
        lock (cacheFollowTagsSyncRoot)
        {
            // Kept only when it is complete: a tag defined twice has to fail every time.
            return cacheFollowTags ??= new(loaders.SelectMany(loader => loader.GetFollowTags()));
        }
    }

    private string? Find(CultureInfo culture, string tag, long? count = null)
    {
        foreach (var resourceSet in GetResourceSetsFor(culture))
        {
            string? text = count is { } n
                ? resourceSet.GetPluralString(tag, true, n)
                : resourceSet.GetString(tag, true);
            if (text != null)
                return text;
        }

        return null;
    }

    private II18nResourceSet[] GetResourceSetsFor(CultureInfo culture)
    {
        lock (cacheResourceSets)
        {
            if (!cacheResourceSets.TryGetValue(culture, out var resourceSets))
            {
                resourceSets = [.. WithParents(culture).SelectMany(
                    each => Enumerable.Reverse(loaders).Select(loader => loader.GetResourceSetFor(each)))];
                cacheResourceSets.Add(culture, resourceSets);
            }

            return resourceSets;
        }
    }

    private static IEnumerable<CultureInfo> WithParents(CultureInfo culture)
    {
        for (; !culture.Equals(CultureInfo.InvariantCulture); culture = culture.Parent)
            yield return culture;

        yield return CultureInfo.InvariantCulture;
    }
}

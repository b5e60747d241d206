using Common.Utility;

namespace Common.Network.Http;

public sealed partial class MediaType
{
    /// <summary>The place in the list that was sorted last; it decides where nothing else does.</summary>
    private int sortIndex;

    /// <summary>The most exact types first.</summary>
    /// <remarks>Sorting writes to the elements: lists that share one must not be sorted on two threads at once.</remarks>
    public static void SortBySpecificity(IList<MediaType> mediaTypes) => Sort(mediaTypes, SPECIFICITY_COMPARER);

    /// <summary>The most wanted types first.</summary>
    /// <inheritdoc cref="SortBySpecificity" path="/remarks"/>
    public static void SortByQualityValue(IList<MediaType> mediaTypes) => Sort(mediaTypes, QUALITY_VALUE_COMPARER);

    public int CompareTo(MediaType? other) => other is null ? 1 : Differences(other).FirstOrDefault(order => order != 0);

    private static void Sort(IList<MediaType> mediaTypes, IComparer<MediaType> comparer)
    {
        Assertion.ArgumentNotNull(mediaTypes, nameof(mediaTypes));
        if (mediaTypes.Count < 2)
            return;

        for (int i = 0; i < mediaTypes.Count; i++)
            mediaTypes[i].sortIndex = i;
        // By insertion, because the comparers are not transitive and the platform's sort may refuse that.
        for (int next = 1; next < mediaTypes.Count; next++)
        {
            for (int i = next; i > 0 && comparer.Compare(mediaTypes[i], mediaTypes[i - 1]) < 0; i--)
                (mediaTypes[i], mediaTypes[i - 1]) = (mediaTypes[i - 1], mediaTypes[i]);
        }
    }

    private static int CompareSpecificity(MediaType x, MediaType y) => CompareNames(x, y) ?? CompareQuality(x, y) ?? CompareRest(x, y);

    private static int CompareQualityValue(MediaType x, MediaType y) => CompareQuality(x, y) ?? CompareNames(x, y) ?? CompareRest(x, y);

    /// <returns>None if type and subtype are the same.</returns>
    private static int? CompareNames(MediaType x, MediaType y)
    {
        if (x.IsWildcardType != y.IsWildcardType)
            return x.IsWildcardType ? 1 : -1;
        if (x.Type == y.Type && x.IsWildcardSubtype != y.IsWildcardSubtype)
            return x.IsWildcardSubtype ? 1 : -1;
        return x.Type == y.Type && x.Subtype == y.Subtype ? null : x.sortIndex - y.sortIndex;
    }

    private static int? CompareQuality(MediaType x, MediaType y) =>
        y.QualityValue.CompareTo(x.QualityValue) is not 0 and int order ? order : null;

    private static int CompareRest(MediaType x, MediaType y) =>
        x.parameters.Count != y.parameters.Count ? y.parameters.Count - x.parameters.Count : x.sortIndex - y.sortIndex;

    private IEnumerable<int> Differences(MediaType other)
    {
        yield return string.CompareOrdinal(Type, other.Type);
        yield return string.CompareOrdinal(Subtype, other.Subtype);
        yield return parameters.Count - other.parameters.Count;
        var names = StringComparer.OrdinalIgnoreCase;
        foreach (var (mine, its) in parameters.Keys.Order(names).Zip(other.parameters.Keys.Order(names)))
        {
            yield return names.Compare(mine, its);
            yield return string.CompareOrdinal(parameters[mine], other.parameters[its]);
        }

        yield return sortIndex - other.sortIndex;
    }
}

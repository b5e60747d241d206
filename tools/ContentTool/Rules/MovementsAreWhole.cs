using Engine;

namespace ContentTool;

/// <summary>Every file of clips and every animator can be read.</summary>
internal sealed class MovementsAreWhole : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        Assets.Root = folder;
        return [.. FaultsOf<Clip[]>(), .. FaultsOf<AnimatorGraph>()];
    }

    private static List<string> FaultsOf<T>() where T : class
    {
        var faults = new List<string>();
        foreach (string alias in Assets.Aliases<T>())
            try
            {
                Assets.Get<T>(alias);
            }
            catch (AssetException failure)
            {
                faults.Add(failure.Message);
            }
        return faults;
    }
}

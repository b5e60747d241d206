using Engine;

namespace ContentTool;

/// <summary>Every file of clips, every animator and every material can be read.</summary>
internal sealed class MovementsAreWhole : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        (Assets.Root, Assets.Strict) = (folder, true);
        return [.. FaultsOf<Clip[]>(), .. FaultsOf<AnimatorGraph>(), .. FaultsOf<Material>()];
    }

    private static List<string> FaultsOf<T>() where T : class
    {
        var faults = new List<string>();
        foreach (string alias in Assets.Aliases<T>())
        {
            try
            {
                Assets.Get<T>(alias);
            }
            catch (AssetException failure)
            {
                faults.Add(failure.Message);
            }
        }

        return faults;
    }
}

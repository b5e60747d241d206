using Common.Tree;

namespace Vorn.Scenic;

/// <summary>Runs a tree. Its answer does not matter.</summary>
public sealed class TreeExecuter
{
    private readonly Composite<object> composite;

    public TreeExecuter(Composite<object> composite)
    {
        ArgumentNullException.ThrowIfNull(composite);
        this.composite = composite;
    }

    public void Run(object context) => composite.Tick(context);
}

using Common.Tree;

namespace Vorn.Scenic;

/// <summary>One running tree for each of some items. A tree may add and remove trees while it runs, itself too.</summary>
internal sealed class EntityTrees
{
    private readonly Dictionary<RootItem, QueuedTreeExecuter> trees = [];

    public bool Contains(RootItem item) => trees.ContainsKey(item);

    public void Add(RootItem item, Composite<object> composite, object firstContext)
    {
        var tree = QueuedTreeExecuter.For(composite);
        trees.Add(item, tree);
        tree.Tick(firstContext);
    }

    public void Remove(RootItem item)
    {
        if (trees.Remove(item, out var tree))
            tree.Dispose();
    }

    public void Tick(object context)
    {
        foreach (var tree in trees.Values.ToArray())
            tree.Tick(context);
    }

    public void Clear()
    {
        foreach (var tree in trees.Values)
            tree.Dispose();
        trees.Clear();
    }
}

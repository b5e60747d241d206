using Common.Tree;

namespace Vorn.Scenic;

/// <summary>One tree for all tile objects of a kind. Each run is told which of them it is about.</summary>
public sealed class SharedComposite
{
    private readonly TreeExecuter treeExecuter;
    private readonly TileObjectCompositeBaseView? behaviour;

    /// <summary>For a tree that belongs to a single tile object and knows it.</summary>
    public SharedComposite(Composite<object> composite) => treeExecuter = new TreeExecuter(composite);

    public SharedComposite(TileObjectCompositeBaseView behaviour)
        : this(behaviour.Composite) => this.behaviour = behaviour;

    public void Run(TileObjectItem item, object evt)
    {
        behaviour?.Item = item;
        treeExecuter.Run(evt);
    }
}

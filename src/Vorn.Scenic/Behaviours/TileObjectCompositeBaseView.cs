using Common.Tree;

namespace Vorn.Scenic;

/// <summary>
/// How one kind of tile object looks in each of its states, and what a tap on it does. One object serves all tile objects
/// of the kind: nodes read <see cref="Item"/> when they run and keep nothing. Trees only show and ask; the rules change.
/// </summary>
public abstract partial class TileObjectCompositeBaseView : IFacadeBehaviour, IViewBehaviour
{
    /// <summary>Set once, before the first run.</summary>
    public IScenicModuleMediator Mediator { get; set; } = null!;

    /// <summary>The tile object of the present run.</summary>
    public TileObjectItem Item { get; set; } = null!;

    public IView View => Mediator.View;

    public IController Controller => Mediator.Controller;

    public IModel Model => Mediator.Model;

    public ScenicViewProxy Facade => Mediator.Facade;

    /// <summary>A new tree each time it is read.</summary>
    public abstract Composite<object> Composite { get; }
}

using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>The nodes of the move tool. They only ask the rules to begin and end an edit; the thing's own tree does the rest.</summary>
public abstract class TileObjectsToolBehaviourBase : IViewBehaviour
{
    public ScenicHudToolMediator Mediator { get; set; } = null!;

    public IView View => Mediator.View;

    public abstract Node Composite { get; }

    private PlayfieldProxy Playfields => Mediator.Model.RequireProxy<PlayfieldProxy>();

    protected static Node IsEditItemFinishedDecorator(Node child) => Notifies<ScenicTileObjectEditItemFinishedNotification>(child);

    protected Node IsActiveChoice(Node on, Node off) => new Choice(_ => Mediator.Active, on, off);

    protected Node HasNoEditItemDecorator(Node child) => new Decorator(_ => Mediator.CurrentItem == null, child);

    protected Node IsInsideOwningZonesDecorator(Node child) => new Decorator(
        _ => Playfields.GetFocusList<TileObjectItem>() is [var first, ..]
            && first.IsPartlyInsideOwningPlayfieldZones(Playfields.ActivePlayfield!),
        child);

    protected Node RequestEditFocusedItemAction() => new TreeAction(_ =>
    {
        var item = Playfields.GetFocusList<TileObjectItem>()[0];
        Fire(item, new EditEnterEvent());
        // The tool may end before the rules' notification arrives, and must release the thing then too.
        if (item.ActionState == TileObjectActionState.Editing)
            Mediator.CurrentItem = item;
    });

    protected Node StartEditItemAction() =>
        Handles<PlayfieldTileObjectActionStateChangedNotification>(changed => Mediator.CurrentItem = changed.TileObjectItem);

    protected Node EndEditItemAction() => new TreeAction(_ =>
    {
        if (Mediator.CurrentItem is not { } item)
            return;
        Mediator.CurrentItem = null;
        Fire(item, new EditExitEvent());
    });

    protected Node SetActiveAction(bool active) => new TreeAction(_ => Mediator.Active = active);

    private void Fire(TileObjectItem item, IBehaviourTreeEvent evt) => Mediator.Controller.ExecuteCommand(
        new BehaviourFireEventRegisteredNotification { BehaviourActor = item, BehaviourTreeEvent = evt });
}

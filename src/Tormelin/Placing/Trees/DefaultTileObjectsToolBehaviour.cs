using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>While the move tool is on, a tap lifts what it hits, one thing at a time.</summary>
public sealed class DefaultTileObjectsToolBehaviour : TileObjectsToolBehaviourBase
{
    public override Node Composite => IsActiveChoice(
        new PrioritySelector(
            IsCustomEventParameterDecorator("TileObjectsEditEnd",
                new Sequence(EndEditItemAction(), TileObjectEditDisableAction(this), SetActiveAction(false))),
            IsFocusListChangedDecorator(HasNoEditItemDecorator(IsInsideOwningZonesDecorator(RequestEditFocusedItemAction()))),
            HasNoEditItemDecorator(IsChangedActionStateDecorator(TileObjectActionState.Editing, StartEditItemAction())),
            IsEditItemFinishedDecorator(EndEditItemAction()),
            // A prompt may lead to the shop; placing a purchase switches the grid off at its end.
            Notifies<ScenicTileObjectEditDisableNotification>(new Sequence(EndEditItemAction(), TileObjectEditEnableAction(this)))),
        IsCustomEventParameterDecorator("TileObjectsEditStart", new Sequence(TileObjectEditEnableAction(this), SetActiveAction(true))));
}

/*
 * Supplies building blocks from which a subclass composes its tree in Composite. The static
 * decorators tie a child to one type of citizen notification; the actions read the character and
 * the behaviour from such a notification and call the mediator, which does the work. An action
 * belongs under the decorator for the same notification type, as it takes its values from there.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <summary>Nodes that turn the notifications about citizens into what their figures do.</summary>
public abstract class CitizenMainBehaviourBase
{
    /// <summary>Set before <see cref="Composite"/> is read.</summary>
    public ScenicCitizenRepresentationMediator Mediator { get; set; } = null!;

    public abstract Node Composite { get; }

    protected static Node IsCitizenAddDecorator(Node child) => Notifies<ScenicCitizenAddNotification>(child);

    protected static Node IsCitizenRemoveDecorator(Node child) => Notifies<ScenicCitizenRemoveNotification>(child);

    protected static Node IsCitizenChangeBehaviourDecorator(Node child) => Notifies<ScenicCitizenChangeBehaviourNotification>(child);

    protected static Node IsCitizenOneShotBehaviourDecorator(Node child) => Notifies<ScenicCitizenOneShotBehaviourNotification>(child);

    protected Node AddCitizenAction() =>
        Handles<ScenicCitizenAddNotification>(wanted => Mediator.AddCitizen(wanted.CharacterItem, wanted.Behaviour));

    protected Node RemoveCitizenAction() =>
        Handles<ScenicCitizenRemoveNotification>(wanted => Mediator.RemoveCitizen(wanted.CharacterItem));

    protected Node ApplyCitizenBehaviourAction() =>
        Handles<ScenicCitizenChangeBehaviourNotification>(wanted => Mediator.ChangeBehaviour(wanted.CharacterItem, wanted.Behaviour));

    protected Node OneShotCitizenBehaviourAction() =>
        Handles<ScenicCitizenOneShotBehaviourNotification>(wanted => Mediator.OneShotBehaviour(wanted.CharacterItem, wanted.Behaviour));

    /// <summary>
    /// Reads nothing from the context, so it can stand under whichever event the tree chooses.
    /// </summary>
    protected Node UpdateMapDataAction() => new TreeAction(_ => Mediator.UpdateMapData());
}

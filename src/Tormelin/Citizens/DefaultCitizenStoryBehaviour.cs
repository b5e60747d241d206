using Common.Tree;
using static Vorn.Model.QuestViewState;
using static Vorn.Scenic.GeneralComposites;

namespace Tormelin;

/// <summary>Somebody comes for each errand that is under way when the game begins, and for each one that opens.</summary>
public sealed class DefaultCitizenStoryBehaviour : CitizenStoryBehaviourBase
{
    public override Composite<object> Composite => new PrioritySelector(
        IsViewStartedNotificationDecorator(CreateAllAvailableCitizenStoryEntitiesAction()),
        IsChangedQuestFamilyDecorator([Family.QuestNpc], new PrioritySelector(
            IsNotChangedQuestPreviousViewStateDecorator(Unaccepted, Enters(Unaccepted)),
            // The rules may first look at a saved errand when the view has started already.
            IsChangedQuestPreviousViewStateDecorator(Undefined, new PrioritySelector(Enters(Waiting), Enters(Running), Enters(Yield))))));

    private Composite<object> Enters(QuestViewState state) =>
        IsChangedQuestViewStateDecorator(state, CreateChangedCitizenStoryEntityAction());
}

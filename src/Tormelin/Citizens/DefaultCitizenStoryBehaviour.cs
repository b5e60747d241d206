using Common.Tree;
using static Vorn.Scenic.GeneralComposites;

namespace Tormelin;

/// <summary>Somebody comes for each errand that is under way when the game begins, and for each one that opens.</summary>
public sealed class DefaultCitizenStoryBehaviour : CitizenStoryBehaviourBase
{
    public override Composite<object> Composite => new PrioritySelector(
        IsViewStartedNotificationDecorator(CreateAllAvailableCitizenStoryEntitiesAction()),
        IsChangedQuestFamilyDecorator([Family.QuestNpc], IsNotChangedQuestPreviousViewStateDecorator(
            QuestViewState.Unaccepted,
            IsChangedQuestViewStateDecorator(QuestViewState.Unaccepted, CreateChangedCitizenStoryEntityAction()))));
}

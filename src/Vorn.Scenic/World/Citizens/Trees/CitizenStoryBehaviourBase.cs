/*
 * Goes from quests to characters who tell them: one action walks through the quests already there,
 * another takes the quest whose state has just changed. Both end in RequestCharacter, which picks
 * a teller at random and asks the controller to create him. His arrival runs a callback that has
 * the mediator start the errand's own tree.
 */
using Common.Tree;
using Common.Utility;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <summary>Nodes that find somebody to tell each open errand.</summary>
public abstract class CitizenStoryBehaviourBase
{
    /// <summary>Set before <see cref="Composite"/> is read.</summary>
    public ScenicCitizenStoryMediator Mediator { get; set; } = null!;

    public abstract Node Composite { get; }

    protected static Node InitializeCitizenStoryEntitiesAction() => EmptyAction();

    protected Node CreateAllAvailableCitizenStoryEntitiesAction() => new TreeAction(_ =>
    {
        foreach (var quest in Mediator.Facade.ItemManager!.Quests)
        {
            // Both "or" belong to the pattern, so the family is required in all three states.
            if (quest.Definition.Family == Family.QuestNpc
                && quest.ViewState is QuestViewState.Waiting or QuestViewState.Running or QuestViewState.Yield)
            {
                RequestCharacter(quest);
            }
        }
    });

    protected Node CreateChangedCitizenStoryEntityAction() =>
        Handles<QuestViewStateChangedNotification>(changed => RequestCharacter(changed.QuestItem));

    private void RequestCharacter(QuestItem quest)
    {
        var tellers = quest.Definition.QuestOwnerDefinitions.OfType<CharacterDefinition>()
            .Where(owner => owner.Family == Family.CharacterNpc).ToArray();
        if (tellers.Length == 0)
            return;

        // CreateStoryEntity ignores a quest that has a tree, so a repeated state change does not
        // start a second one.
        Mediator.Controller.ExecuteCommand(new CharacterCreateSingleNotification
        {
            Definition = RandomHelper.GetRandomArrayEntry(tellers),
            Owner = Mediator,
            Callback = character => Mediator.CreateStoryEntity(quest, character),
        });
    }
}

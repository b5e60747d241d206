/*
 * Offers tests and actions that a subclass joins into the tree of one errand. The mediator sends
 * its notifications to the trees of all errands, so the Parent decorators compare the quest or
 * character in them with their own. The actions send view notifications about the character or the
 * quest, except RemoveCitizenStoryEntityAction, which has the mediator dispose this tree.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <summary>Nodes for one errand and the character who tells it.</summary>
public abstract class CitizenStoryEntityBehaviourBase
{
    public required ScenicCitizenStoryMediator Mediator { get; set; }

    public required QuestItem QuestItem { get; set; }

    public required CharacterItem CharacterItem { get; set; }

    public abstract Node Composite { get; }

    /// <summary>
    /// Asks for the state at the moment of the tick, whatever event caused it.
    /// </summary>
    protected Node IsQuestViewStateDecorator(QuestViewState state, Node child) => new Decorator(_ => QuestItem.ViewState == state, child);

    protected Node IsChangedQuestParentDecorator(Node child) =>
        Notifies<QuestViewStateChangedNotification>(changed => QuestItem.Equals(changed.QuestItem), child);

    protected Node IsSelectedIconParentDecorator(Node child) =>
        Notifies<ScenicIngameIconSelectedNotification>(icon => CharacterItem.Equals(icon.Parent), child);

    protected Node IsUserRewardedParentStoryDecorator(Node child) =>
        Notifies<UserRewardedNotification>(rewarded => QuestItem.Equals(rewarded.ParentItem), child);

    protected Node HasQuestItemOutroDecorator(Node child) =>
        new Decorator(_ => QuestItem.Definition.QuestLocalizationOutroTag.Length > 0, child);

    protected Node AddCharacterAction(string citizenBehaviour) =>
        Sends(() => new ScenicCitizenAddNotification(CharacterItem, citizenBehaviour));

    /// <summary>
    /// Concerns only the figure; the errand's tree runs on until RemoveCitizenStoryEntityAction.
    /// </summary>
    protected Node RemoveCharacterAction() => Sends(() => new ScenicCitizenRemoveNotification(CharacterItem));

    /// <summary>The icon waits until the character is seen.</summary>
    protected Node AddIconAction(string asset) => Sends(() => new ScenicIngameIconSetNotification { Item = CharacterItem, Asset = asset });

    protected Node RemoveIconAction() => Sends(() => new ScenicIngameIconRemoveNotification { Item = CharacterItem });

    protected Node OneShotIconAction(string asset) => new TreeAction(_ => ShowAtCharacter(asset, null));

    /// <summary>
    /// Hands the rewarded items to the icon under the key "items", so it needs a
    /// UserRewardedNotification as its context.
    /// </summary>
    protected Node OneShotRewardIconAction(string asset) =>
        Handles<UserRewardedNotification>(rewarded => ShowAtCharacter(asset, new() { { "items", rewarded.Rewarded } }));

    protected Node OpenQuestItemAction(string asset) =>
        Sends(() => new ScenicOpenQuestItemNotification { QuestItem = QuestItem, Asset = asset });

    /// <summary>This tree ends.</summary>
    protected Node RemoveCitizenStoryEntityAction() => new TreeAction(_ => Mediator.RemoveStoryEntity(QuestItem));

    private void ShowAtCharacter(string asset, ViewCustomDataSet? data)
    {
        var representations = Mediator.Facade.RepresentationManager;
        // The position comes from the figure, so without one the icon is dropped, not kept for
        // later as in AddIconAction.
        if (!representations.ContainsItemRepresentation(CharacterItem))
            return;

        var position = representations.GetItemRepresentation(CharacterItem)!.Position;
        Mediator.View.SendNotification(new ScenicIngameIconOneShotNotification { Position = position, Asset = asset, Data = data });
    }

    /// <summary>
    /// Takes a function, so that the notification is built at each run and not once when the tree
    /// is composed.
    /// </summary>
    private TreeAction Sends(Func<IViewNotification> notification) => new(_ => Mediator.View.SendNotification(notification()));
}

using Common.Tree;

namespace Tormelin;

public sealed class DefaultIngameIconsBehaviour : IngameIconsBehaviourBase
{
    public override Composite<object> Composite => new PrioritySelector(
        SetItemIcon(),
        RemoveItemIcon(),
        RemoveAllItemIcons(),
        IngameIconOneShotAction(),
        IngameIconOneShotItemAction(),
        ShotRewardIconsAction("Sprites/sprite_reward_jumping"),
        UpdateParentDisplayObject());
}

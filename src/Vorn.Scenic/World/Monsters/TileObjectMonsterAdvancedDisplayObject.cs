namespace Vorn.Scenic;

/// <summary>A monster whose animator decides how it rests and eats. It walks only when it is told to.</summary>
public sealed class TileObjectMonsterAdvancedDisplayObject : WanderingDisplayObject
{
    /// <summary>The animator's parameters: the number of the state, and the trigger that comes with each change.</summary>
    public string AnimatorTriggerStateId = "state", AnimatorTriggerStateChange = "state_change";

    protected override void Enter(MonsterState previous)
    {
        Animator?.Set(AnimatorTriggerStateId, (int)State);
        Animator?.Trigger(AnimatorTriggerStateChange);
    }
}

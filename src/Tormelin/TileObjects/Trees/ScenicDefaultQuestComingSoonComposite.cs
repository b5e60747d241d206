/*
 * Builds a small tree in which a focus event opens a prompt.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;

namespace Tormelin;

/// <summary>A ruin that nobody can rebuild yet.</summary>
public sealed class ScenicDefaultQuestComingSoonComposite : TileObjectCompositeBaseView
{
    /// <summary>
    /// No state check surrounds the focus branch, so the prompt doesn't depend on the object being
    /// Idle.
    /// </summary>
    public override Composite<object> Composite => new Sequence(
        AssetDecoratorContinue(),
        SelectedEffectDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            IsEventOfTypeDecorator(Focused, OpenPromptAction(this, "popup_prompt_coming_soon", "Icons/error"))));
}

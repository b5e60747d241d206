/*
 * Runs the tweens of its object, and Tweener if set, forward when the window comes and back when
 * it goes, both from one list gathered on first use.
 */
namespace Vorn.Scenic;

/// <summary>Moves a window in and out with the tweens beside it.</summary>
public sealed class WidgetWindowListenerTween : WidgetWindowListenerBase
{
    /// <summary>One more, on another object.</summary>
    public Tween? Tweener;

    private List<Tween>? tweens;

    private List<Tween> Tweens
    {
        get
        {
            if (tweens != null)
                return tweens;

            tweens = Object.GetAll<Tween>();
            // Tweener may stand on this same object; listed twice, it would be started twice.
            if (Tweener != null && !tweens.Contains(Tweener))
                tweens.Add(Tweener);
            return tweens;
        }
    }

    public override void OnActivate(ScenicViewProxy? facade, bool instant)
    {
        foreach (var tween in Tweens)
        {
            // Even an instant opening plays the tween; instant only resets it first.
            if (instant)
                tween.Reset();
            tween.Forward();
        }
    }

    public override void OnDeactivate(ScenicViewProxy? facade, bool instant)
    {
        foreach (var tween in Tweens)
        {
            if (instant)
                tween.Reset();
            else
                tween.Reverse();
        }
    }
}

namespace Vorn.Scenic;

/// <summary>Plays tweens from their beginning; a button names <see cref="Trigger"/>.</summary>
public sealed class WidgetTweenTrigger : SceneScript
{
    /// <summary>Without any those beside it.</summary>
    public Tween[] Tweener = [];

    public void Trigger()
    {
        if (Tweener.Length == 0)
            Tweener = [.. Object.GetAll<Tween>()];
        foreach (var tween in Tweener)
        {
            tween.Reset();
            tween.Forward();
        }
    }
}

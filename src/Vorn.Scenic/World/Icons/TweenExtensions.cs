namespace Vorn.Scenic;

public static class TweenExtensions
{
    /// <summary>Plays all tweens here and below from their beginning.</summary>
    public static void RestartTweens(this SceneObject sceneObject)
    {
        foreach (var tween in sceneObject.GetAllBelow<Tween>(inactive: true))
        {
            tween.Reset();
            tween.Forward();
        }
    }
}

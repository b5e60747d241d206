namespace Vorn.Scenic;

/// <summary>An icon or effect that only moves: its tweens and clips begin anew whenever it is shown.</summary>
public class SpritesDisplayObjectDefault : TileObjectDisplayObject, ISpriteBehaviour, IIngameIcon
{
    public virtual void TriggerStart()
    {
        Object.RestartTweens();
        foreach (var player in Object.GetAllBelow<ClipPlayer>(inactive: true))
        {
            player.Stop();
            player.Play();
        }
    }

    public virtual void TriggerEnd()
    {
    }

    public virtual void OnSelected(Transform selectedObject)
    {
    }

    public virtual void Reset()
    {
        foreach (var player in Object.GetAllBelow<ClipPlayer>(inactive: true))
            player.Stop();
        foreach (var tween in Object.GetAllBelow<Tween>(inactive: true))
            tween.Reset();
    }
}

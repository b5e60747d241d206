using System.Numerics;

namespace Vorn.Scenic;

/// <remarks>Sprites, words and hits are made once and used again. Whatever is not shown waits, inactive, beside its template.</remarks>
public sealed partial class RewardSpritesDisplayObject
{
    private readonly List<TrajectoryBehaviour> sprites = [];
    private readonly List<SceneObject> words = [];
    private readonly List<ParticleSystem> hits = [];
    private (float Duration, float AmplitudeMin, float AmplitudeMax, Vector3 TargetMin, Vector3 TargetMax, Vector3 Start) flight;
    private Vector3 wordsStart;

    public void Reset()
    {
        StopAllRoutines();
        collected.Clear();
        active.Clear();
        foreach (var sprite in sprites)
        {
            sprite.StopAllRoutines();
            sprite.Object.SetActive(false);
            sprite.Object.Get<TweenScale>()?.Enabled = true;
            (sprite.Duration, sprite.AmplitudeMin, sprite.AmplitudeMax, sprite.TargetPositionMin, sprite.TargetPositionMax,
                sprite.Transform.LocalPosition) = flight;
        }

        foreach (var label in words)
        {
            label.SetActive(false);
            label.Transform.LocalPosition = wordsStart;
        }

        hits.ForEach(hit => hit.Object.SetActive(false));
    }

    protected override void OnCreate()
    {
        var template = JumpSpriteBlueprint;
        flight = (template.Duration, template.AmplitudeMin, template.AmplitudeMax, template.TargetPositionMin, template.TargetPositionMax,
            template.Transform.LocalPosition);
        wordsStart = FadeSpriteBlueprint.Transform.LocalPosition;
        sprites.Add(template);
        words.Add(FadeSpriteBlueprint);
        template.Object.SetActive(false);
        FadeSpriteBlueprint.SetActive(false);
        if (HitBlueprint != null)
        {
            hits.Add(HitBlueprint);
            HitBlueprint.Object.SetActive(false);
        }
    }

    /// <summary>What waits for a tap glows. What flies does not: hundreds of glows would burn the screen white.</summary>
    private static void SetWaiting(TrajectoryBehaviour sprite, bool on)
    {
        sprite.Object.GetBelow<ScenicColliderBase>(inactive: true)?.Enabled = on;
        sprite.Object.FindBelow("glow", inactive: true)?.SetActive(on);
    }

    private TrajectoryBehaviour Take(RewardDefinition.RewardStruct reward)
    {
        var sprite = sprites.Find(idle => !active.Exists(shown => shown.Sprite == idle) && !collected.Contains(idle));
        if (sprite == null)
        {
            sprite = JumpSpriteBlueprint.Object.Clone(JumpSpriteBlueprint.Object.Parent).Get<TrajectoryBehaviour>()!;
            sprites.Add(sprite);
        }

        active.Add((sprite, reward));
        SetWaiting(sprite, true);
        sprite.Object.RestartTweens();
        foreach (var picture in sprite.Object.GetAllBelow<UiSprite>(inactive: true))
            picture.SpriteName = reward.Definition.Asset;
        return sprite;
    }

    private SceneObject TakeWords(Vector3 place)
    {
        // A new line begins below those that it would cover.
        while (words.Find(shown => shown.ActiveSelf && shown.Get<TweenAlpha>() is { Enabled: true }
            && Math.Abs(shown.Transform.LocalPosition.Y - place.Y) < LineHeight - 1) is { } above)
        {
            place.Y = above.Transform.LocalPosition.Y - LineHeight;
        }

        var label = words.Find(idle => !idle.ActiveSelf);
        if (label == null)
            words.Add(label = FadeSpriteBlueprint.Clone(FadeSpriteBlueprint.Parent));
        label.Transform.LocalPosition = place;
        label.SetActive(true);
        label.RestartTweens();
        return label;
    }

    private void ShowHit(Vector3 place)
    {
        if (HitBlueprint == null)
            return;

        var hit = hits.Find(idle => !idle.Object.ActiveSelf);
        if (hit == null)
            hits.Add(hit = HitBlueprint.Object.Clone(HitBlueprint.Object.Parent).Get<ParticleSystem>()!);
        hit.Transform.LocalPosition = place;
        hit.Object.SetActive(true);
        hit.Play();
    }
}

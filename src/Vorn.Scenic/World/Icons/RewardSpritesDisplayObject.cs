using System.Collections;
using System.Numerics;

namespace Vorn.Scenic;

/// <summary>
/// Lets the rewards of an item jump out of it. Coins, experience and timber fly to their counters at once, everything else
/// waits for a tap, but not for ever.
/// </summary>
public sealed partial class RewardSpritesDisplayObject : TileObjectDisplayObject, ISpriteBehaviour, IIngameIcon, IScenicCustomDataProcessor
{
    private const float SecondsBetween = 0.2f, FlightSeconds = 0.75f, LineHeight = 13, SecondsBetweenCopies = 0.07f;

    // Words rise by so much and must stay below the counters.
    private const float Rise = 28;

    // Parts of the view's height: where the counters begin, and from where on words draw together, so that those of many
    // buildings do not pile up in one line below the counters.
    private const float Counters = 0.9f, CrowdedWords = 0.6f, CrowdedShare = 0.4f;

    // Part of the view's width where the buttons at its right side begin.
    private const float SideButtons = 0.9f;

    /// <summary>One jumping reward; copies hang beside it.</summary>
    public TrajectoryBehaviour JumpSpriteBlueprint = null!;

    /// <summary>The words where a reward was collected.</summary>
    public SceneObject FadeSpriteBlueprint = null!;

    /// <summary>Plays where the player taps a reward.</summary>
    public ParticleSystem? HitBlueprint;

    /// <summary>Is heard at the same time.</summary>
    public string HitAudioGroupID = "";

    /// <summary>Seconds before the rewards jump.</summary>
    public float Delay;

    /// <summary>Seconds until those are collected that the player has left.</summary>
    public float TriggerAutomaticDelay = 3;

    /// <summary>Where the rewards land, and how far from one to the next.</summary>
    public Vector3 Center, Offset;

    /// <summary>The rewards land on the ground before their item, from however high they jump.</summary>
    public bool LandsOnGround;

    /// <summary>So many pictures at most fly for an amount that goes to its counter at once.</summary>
    public int MostFlying = 1;

    /// <summary>Sprays small pictures of each reward as it appears.</summary>
    public ParticleSystem? Burst;

    /// <summary>Definitions whose words have a colour of their own, the one at the same place of the other list.</summary>
    public int[] DefinitionIds = [];

    public Color32[] TextColors = [];

    public Color32 TextColorDefault = Color32.White;

    private readonly List<(TrajectoryBehaviour Sprite, RewardDefinition.RewardStruct Reward)> active = [];
    private readonly HashSet<TrajectoryBehaviour> collected = [];
    private IReadOnlyList<RewardDefinition.RewardStruct> rewards = [];
    private ScenicViewProxy facade = null!;

    /// <summary>Seconds until the last of so many rewards has reached its counter, if the player taps none.</summary>
    public float GetDuration(int rewards) => Delay + TriggerAutomaticDelay + ((rewards - 1) * SecondsBetween) + FlightSeconds;

    public void SetCustomData(ViewCustomDataSet data)
    {
        rewards = [.. (IEnumerable<RewardDefinition.RewardStruct>?)data.Need(this, "items", "items") ?? []];
        facade = (ScenicViewProxy)data.Need(this, "facade", "view proxy")!;
    }

    public void TriggerStart()
    {
        active.Clear();
        foreach (var reward in rewards)
            RewardCounter.Expect(reward.Definition.Asset);
        var (waiting, flying) = (rewards.Where(reward => !FliesAtOnce(reward)).ToList(), rewards.Where(FliesAtOnce).ToList());
        var ground = LandsOnGround ? new Vector3(0, -Position.Y / JumpSpriteBlueprint.Transform.Parent!.WorldScale.Y, 0) : default;
        for (int i = 0; i < waiting.Count; i++)
        {
            RewardCounter.Hold(waiting[i].Definition.Asset, Delay + TriggerAutomaticDelay);
            var sprite = Take(waiting[i]);
            sprite.TargetPositionMin = sprite.TargetPositionMax = ground + Center + (Offset * (i - ((waiting.Count - 1) / 2f)));
        }

        for (int i = 0; i < flying.Count; i++)
        {
            var sprite = Take(flying[i]);
            sprite.Transform.LocalPosition = Offset * (i - ((flying.Count - 1) / 2f));
            sprite.Object.SetActive(true);
            Collect(sprite, flying[i]);
            for (int copy = 1; copy < Math.Min(flying[i].TotalAmount, MostFlying); copy++)
                SendAfter(sprite, flying[i], copy * SecondsBetweenCopies);
        }

        ShowBurst();
        StartRoutine(Show());
    }

    public void TriggerEnd()
    {
    }

    public void OnSelected(Transform selectedObject)
    {
        var (sprite, reward) = active.Find(shown => shown.Sprite.Transform == selectedObject);
        if (sprite == null)
            return;

        Collect(sprite, reward);
        ShowHit(sprite.Transform.LocalPosition);
        if (HitAudioGroupID.Length > 0)
            facade.AudioManager.Play(HitAudioGroupID);
    }

    private static bool FliesAtOnce(RewardDefinition.RewardStruct reward) =>
        reward.Definition.Id is KnownIds.SoftCurrency or KnownIds.Experience or KnownIds.MaterialResource;

    private IEnumerator Show()
    {
        yield return new Wait(Delay);
        foreach (var (sprite, _) in active)
        {
            if (collected.Contains(sprite))
                continue;
            sprite.Object.SetActive(true);
            sprite.StartManually();
        }

        yield return new Wait(TriggerAutomaticDelay);
        while (active.Count > 0)
        {
            var (sprite, reward) = active[0];
            Collect(sprite, reward);
            active.RemoveAt(0);
            yield return new Wait(SecondsBetween);
        }
    }

    /// <summary>Sends the reward off, once for each sprite until the next reset.</summary>
    private void Collect(TrajectoryBehaviour sprite, RewardDefinition.RewardStruct reward)
    {
        if (!collected.Add(sprite))
            return;

        if (!FliesAtOnce(reward))
            RewardCounter.Hold(reward.Definition.Asset, 0);
        ShowWords(reward, sprite.Transform.LocalPosition);
        Fly(sprite, reward, 0);
    }

    /// <summary>One more picture of the same reward, which only flies.</summary>
    private void SendAfter(TrajectoryBehaviour first, RewardDefinition.RewardStruct reward, float delay)
    {
        var start = first.Transform.LocalPosition;
        var sprite = Take(reward);
        active.RemoveAt(active.Count - 1);
        collected.Add(sprite);
        sprite.Transform.LocalPosition = start + (new Vector3(Rnd.Range(-0.9f, 0), Rnd.Range(-0.2f, 0.5f), 0) * Offset.X);
        sprite.Object.SetActive(true);
        Fly(sprite, reward, delay);
    }

    private void ShowBurst()
    {
        // Experience is no thing that could be sprayed about.
        string[] pictures =
            [.. rewards.Where(reward => reward.Definition.Id != KnownIds.Experience).Select(reward => reward.Definition.Asset)];
        if (Burst == null || pictures.Length == 0)
            return;
        Burst.Sprites = pictures;
        Burst.Play();
    }

    private static void Fly(TrajectoryBehaviour sprite, RewardDefinition.RewardStruct reward, float delay)
    {
        SetWaiting(sprite, false);
        if (sprite.Object.Get<TweenScale>() is { } growth)
        {
            growth.Sample(1, finished: true);
            growth.Enabled = false;
        }

        if (Camera.Main is { } camera)
        {
            var target = camera.ViewportToWorld(new Vector3(RewardCounter.Find(reward.Definition.Asset), camera.Near));
            sprite.TargetPositionMin = sprite.TargetPositionMax =
                sprite.Transform.Parent!.ToLocal(target) with { Z = sprite.Transform.LocalPosition.Z };
        }

        // The counters are at the upper edge: a high arc would leave the screen.
        (sprite.Duration, sprite.AmplitudeMin, sprite.AmplitudeMax) = (FlightSeconds, 0.15f, 0.3f);
        sprite.StopAllRoutines();
        sprite.StartManually(delay, () => sprite.Object.SetActive(false));
    }

    private void ShowWords(RewardDefinition.RewardStruct reward, Vector3 place)
    {
        place.Y = LowerWords(place.Y);
        var words = TakeWords(place);
        if (words.GetBelow<UiLabel>(inactive: true) is not { } label)
            return;

        string name = facade.I18nManager.GetText(reward.Definition.LocalizationTag, reward.TotalAmount);
        // A Russian name would have to change its ending after a number.
        string text = facade.I18nManager.Language == "ru" ? $"{name}: {reward.TotalAmount}" : $"{reward.TotalAmount} {name}";
        label.Text = text.ToUpperInvariant();
        int color = Array.IndexOf(DefinitionIds, (int)reward.Definition.Id);
        label.Color = color >= 0 && color < TextColors.Length ? TextColors[color] : TextColorDefault;
        KeepInView(words.Transform, label);
    }

    /// <summary>Words that would run behind the side buttons or out of the view begin further to the left.</summary>
    private void KeepInView(Transform words, UiLabel label)
    {
        // Those of a thing beside the view stay at the thing.
        if (Camera.Main is not { } camera || Transform.Position.X > camera.ViewportToWorld(new Vector3(1, 0, 0)).X)
            return;

        float end = words.LocalPosition.X + label.Transform.LocalPosition.X + label.PrintedSize.X;
        float room = words.Parent!.ToLocal(camera.ViewportToWorld(new Vector3(SideButtons, 0, 0))).X;
        words.LocalPosition -= new Vector3(Math.Max(0, end - room), 0, 0);
    }

    private float LowerWords(float height)
    {
        // The words of a thing behind the counters or above the view stay at the thing.
        if (Camera.Main is not { } camera || FadeSpriteBlueprint.Transform.Parent is not { } parent
            || Transform.Position.Y - Position.Y > camera.ViewportToWorld(new Vector3(0, Counters, 0)).Y)
        {
            return height;
        }

        float crowded = HeightOf(CrowdedWords);
        return height <= crowded ? height : Math.Min(HeightOf(Counters) - Rise, crowded + ((height - crowded) * CrowdedShare));

        float HeightOf(float part) => parent.ToLocal(camera.ViewportToWorld(new Vector3(0, part, 0))).Y;
    }
}

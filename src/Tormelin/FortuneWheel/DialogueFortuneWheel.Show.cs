/*
 * Plays the window's show as a single routine: it waits for the coin and the splash, then presents
 * the prizes of the day and the gained rewards until neither is due. The bridge's AnimationRunning
 * flag is the lock, set in StartShow and released at the routine's end or by EndShow. Work is
 * handed over through arePossibleRewardsDue and the bridge's UnseenRewards, so what arrives during
 * a show is picked up by the same loop.
 */
using System.Collections;

namespace Tormelin;

/// <remarks>One routine shows in turn all that is due, and always ends by giving the window back to the player.</remarks>
public sealed partial class DialogueFortuneWheel
{
    private static readonly Wait Opening = new(0.2f), NextBubble = new(0.1f), Silence = new(0.5f), Admiring = new(1.5f);

    private readonly List<SceneObject> gainedPictures = [];
    private bool arePossibleRewardsDue;

    /// <summary>
    /// A call during a running show does nothing, and needs to do nothing, because the loop in Show
    /// looks for new work after each part.
    /// </summary>
    private void StartShow()
    {
        if (bridge is not { AnimationRunning: false })
            return;

        bridge.AnimationRunning = true;
        UpdateHint();
        StartRoutine(Show(bridge));
    }

    /// <summary>
    /// Clears up when the window is disabled in mid-show. A lock left set would make StartShow and
    /// the coin drop refuse from then on. Unseen rewards stay in the bridge for the next show.
    /// </summary>
    private void EndShow()
    {
        foreach (var picture in PossibleRewardsList)
            picture.Object.SetActive(false);
        RemoveGainedPictures();
        animationRunning = false;
        bridge?.AnimationRunning = false;
    }

    private IEnumerator Show(FortuneWheelBridge wheel)
    {
        // A coin that was just bought needs a moment to report that it flies.
        yield return Opening;
        while (animationRunning || SplashParticle is { Playing: true })
            yield return null;

        while (arePossibleRewardsDue || wheel.UnseenRewards.Count > 0)
        {
            // When both are due the prizes of the day come first, as their flag is tested first.
            foreach (var wait in arePossibleRewardsDue ? ShowPossibleRewards(wheel) : ShowGainedRewards(wheel.UnseenRewards))
                yield return wait;
        }

        wheel.AnimationRunning = false;
        UpdateHint();
    }

    private IEnumerable<Wait> ShowPossibleRewards(FortuneWheelBridge wheel)
    {
        // Cleared before the first wait, so a renewal during this part sets it again and leads to
        // another pass.
        arePossibleRewardsDue = false;
        foreach (var wait in SinkBubbles())
            yield return wait;

        var prizes = wheel.GetPossibleRewards();
        // The large prize stands in the middle.
        if (prizes is [var large, ..])
        {
            // With five prizes L, a, b, c, d, four remain after the removal, the index is (4 + 1)
            // / 2 = 2, and the order becomes a, b, L, c, d. The bridge builds a new list on each
            // call, so its own order is untouched.
            prizes.RemoveAt(0);
            prizes.Insert((prizes.Count + 1) / 2, large);
        }

        foreach (var picture in PossibleRewardsList)
            picture.Object.SetActive(false);
        // Zip ends with the shorter side; surplus pictures stay hidden from the loop above.
        foreach (var (picture, prize) in PossibleRewardsList.Zip(prizes))
        {
            picture.SetUp("", prize.Definition.GainDefinition!.Asset);
            picture.Object.SetActive(true);
            yield return Raise(picture);
        }
    }

    private IEnumerable<Wait> ShowGainedRewards(List<RewardDefinition.RewardStruct> gainedRewards)
    {
        foreach (var wait in SinkBubbles())
            yield return wait;
        if (RewardedParticle is { } sparks)
        {
            sparks.Play();
            yield return new Wait(sparks.Duration);
        }

        Facade.AudioManager.Play("wheel_reward");
        foreach (var (index, reward) in gainedRewards.Index())
        {
            var copy = ScenicUIHelper.CreateChild(RewardParentTransform.Object, ResourceRewardBlueprint);
            gainedPictures.Add(copy);
            var picture = copy.Get<FortuneWheelResourceReward>()!;
            picture.SetUp(FormattableString.Invariant($"+{reward.TotalAmount}"), reward.Definition.Asset);
            // Spreads the weights evenly from 0 to 1: three rewards get 0, 0.5 and 1. The lower
            // bound of 1 avoids dividing by zero for a single reward, which gets 0.
            picture.Animator?.SetWeight(1, index / Math.Max(1f, gainedRewards.Count - 1));
        }

        // This is the bridge's own list. There is no wait between the start of the loop and this
        // line, so no reward can be added in between and be cleared unseen.
        gainedRewards.Clear();
        yield return Admiring;
        // They fade while the bubbles return.
        foreach (var picture in PossibleRewardsList.Where(bubble => bubble.Object.ActiveSelf))
            yield return Raise(picture);
        RemoveGainedPictures();
    }

    /// <summary>
    /// Sunk bubbles stay active, which is how ShowGainedRewards finds them to raise again. Five
    /// bubbles take 5 × 0.1 + 0.5 = 1.0; with none shown there is no wait.
    /// </summary>
    private IEnumerable<Wait> SinkBubbles()
    {
        var shown = Array.FindAll(PossibleRewardsList, bubble => bubble.Object.ActiveSelf);
        foreach (var picture in shown)
        {
            picture.Animator?.Play("in");
            yield return NextBubble;
        }

        if (shown.Length > 0)
            yield return Silence;
    }

    private Wait Raise(FortuneWheelResourceReward picture)
    {
        picture.Animator?.Play("out");
        Facade.AudioManager.Play("wheel_tick");
        return NextBubble;
    }

    private void RemoveGainedPictures()
    {
        gainedPictures.ForEach(picture => picture.Destroy());
        gainedPictures.Clear();
    }
}

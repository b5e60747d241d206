using System.Collections;
using System.Numerics;
using static Vorn.Model.RewardDefinition;

namespace Tormelin;

/// <summary>Reveals a surprise: its cover spins like a coin, shows one picture after another, and stops on the reward.</summary>
public sealed class SpriteTradingPostUnhideEffect : SceneScript
{
    public UiSprite SpriteHidden = null!;

    public WidgetSprite SpritePublic = null!;

    /// <summary>In seconds: while it winds up, and while it runs down.</summary>
    public float IncreaseDuration = 5, DecreaseDuration = 2;

    public float MaxRotationPerSecond = 10, IncreasePowFactor = 2;

    /// <summary>Runs beside the reveal.</summary>
    public Tween Tweener = null!;

    /// <summary>What is seen while it spins. Without any the reward is shown at once.</summary>
    public string[] RandomSprites = [];

    /// <summary>Heard at the start, with each new picture, and at the end.</summary>
    public string StartAudioGroupID = "", TurnAudioGroupID = "", FinishAudioGroupID = "";

    private Routine? routine;

    /// <param name="reward">Without one it ends at once.</param>
    public void StartPlay(RewardStruct? reward)
    {
        StopPlay();
        if (reward is { } prize && RandomSprites.Length > 0 && Running)
            routine = StartRoutine(Reveal(prize));
        else
            ResetFinished(reward);
    }

    /// <summary>For developers: spins anew without a reward, and stops on any picture.</summary>
    public void Rehearse()
    {
        StopPlay();
        if (RandomSprites.Length > 0)
            routine = StartRoutine(Reveal(null));
    }

    /// <summary>The pictures stay as they are.</summary>
    public void StopPlay()
    {
        StopRoutine(routine);
        routine = null;
    }

    public void ResetFinished(RewardStruct? reward)
    {
        (SpriteHidden.Transform.LocalScale, SpritePublic.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        if (reward is { Definition.Asset: var asset })
            SpritePublic.SetContent(asset);
        Tweener.Enabled = false;
        Tweener.Reset();
        Tweener.Sample(1, finished: true);
    }

    private static void Sound(string group)
    {
        if (group.Length > 0)
            AudioPlayer.Current?.Play(group);
    }

    private IEnumerator Reveal(RewardStruct? reward)
    {
        float whole = IncreaseDuration + DecreaseDuration, last = 1;
        int pictures = 0;
        bool isUncovered = false;
        Tweener.Reset();
        Tweener.Forward();
        Sound(StartAudioGroupID);
        for (float time = 0; time < whole; time += Time.Delta)
        {
            float wound = time < IncreaseDuration ? time / IncreaseDuration : (whole - time) / DecreaseDuration;
            float width = MathF.Cos(MathF.Tau * ((MathF.Pow(wound, IncreasePowFactor) * MaxRotationPerSecond) - (time / whole)));
            if (width * last < 0)
            {
                isUncovered = true;
                SpritePublic.SetContent(time > IncreaseDuration && reward is { } prize
                    ? prize.Definition.Asset
                    : RandomSprites[++pictures % RandomSprites.Length]);
                Sound(TurnAudioGroupID);
            }

            last = width;
            SpriteHidden.Transform.LocalScale = new(width < 0 || isUncovered ? 0 : width, 1, 1);
            SpritePublic.Transform.LocalScale = new(width, 1, 1);
            yield return null;
        }

        Sound(FinishAudioGroupID);
        ResetFinished(reward);
    }
}

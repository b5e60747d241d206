namespace Vorn.Scenic;

/// <summary>Tells others what the clips on its object report. Clips call its methods by name.</summary>
public class ScenicAnimatorObserver : SceneScript
{
    public event Action? AnimationStartedEvent;

    public event Action? AnimationReadyEvent;

    public event Action<string>? CustomEvent;

    public Animator? ObservedAnimator => Object.Get<Animator>();

    public bool AnimationRunning { get; private set; }

    /// <summary>Plays the state from its beginning, even if it is playing.</summary>
    public void PlayAnimation(string animationName)
    {
        if (ObservedAnimator is not { } animator)
            return;

        Object.SetActive(false);
        Object.SetActive(true);
        animator.Play(animationName);
    }

    public virtual void AnimationStarted()
    {
        AnimationRunning = true;
        AnimationStartedEvent?.Invoke();
    }

    public virtual void AnimationReady()
    {
        AnimationRunning = false;
        AnimationReadyEvent?.Invoke();
    }

    public virtual void AnimationCustomEvent(string eventName) => CustomEvent?.Invoke(eventName);
}

namespace Tormelin;

/// <summary>Waits until a change of the resources finds the player with enough experience: once in a run at most.</summary>
/// <typeparam name="T">The concrete mediator class.</typeparam>
public abstract class ExperienceMediatorBase<T>(long triggerLimitXp) : ScenicMediator<T>
{
    private bool isWaiting;

    public override void HandleNotification(IViewNotification notification)
    {
        if (!isWaiting || notification is not UserUpdateItemValueNotification update
            || Facade.ItemManager.Resources.GetStock(KnownIds.Experience) < triggerLimitXp
            || !update.AffectedItemTypes.Contains(typeof(ResourceItem)))
        {
            return;
        }

        // Further notifications of this frame are on their way already.
        isWaiting = false;
        View.RemoveObserver(UserUpdateItemValueNotification.ID, this);
        OnExperienceReached();
    }

    protected void AwaitExperience()
    {
        isWaiting = true;
        View.RegisterObserver(this, [UserUpdateItemValueNotification.ID]);
    }

    protected abstract void OnExperienceReached();
}

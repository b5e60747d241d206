namespace Vorn.Scenic;

/// <summary>Does something when the button on its object is clicked.</summary>
public abstract class ButtonTriggerableBase : RefreshableBase
{
    /// <summary>The click.</summary>
    public abstract void Trigger();

    protected override void OnPreloadComplete()
    {
    }

    protected override void OnInitialize() => Object.Get<UiButton>()?.Clicked.Add(Trigger);
}

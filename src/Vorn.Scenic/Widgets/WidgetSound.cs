namespace Vorn.Scenic;

/// <summary>Lets a widget be heard.</summary>
public sealed class WidgetSound : RefreshableBase, IPointer
{
    public string AudioGroupID = "";

    public TriggerType Trigger;

    public enum TriggerType
    {
        OnClick = 0,
        OnMouseOver = 1,
        OnMouseOut = 2,
        OnPress = 3,
        OnRelease = 4,
    }

    void IPointer.OnClick() => Play(TriggerType.OnClick);

    void IPointer.OnHover(bool over) => Play(over ? TriggerType.OnMouseOver : TriggerType.OnMouseOut);

    void IPointer.OnPress(bool down) => Play(down ? TriggerType.OnPress : TriggerType.OnRelease);

    protected override void OnPreloadComplete()
    {
    }

    private void Play(TriggerType happened)
    {
        if (happened == Trigger && ParentContent is { HasFacade: true } dialogue)
            dialogue.Facade.AudioManager.Play(AudioGroupID);
    }
}

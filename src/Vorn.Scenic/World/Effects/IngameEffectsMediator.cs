namespace Vorn.Scenic;

/// <summary>Plays the effects that others ask for.</summary>
public sealed class IngameEffectsMediator(Func<IScenicModuleMediator, IngameEffectsViewComponent> viewComponentDelegate)
    : ScenicMediator<IngameEffectsMediator>
{
    private IngameEffectsViewComponent viewComponent = null!;

    public override void OnRegister() =>
        View.RegisterObserver(this, [IngameEffectOneShotItemNotification.ID, ScenicDisplayObjectChangedNotification.ID]);

    public override void Load()
    {
        viewComponent = viewComponentDelegate(this);
        OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ScenicDisplayObjectChangedNotification changed)
            viewComponent.HandleDisplayObjectChanged(changed.Item, changed.DisplayObject);
        else if (notification is IngameEffectOneShotItemNotification effect)
            viewComponent.OneShotItemEffect(effect.ParentItem, effect.Data, effect.Asset, effect.Id, effect.Offset, effect.Alignment);
    }
}

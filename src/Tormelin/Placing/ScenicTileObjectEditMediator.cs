namespace Tormelin;

/// <summary>The mode in which one thing at a time is lifted. What the player chooses goes to its tree, which decides.</summary>
public sealed class ScenicTileObjectEditMediator(
    Func<ScenicTileObjectEditMediator, ScenicTileObjectEditViewComponent> tileObjectsEditComponentDelegate)
    : ScenicMediator<ScenicTileObjectEditMediator>
{
    private static readonly string[] HiddenLayers = ["IngameIcon", "TileObjectSprite", "Character"];

    private ScenicTileObjectEditViewComponent? component;
    private bool isActive;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ScenicTileObjectEditEnableNotification.ID,
        ScenicTileObjectEditDisableNotification.ID,
        ScenicTileObjectEditSetItemNotification.ID,
        ScenicTileObjectEditItemFinishedNotification.ID,
    ]);

    public override void Load()
    {
        component = tileObjectsEditComponentDelegate(this);
        component.Load("UI/hud_move_interact_functions");
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ScenicTileObjectEditEnableNotification when !isActive:
                Enable(true);
                break;
            case ScenicTileObjectEditDisableNotification when isActive:
                component?.CleanupItem();
                Enable(false);
                break;
            case ScenicTileObjectEditSetItemNotification lifted when isActive:
                component?.SetItem(lifted.Item, lifted.Options, lifted.Repeated);
                break;
            // The next thing may have been lifted already.
            case ScenicTileObjectEditItemFinishedNotification finished when finished.Item?.Equals(component?.Item) != false:
                component?.CleanupItem();
                break;
        }
    }

    public void OnConfirm(int tileX, int tileZ, byte rotation) =>
        Fire(new TileObjectPlaceEvent(Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!, tileX, tileZ, rotation));

    public void OnCancel() => Fire(new CancelEvent());

    public void OnDestruct() => OpenOption(ViewEventAction.Destruct);

    public void OnInventory() => OpenOption(ViewEventAction.Inventory);

    private void Fire(Common.Tree.IBehaviourTreeEvent evt) =>
        View.SendNotification(new ScenicTileObjectFireEventNotification { Item = component!.Item!, BehaviourTreeEvent = evt });

    private void OpenOption(ViewEventAction action) =>
        View.SendNotification(new ScenicTileObjectOptionOpenNotification { Item = component!.Item!, Action = action });

    private void Enable(bool enable)
    {
        isActive = enable;
        component?.EnableGrid(enable);
        Facade.WindowManager.FindElement("popup_upper")?.SetActive(!enable);
        foreach (string layer in HiddenLayers)
            Facade.CameraManager.EnableLayer(layer, !enable);
    }
}

namespace Tormelin;

/// <summary>Binds the switches below to a setting that is on or off.</summary>
public sealed class DialogueSettingToggleContainer : DialogueBase
{
    public Setting SettingItem;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        bool isOn = facade.SettingManager.GetValue(SettingItem) is true;
        foreach (var toggle in Object.GetAllBelow<UiToggle>(inactive: true))
            toggle.Value = isOn;
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    protected override void OnCreate()
    {
        foreach (var toggle in Object.GetAllBelow<UiToggle>(inactive: true))
            toggle.Changed.Add(() => Facade.SettingManager.SetValue(SettingItem, toggle.Value));
    }
}

using static Vorn.Model.ItemManager;

namespace Vorn.Scenic;

/// <summary>
/// Through it the whole view side reaches the managers of the game. It also keeps the values current that every text may
/// show: the player's stocks and his contact id.
/// </summary>
public sealed class ScenicViewProxy : ViewProxy
{
    public ScenicResourceManager ResourceManager { get; set; } = null!;

    public SettingManager SettingManager { get; set; } = null!;

    public IScenicAudioManager AudioManager { get; set; } = null!;

    public ScenicWindowManager WindowManager { get; set; } = null!;

    public ScenicRepresentationManager RepresentationManager { get; } = new();

    public ScenicCameraManager CameraManager { get; set; } = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        UpdateAllResources();
        SettingManager.AfterUpdate += UpdateSettingsPlaceholders;
        UpdateSettingsPlaceholders(Setting.ContactId, null);
    }

    public override void OnRemove()
    {
        SettingManager.AfterUpdate -= UpdateSettingsPlaceholders;
        base.OnRemove();
    }

    public override void HasStarted()
    {
        UpdateAllResources();
        base.HasStarted();
    }

    protected override void OnItemManagerUpdateValue(NotifyEventArgs args)
    {
        if (args is { Property: Property.ResourceStockAmount, SourceItem: ResourceItem resource, Value: long stock })
            UpdateResourcePlaceholders(resource.Definition, stock);
    }

    protected override void OnItemManagerAddEntry(NotifyEventArgs args)
    {
    }

    protected override void OnItemManagerRemoveEntry(NotifyEventArgs args)
    {
    }

    private void UpdateAllResources()
    {
        foreach (var resource in DefinitionManager.Resources.Entries)
            UpdateResourcePlaceholders(resource, ItemManager.Resources.GetStock(resource));
    }

    private void UpdateResourcePlaceholders(RootDefinition resource, long stock)
    {
        if (resource.Asset.Length > 0)
            I18nManager.GlobalPlaceholders["resource." + resource.Asset] = stock;
    }

    private void UpdateSettingsPlaceholders(Setting affectedSetting, object? previousValue)
    {
        if (affectedSetting == Setting.ContactId)
            I18nManager.GlobalPlaceholders["settings.contactid"] = SettingManager.GetValue(Setting.ContactId);
    }
}

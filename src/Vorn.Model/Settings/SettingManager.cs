using static Vorn.Model.SettingItem.SettingScope;

namespace Vorn.Model;

/// <summary>
/// What the player set, and what the game notes about this device beside the save. Changes are written at once and kept
/// for good with the next save. Other threads queue their values; the shell applies them once per frame.
/// </summary>
public sealed class SettingManager
{
    /// <summary>In the order in which they are loaded and listed.</summary>
    private static readonly SettingItem[] settingItems =
    [
        new(Setting.AudioMusicToggle, Local, true),
        new(Setting.AudioMusicVolume, Local, 1f),
        new(Setting.AudioEffectsToggle, Local, true),
        new(Setting.AudioEffectsVolume, Local, 1f),
        new(Setting.Locale, Local, ""),
        new(Setting.AnimationToggle, Local, true),
        new(Setting.GeoCountryCode, Local, ""),
        new(Setting.InstallReferrer, Local, ""),
        new(Setting.AppleCloudToggle, Local, false),
        new(Setting.AppleCloudIdentifier, Local, ""),
        new(Setting.GoogleCloudToggle, Local, false),
        new(Setting.GoogleCloudIdentifier, Local, ""),
        new(Setting.SocialFacebookConnected, Local, false),
        new(Setting.SocialGooglePlusConnected, Local, false),
        new(Setting.DeviceTracked, Local, false),
        new(Setting.LastProgressSaved, Local, 0L),
        new(Setting.GoogleCloudLoggedIn, Session, false),
        new(Setting.AppleCloudLoggedIn, Session, false),
        new(Setting.LastProgressSavedRemote, Global, 0L),
        new(Setting.ContactId, Global, ""),
        new(Setting.AccountId, Global, ""),
        new(Setting.LarkspillCode, Global, ""),
        new(Setting.ApplicationRated, Global, false),
        new(Setting.MarketPlaceOffers, Global, "", "_Market_Offers"),
        new(Setting.GoogleCloudSaveHintDisplayed, Global, false),
        new(Setting.FyberLastTransactionId, Global, ""),
    ];

    private static readonly Dictionary<Setting, SettingItem> itemsById = settingItems.ToDictionary(item => item.Setting);

    private readonly ISettingIO[] settingIos;
    private readonly Dictionary<SettingItem, object> settingsValues = [];
    private readonly OrderedDictionary<SettingItem, object?> settingsQueue = [];
    private readonly List<Setting> pendingSettings = [];
    private readonly Lock syncRoot = new();

    // Always taken before the other one.
    private readonly Lock queueSyncRoot = new();
    private volatile bool hasQueued;
    private bool saveQueue;

    /// <summary>Of several places the last one that holds a value counts.</summary>
    public SettingManager(params ISettingIO[] settingIos)
    {
        this.settingIos = settingIos;
        foreach (var item in settingItems)
        {
            string? stored = item.Scope == Session
                ? null
                : settingIos.Select(io => io.GetSetting(item.Key)).LastOrDefault(text => text.Length > 0);
            settingsValues[item] = item.Read(stored);
        }
    }

    /// <summary>Called with the setting and its value before.</summary>
    public event Action<Setting, object?>? AfterUpdate;

    /// <summary>Called with all settings that were changed since the start.</summary>
    public event Action<IReadOnlyCollection<Setting>>? AfterSave;

    /// <summary>A value of the setting's own type.</summary>
    public object? GetValue(Setting setting)
    {
        if (!itemsById.TryGetValue(setting, out var item))
            return null;

        lock (syncRoot)
            return settingsValues[item];
    }

    public bool IsDefault(Setting setting) => IsDefault(setting, out _);

    public bool IsDefault(Setting setting, out object? value)
    {
        value = GetValue(setting);
        return value is null || value.Equals(itemsById[setting].DefaultValue);
    }

    /// <summary>Without a value the setting gets its default. Only for the main thread.</summary>
    public void SetValue(Setting setting, object? value)
    {
        if (itemsById.TryGetValue(setting, out var item))
            SetValue(item, value);
    }

    /// <summary>Sets the value in the next frame; the last one queued for a setting counts.</summary>
    public void EnqueueValue(Setting setting, object? value)
    {
        if (!itemsById.TryGetValue(setting, out var item))
            return;

        lock (queueSyncRoot)
        {
            settingsQueue[item] = value;
            hasQueued = true;
        }
    }

    /// <summary>Saves together with the next values from the queue.</summary>
    public void EnqueueSave()
    {
        lock (queueSyncRoot)
            saveQueue = true;
    }

    /// <returns>Whether there was anything to do.</returns>
    public bool FlushQueue()
    {
        if (!hasQueued)
            return false;

        lock (queueSyncRoot)
        {
            var values = settingsQueue.ToArray();
            bool save = saveQueue;
            settingsQueue.Clear();
            saveQueue = hasQueued = false;
            foreach (var (item, value) in values)
                SetValue(item, value);
            if (save)
                Save();
            return true;
        }
    }

    public void Save()
    {
        lock (syncRoot)
        {
            if (pendingSettings.Count == 0)
                return;

            foreach (var io in settingIos)
                io.Save();
            AfterSave?.Invoke(pendingSettings.AsReadOnly());
        }
    }

    public IReadOnlyList<Setting> GetGlobalSettings() =>
        [.. settingsValues.Keys.Where(item => item.Scope == Global).Select(item => item.Setting)];

    public void ResetGlobalSettings()
    {
        foreach (var setting in GetGlobalSettings())
            SetValue(setting, null);
    }

    private void SetValue(SettingItem item, object? value)
    {
        object previous, next = item.Read(value);
        lock (syncRoot)
        {
            previous = settingsValues[item];
            settingsValues[item] = next;
            if (item.Scope != Session)
            {
                foreach (var io in settingIos)
                    io.SetSetting(item.Key, SettingItem.ToText(next));
            }

            if (!pendingSettings.Contains(item.Setting))
                pendingSettings.Add(item.Setting);
        }

        AfterUpdate?.Invoke(item.Setting, previous);
    }
}

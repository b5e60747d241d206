namespace Vorn.Scenic;

/// <summary>Keeps settings among the preferences of this installation.</summary>
public sealed class ScenicKeystashSettingIO : ISettingIO
{
    public bool SetSetting(string key, string value)
    {
        Preferences.Set(key, value);
        return true;
    }

    public string GetSetting(string key) => Preferences.Get(key);

    public bool Save() => Preferences.Save();

    /// <summary>Also forgets what else is known about this installation.</summary>
    public void ClearAll() => Preferences.Clear();
}

namespace Vorn.Model;

/// <summary>Where settings are kept between two runs.</summary>
public interface ISettingIO
{
    bool SetSetting(string key, string value);

    /// <summary>Empty when nothing is stored.</summary>
    string GetSetting(string key);

    /// <summary>Makes all that was set last.</summary>
    bool Save();

    void ClearAll();
}

using Common.Serialization;

namespace Vorn.Scenic;

/// <remarks>Outside services get their section here together with the code that talks to them.</remarks>
public sealed partial class Config
{
    public sealed class PluginsConfig
    {
        [Property("ironsource")] public IronSourceConfig IronSource = new();
        [Property("larkspill")] public SwitchConfig Larkspill = new();
        [Property("facebook")] public FacebookConfig Facebook = new();
        [Property("dravonet")] public SwitchConfig Dravonet = new();
    }

    /// <summary>Films that pay the player.</summary>
    public sealed class IronSourceConfig : SwitchConfig
    {
        [Property("appid")] public string AppId = "";
    }

    public sealed class FacebookConfig : SwitchConfig
    {
        [Property("appid")] public string AppId = "";
        [Property("appurl")] public string AppUrl = "";
        [Property("iconurl")] public string IconUrl = "";
    }
}

namespace Tormelin;

/// <remarks>The options and the pages that they lead to.</remarks>
internal sealed partial class Initializer
{
    private ScenicPopupSettingMediator CreateSettingMediator()
    {
        var config = loader.Config;
        var setup = new ScenicPopupSettingViewComponent.Setup(
            UseImprint: Config.RuntimePackage is Packages.AmazonHollenbrook or Packages.AppleOrmsgate,
            DisableGoogleLogin: cloud is null || config.Google.GameServices.ApplicationId.Length == 0);
        return new(
            InLanguage(config.Online.Web.MobileSupportPage),
            InLanguage(config.Online.Web.PrivacyPolicyPage),
            config.Google.GameServices.Storage.StartPrompt || config.Apple.Cloud.StartPrompt,
            facade => new ScenicPopupSettingViewComponent(facade, setup, "UI/popup_setting_game"),
            facade => facade.SettingManager.GetValue(Setting.GoogleCloudToggle) is not true
                && facade.DefinitionManager.Requirements[KnownIds.CloudMayBeOffered]?.IsFulfilled(facade.ItemManager) == true,
            CloudRegisterRequest,
            loader.ViewUpdateHandler);
    }

    private string InLanguage(string address) => address.Replace("{0}", loader.I18nManager.Language, StringComparison.Ordinal);
}

namespace Vorn.Model;

/// <summary>The numbers are the keys in storage and in saves.</summary>
public enum Setting
{
    AudioMusicToggle = 100,
    AudioMusicVolume = 101,
    AudioEffectsToggle = 200,
    AudioEffectsVolume = 201,

    /// <summary>Empty means that of the device.</summary>
    Locale = 300,
    AnimationToggle = 500,
    GeoCountryCode = 700,
    ContactId = 800,
    AccountId = 1000,
    InstallReferrer = 1200,
    LarkspillCode = 1400,
    SocialFacebookConnected = 2000,
    SocialGooglePlusConnected = 2001,
    DeviceTracked = 3000,
    ApplicationRated = 3001,

    /// <summary>The market's stalls, as JSON.</summary>
    MarketPlaceOffers = 4000,

    /// <summary>In ticks, UTC.</summary>
    LastProgressSavedRemote = 4500,

    /// <summary>The number of the last save on this computer.</summary>
    LastProgressSaved = 4501,

    /// <summary>Only in saves: the visits that are in the castle.</summary>
    ProgressHistory = 4502,
    GoogleCloudToggle = 5001,
    GoogleCloudIdentifier = 5002,
    GoogleCloudLoggedIn = 5003,
    GoogleCloudSaveHintDisplayed = 5004,
    AppleCloudToggle = 5011,
    AppleCloudIdentifier = 5012,
    AppleCloudLoggedIn = 5013,
    FyberLastTransactionId = 5021,
}

namespace Vorn.Scenic;

/// <summary>What a button of the main screen does with its parameters.</summary>
public enum HudEvent
{
    None = 0,

    /// <summary>Shop.</summary>
    OpenShopPopup = 1,

    /// <summary>Quest book.</summary>
    OpenQuestBook = 2,

    /// <summary>Shop, category.</summary>
    OpenShopPopupCategory = 3,

    /// <summary>Window of the settings.</summary>
    OpenOptions = 4,

    /// <summary>Storages.</summary>
    OpenInventory = 5,

    /// <summary>Address; without one the game's own page.</summary>
    OpenWeb = 6,
    OpenHelp = 7,
    ActionSave = 8,
}

/*
 * Tells the player about earned gems, failed films and offer walls, by toasts or by a prompt with
 * one button. DisplayOfferWallInfo reads a stored flag and opens the hint through OpenHint; the
 * answer to that hint sets the flag through Remember, so later calls show nothing.
 */
namespace Tormelin;

/// <summary>What the player is told about films and offer walls.</summary>
internal static class AdvertisementMessages
{
    /// <summary>One explanation serves all offer walls.</summary>
    private const string KeyDisplayedOfferWallInfo = "sp_displayed_offer_wall_info";

    public static void Congratulate(ScenicViewProxy facade, long gems)
    {
        var texts = facade.I18nManager;
        // The amount goes into the lookup of the name too, so the wording can follow the number.
        string name = texts.GetText(facade.DefinitionManager.Resources[KnownIds.HardCurrency]!.LocalizationTag, gems);
        Dialogs.ShowToast(texts.GetFormatted("toast_film_earned", new() { { "amount", gems }, { "name", name } }), isLong: true);
        facade.AudioManager.Play("harvest_pearl");
    }

    public static void Apologise(ScenicViewProxy facade) =>
        Dialogs.ShowToast(facade.I18nManager.GetText("toast_film_failed"), isLong: true);

    public static void DisplayOfferWallInfo(ScenicViewProxy facade, string messageTag)
    {
        // The flag is written in the answer and not on opening, so a hint that was never answered
        // comes again. A different messageTag does not bring it back, since the key is the same.
        if (Preferences.Get(KeyDisplayedOfferWallInfo, 0) == 0)
            OpenHint(facade, "popup_fyber_offerwall_title", messageTag, _ => Remember(KeyDisplayedOfferWallInfo));
    }

    /// <param name="answered">Its only button gives <see cref="ViewEventAction.Cancel"/>.</param>
    public static void OpenHint(ScenicViewProxy facade, string titleTag, string messageTag, Action<ViewEventAction> answered)
    {
        // The entries are added to this new object and not to the shared Empty.
        var placeholders = new I18nPlaceholders(I18nPlaceholders.Empty)
        {
            { "title", facade.I18nManager.GetFormatted(titleTag) },
            { "message", facade.I18nManager.GetFormatted(messageTag) },
            { "button_cancel", facade.I18nManager.GetFormatted("ui_button_apply") },
        };
        var settings = new ScenicUISimpleViewComponent.Settings(
            I18NPlaceholders: placeholders, Callback: (_, arguments) => answered(arguments.Event), Buttons: [new("icon_checked04")]);
        facade.View.SendNotification(
            new ScenicOpenPromptNotification(new ScenicUISimpleViewComponent(facade, "popup_prompt_generic_cancel_no_icon", settings)));
    }

    public static void Remember(string hintKey)
    {
        Preferences.Set(hintKey, 1);
        // Saved at once, so the hint stays away even if the game is stopped soon after.
        Preferences.Save();
    }
}

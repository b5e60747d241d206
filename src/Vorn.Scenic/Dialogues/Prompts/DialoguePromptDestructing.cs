namespace Vorn.Scenic;

/// <summary>
/// Shows a thing and what it costs to tear it down, with "name" what it is and with "timer_seconds" how long it takes.
/// Only what grows or lies on the land by itself has a "wild_description".
/// </summary>
public sealed class DialoguePromptDestructing : DialoguePromptPurchase
{
    protected override void Prepare()
    {
        if (OfferOwner is TileObjectItem tileObject)
        {
            I18nPlaceholders["name"] = Facade.I18nManager.GetText(tileObject.Definition.LocalizationTag);
            I18nPlaceholders["timer_seconds"] = (int)tileObject.Definition.DestructTimeDuration;
            I18nPlaceholders["wild_description"] = tileObject.Definition.Family == Family.IdleBuildingEnvironmentDefault
                ? $"{tileObject.Definition.LocalizationTag}_description".ToI18nPlaceholder()
                : null;
            QueueAll<DialogueDefinitionIconContainer>(icon => icon.SetDefinition(tileObject.Definition));
        }

        base.Prepare();
    }
}

namespace Vorn.Scenic;

/// <summary>Shows what it costs to tear something down, with "name" what it is and with "timer_seconds" how long it takes.</summary>
public sealed class DialoguePromptDestructing : DialoguePromptPurchase
{
    protected override void Prepare()
    {
        if (OfferOwner is TileObjectItem tileObject)
        {
            I18nPlaceholders["name"] = Facade.I18nManager.GetText(tileObject.Definition.LocalizationTag);
            I18nPlaceholders["timer_seconds"] = (int)tileObject.Definition.DestructTimeDuration;
            QueueAll<DialogueDefinitionIconContainer>(picture => picture.SetDefinition(tileObject.Definition));
        }

        base.Prepare();
    }
}

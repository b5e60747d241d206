namespace Vorn.Scenic;

/// <summary>Shows what it costs to tear something down, and with "timer_seconds" how long it takes.</summary>
public sealed class DialoguePromptDestructing : DialoguePromptPurchase
{
    protected override void Prepare()
    {
        if (OfferOwner is TileObjectItem tileObject)
            I18nPlaceholders["timer_seconds"] = (int)tileObject.Definition.DestructTimeDuration;
        base.Prepare();
    }
}

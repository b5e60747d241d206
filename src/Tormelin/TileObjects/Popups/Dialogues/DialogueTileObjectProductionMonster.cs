namespace Tormelin;

/// <summary>A building at work whose next level's price stands in lists, line by line, beside what the player has.</summary>
public sealed class DialogueTileObjectProductionMonster : DialogueTileObjectProduction
{
    public DialogueBase[] UpgradeOfferItemsContainers = [];

    protected override void Collect()
    {
        base.Collect();
        SetupContainers(UpgradeOfferItemsContainers, UpgradeOfferItems, InvoiceOfferItems);
    }

    protected override void CreateContent() => PendingLoadContent.AddRange(UpgradeOfferItemsContainers);
}

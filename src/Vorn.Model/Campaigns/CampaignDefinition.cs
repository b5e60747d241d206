namespace Vorn.Model;

/// <summary>A timed event or promotion. It runs while the player owns an item of it and its requirements hold.</summary>
public class CampaignDefinition : RootDefinition
{
    public bool IsFinished(ItemManager itemManager) => !FulfilsAllRequirements(itemManager);

    public bool IsRunning(ItemManager itemManager) =>
        itemManager.Campaigns.GetEntryByDefinition(Id) is not null && !IsFinished(itemManager);
}

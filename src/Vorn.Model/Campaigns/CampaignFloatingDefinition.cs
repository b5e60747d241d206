namespace Vorn.Model;

/// <summary>A campaign that is forgotten when the game ends.</summary>
public sealed class CampaignFloatingDefinition : CampaignDefinition;

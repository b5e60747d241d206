/*
 * Ties each kind of definition to the number of its data file. Edition groups by these values and
 * casts them into the path, so changing one moves its definitions to another file.
 */
namespace ContentTool;

/// <summary>The file of a definition. Its number is the file's name.</summary>
internal enum Group
{
    Resource = 3,
    IdleBuilding = 5,
    Repository = 6,
    Category = 7,
    Reward = 8,
    Charge = 9,
    Requirement = 10,
    Booster = 11,
    Street = 12,
    Shop = 13,
    Offer = 14,
    Site = 15,
    Playfield = 17,
    User = 20,
    Zone = 21,
    Quest = 39,
    Task = 40,
    Artifact = 50,
    Character = 51,
    HarvestBuilding = 53,
    Campaign = 54,
    FloatingCampaign = 55,
    Probability = 56,
    Demand = 58,
    DemandOffer = 59,
    Widget = 60,
    Timer = 61,
}

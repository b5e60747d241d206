namespace Tormelin;

/// <remarks>Here: the definitions that the steps point at, by their numbers in assets/Definitions/ids.txt.</remarks>
public abstract partial class TutorialStepBase
{
    public enum QuestDefinitionId
    {
        None = 0,
        FirstLight = 4452,
        TutorialMarketPlace = (int)KnownIds.SixStalls,
    }

    /// <summary>Of the shop.</summary>
    public enum CategoryDefinitionId
    {
        None = 0,
        Production = 7261,
        ProductionMaterials = 109,
        ProductionProducts = 7260,

        /// <summary>The homes.</summary>
        Industrial = 103,
        Decoration = 105,
        Crafting = 5505,
    }

    public enum TargetDefinitionId
    {
        /// <summary>Whatever the step's categories sell.</summary>
        All = -1,
        None = 0,
        Cabin = 178,
        CabinLevel2 = 1609,

        /// <summary>The sawpit.</summary>
        ClayPit = 1569,
        MarketPlace = (int)KnownIds.MarketPlace,
        OrkShop = MarketPlace,

        /// <summary>The deed.</summary>
        ArtifactCertificateNo05 = 3444,
        Income01Story = 4473,
        ACabinStory = 4434,
        Path = 1575,
        Shroom01 = 26,
        Hedge = 3735,
        Fence = 21,
        KeepOffSign = 118,

        /// <summary>The singing shell.</summary>
        DragonSkeletonPremium = 114,
        Flowers01 = 5296,

        /// <summary>The castle as the player finds it.</summary>
        CastleTutorial02 = 4121,
        SwampCottage = 3840,
        SwampCottageLevel2 = (int)KnownIds.SwampCottage,
        WizardTower = 3845,
        WizardTowerLevel2 = (int)KnownIds.WizardTower,
        GoblinMainBuildingBuildingSite01 = (int)KnownIds.MossSite,
        GoblinMainBuildingBuildingSite02 = 5513,
        GoblinMainBuildingLevel1 = 5425,
        Farm = 5767,
        FarmLevel2 = 5768,
        Cistern = 5832,
        CisternLevel2 = 5814,
        Bakery01 = 5506,
        BoxTrasure01 = 4769,
        BoxTrasure02 = 4771,
        BoxTrasure03 = 4773,
        BoxTrasure04 = 4774,
        BoxTrasure05 = 4775,
        BoxTrasure06 = 4776,
        BoxTrasure07 = 4781,
        BoxTrasure08 = 4796,
        BoxTrasure09 = 4797,
        BoxTrasure10 = 4799,
        BoxTrasure11 = 4803,
    }
}

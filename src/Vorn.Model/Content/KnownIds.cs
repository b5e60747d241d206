namespace Vorn.Model;

/// <summary>Definitions that the rules name.</summary>
public static class KnownIds
{
    /// <summary>Coins.</summary>
    public const uint SoftCurrency = 12;

    /// <summary>Gems.</summary>
    public const uint HardCurrency = 13;

    /// <summary>Tells how far the player has come.</summary>
    public const uint Experience = 14;

    /// <summary>Timber.</summary>
    public const uint MaterialResource = 17;
    public const uint PlayerLevel = 100;

    /// <summary>The island. A sound world has one at most.</summary>
    public const uint Playfield = 110;

    /// <summary>Without it some shops sell nothing.</summary>
    public const uint MarketLicense = 5655;

    /// <summary>Sells the <see cref="MarketLicense"/>.</summary>
    public const uint MerchantHouse = 5620;

    /// <summary>Resources of this category are sold in a part of the shop of their own.</summary>
    public const uint SoldByCategory = 9117;

    /// <summary>Turns the first castle into the next one.</summary>
    public const uint FirstCastleUpgrade = 4125;
    public const uint MarketPlace = 5185;

    /// <summary>Owns the offers from which the market's stalls are filled.</summary>
    public const uint MarketStalls = 7677;

    /// <summary>The offer that ends a stall's wait.</summary>
    public const uint MarketStallBoost = 7799;

    /// <summary>Counts the stalls that were bought.</summary>
    public const uint MarketStallCounter = 7882;

    /// <summary>Offers of the shop that open a wall of films.</summary>
    public const uint OfferWall = 5310, SecondOfferWall = 8052;

    /// <summary>Count the visits to the <see cref="OfferWall"/>, and the films that hurried a building.</summary>
    public const uint OfferWallCounter = 9129, VideoBoostCounter = 10734;

    /// <summary>News that allow the film button, and something short before its film.</summary>
    public const uint VideoCampaign = 9175, InterstitialCampaign = 9681;
    public const uint CinemaReward = 8082;

    /// <summary>The booster of rents: its time, the offer of its points, and the news that announces it.</summary>
    public const uint HarvestBoostTimer = 10698, HarvestBoostOffer = 10700, HarvestBoostCampaign = 10701;

    /// <summary>One stall always sells them.</summary>
    public const uint Pearls = 6357;
    public const uint WizardTower = 5314;
    public const uint SwampCottage = 5349;

    /// <summary>The hill as the player finds it.</summary>
    public const uint MossSite = 195;

    public const uint LighthouseFoundation = 8729;
    public const uint LighthouseFirstStorey = 8736;
    public const uint LighthouseLastStorey = 8714;

    /// <summary>An offer that repairs a broken building at once when the player can pay it.</summary>
    public const uint AutomaticRepair = 9275;

    /// <summary>Counts the breakdowns of all buildings.</summary>
    public const uint Breakdowns = 9283;

    /// <summary>From which the lines of customers' orders are made.</summary>
    public const uint DemandOffer = 9365;

    /// <summary>The surprises for a served order.</summary>
    public const uint GreenGlass = 9433, WhiteGlass = 9434, RedGlass = 9435;

    /// <summary>The order that stands for the fortune wheel.</summary>
    public const uint FortuneWheel = 9594;

    /// <summary>What lies on the wheel.</summary>
    public const uint FortuneWheelPrizes = 9598;

    /// <summary>Pays for a turn of the wheel.</summary>
    public const uint FortuneWheelCoin = 9583;

    /// <summary>Counts the days on which the player has come without a gap.</summary>
    public const uint LoginMeter = 9584;

    /// <summary>What a day adds to the <see cref="LoginMeter"/>.</summary>
    public const uint LoginMeterStep = 9664;

    /// <summary>Counts what was bought to raise the <see cref="LoginMeter"/> today.</summary>
    public const uint BoughtLoginMeter = 9671;
}

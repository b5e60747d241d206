namespace Vorn.Model;

/// <summary>
/// Definitions that the code names, by their numbers in assets/Definitions/ids.txt. Each further number goes here too; only the
/// lessons of the tutorial have a list of their own beside their steps.
/// </summary>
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

    /// <summary>Holds what has no place on the island.</summary>
    public const uint Storeroom = 9120;

    /// <summary>Pays for an <see cref="AutomaticRepair"/>.</summary>
    public const uint RepairKit = 9274;

    /// <summary>Offers of the shop that tell in words of their own why they can't be had yet.</summary>
    public const uint MerchantHouseOffer = 5622, LanternArchOffer = 8155;

    /// <summary>The shelf of the deeds for new land.</summary>
    public const uint Deeds = 3218;

    /// <summary>A share of the rewards in this category is paid again when the player tells of a success.</summary>
    public const uint SharedJoy = 5753;

    /// <summary>Tell that the player has moved something, and that he has read the newspaper.</summary>
    public const uint MoveToolUsed = 9179, NewspaperRead = 7954;

    /// <summary>The quests that end the two parts of the tutorial.</summary>
    public const uint PageTwo = 5205, SixStalls = 6653;

    /// <summary>Asks whether the player may be told of the cloud copy.</summary>
    public const uint CloudMayBeOffered = 9273;

    /// <summary>Markers from the support: one ends all waits, the other those that are too long.</summary>
    public const uint SupportFinishAll = 9353, SupportFinishLong = 9354;

    /// <summary>The present for new players, the mark that it was taken, its shelf, and the task after which it is offered.</summary>
    public const uint WelcomeBasket = 5408, WelcomeBasketTaken = 5409, Supplies = 102, LevelThreeTask = 1967;

    /// <summary>The picnic bundle, the mark that it was bought, and the resource that the player has while it is on sale.</summary>
    public const uint PicnicBundle = 8018, PicnicBundleTaken = 8017, BundleMark = 8016;

    /// <summary>A campaign that comes once.</summary>
    public const uint HelpingBasket = 9122;

    /// <summary>The visitor who brings offers of his own.</summary>
    public const uint Gundo = 9181;

    /// <summary>The campaign that has no icon.</summary>
    public const uint QuietSunday = 10007;

    /// <summary>Festive days with a purse of coins, and with one of gems.</summary>
    public const uint CoinDay = 10727, GemDay = 10722;

    /// <summary>The ghost of lantern night, and what pale shapes rise from.</summary>
    public const uint WindyWashing = 8271, LanternArch = 8131, WhisperHedge = 8124;

    /// <summary>Walks the streets when there is something to see on the summer lawn.</summary>
    public const uint SummerGuest = 10494;

    /// <summary>What the guests of summer come for.</summary>
    public const uint BeachHut = 10088, IceCart = 10544, Pool = 10545, Hammock = 10546, Slide = 10547, Sunsail = 10548;

    /// <summary>Ask how far the player's own lighthouse has come.</summary>
    public const uint LighthouseEventRuns = 9818, LensFound = 9819, LighthouseDark = 9824, LighthouseBegun = 9848, LighthouseBuilt = 9850;
}

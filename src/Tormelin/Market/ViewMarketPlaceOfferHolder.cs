using System.ComponentModel;
using Common.Logging;
using Common.Serialization;

namespace Tormelin;

/// <summary>A stall of the market: a merchant and one to four offers of the same goods, which are bought together.</summary>
public sealed class ViewMarketPlaceOfferHolder
{
    private static bool hasLoggedMissingItem;

    /// <summary>Orders the stalls.</summary>
    [Property("idx")] public int Index;

    [Property("it")] public List<OfferEntity> OfferEntities = [];

    /// <summary>The tick until which the stall waits; 0 if it does not.</summary>
    [Property("dt")] public long DestructTimeFinish;

    /// <summary>The merchant's name, and the name of his picture.</summary>
    [Property("lt")] public string? LocalizationTag;

    /// <summary>The window has to show it anew.</summary>
    public bool IsDirty;

    public ViewMarketPlaceOfferHolder()
    {
    }

    public ViewMarketPlaceOfferHolder(int index) => Index = index;

    /// <summary>Ends the wait.</summary>
    public OfferItem? BoostOfferItem { get; set; }

    public IEnumerable<OfferItem> OfferItems
    {
        get
        {
            foreach (var entity in OfferEntities)
            {
                if (entity?.OfferItem is { } item)
                {
                    yield return item;
                }
                else if (!hasLoggedMissingItem)
                {
                    hasLoggedMissingItem = true;
                    Log.Error("MarketPlace", "OfferItem of OfferEntity is not set. This: {0}; entry: {1}.",
                        this, new JsonHandler().ToJson(entity));
                }
            }
        }
    }

    /// <summary>The state after the last refresh.</summary>
    internal OfferState ShownState { get; set; }

    public OfferState GetState(long currentTick) =>
        !OfferItems.Any() ? OfferState.NoChargeBalance
        : currentTick < DestructTimeFinish ? OfferState.Pending
        : OfferItems.Any(item => item.State == OfferState.NoRequirements) ? OfferState.NoRequirements
        : OfferItems.Any(item => item.Invoices.Any(invoice => invoice.IsDeficiency)) ? OfferState.NoChargeBalance
        : OfferState.OK;

    /// <summary>What all offers together sell.</summary>
    public List<RewardDefinition.RewardStruct> GetGoods() =>
        Total(OfferItems.Select(item => new RewardDefinition.RewardStruct(item.Definition.OfferedDefinition!, item.GetTotalAmount())));

    /// <summary>What comes with the goods.</summary>
    public List<RewardDefinition.RewardStruct> GetRewards(ItemManager itemManager) => Total(
        from item in OfferItems
        from reward in item.Definition.OfferExecutedRewards.GetPublic(itemManager)
        where reward.GainDefinition != null
        select new RewardDefinition.RewardStruct(reward.GainDefinition!, reward.GetTotalAmount(item.OfferShare * item.OfferCount)));

    /// <summary>What all offers together cost, one line for each thing paid with.</summary>
    public List<ChargeInvoice> GetInvoices() =>
    [
        .. OfferItems.SelectMany(item => item.Invoices).GroupBy(invoice => invoice.FeeDefinition)
            .Select(lines => lines.First() with { TotalFeeAmount = lines.Sum(line => line.TotalFeeAmount) }),
    ];

    public override string ToString() => $"{Index} {DestructTimeFinish} {LocalizationTag} {OfferEntities.Count}";

    internal static List<RewardDefinition.RewardStruct> Total(IEnumerable<RewardDefinition.RewardStruct> amounts) =>
    [
        .. amounts.GroupBy(amount => amount.Definition)
            .Select(same => new RewardDefinition.RewardStruct(same.Key, same.Sum(amount => amount.TotalAmount))),
    ];

    public sealed class OfferEntity
    {
        [Property("df")] public uint DefinitionId;
        [Property("cn"), DefaultValue((ushort)1)] public ushort Count = 1;

        /// <summary>Scales fee, goods and rewards.</summary>
        [Property("sh"), DefaultValue(1f)] public float Share = 1;

        /// <summary>None until the stall is refreshed.</summary>
        public OfferItem? OfferItem;
    }
}

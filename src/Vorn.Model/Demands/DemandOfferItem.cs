using System.ComponentModel;

namespace Vorn.Model;

/// <summary>One line of a customer's order.</summary>
public sealed class DemandOfferItem : RootItem
{
    /// <summary>The offer whose goods the line wants.</summary>
    [field: Property("P213")]
    public uint DemandOfferDefinitionId { get; set => Announce(Property.DemandOfferDemandOfferDefinitionId, field = value); }

    [field: Property("P214"), DefaultValue((ushort)1)]
    public ushort DemandOfferCount { get; set => Announce(Property.DemandOfferDemandOfferCount, field = value); } = 1;

    [field: Property("P215"), DefaultValue(1f)]
    public float DemandOfferShare { get; set => Announce(Property.DemandOfferDemandOfferShare, field = value); } = 1;

    /// <summary>Whether it has been delivered.</summary>
    [field: Property("P216"), DefaultValue(false)]
    public bool? DemandOfferExecuted { get; set => Announce(Property.DemandOfferDemandOfferExecuted, field = value); } = false;

    /// <summary>Through which the line is served; set up anew in every run.</summary>
    public OfferItem? DemandOfferOfferItem { get; set; }

    public new DemandOfferDefinition Definition => (DemandOfferDefinition)base.Definition!;

    public override string ToString() =>
        $"{base.ToString()}, offeritem: {DemandOfferCount}, share: {DemandOfferShare}";
}

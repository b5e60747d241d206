using System.ComponentModel;

namespace Vorn.Model;

/// <summary>A customer's order. Times and durations are ticks of the game clock.</summary>
public sealed class DemandItem : RootItem
{
    public DemandItem() => DemandOffers = new(this);

    /// <summary>When the customer's current absence began.</summary>
    [field: Property("P209")]
    public long DemandAbsenceTimeStarted { get; set => Announce(Property.DemandDemandAbsenceTimeStarted, field = value); }

    /// <summary>The deadline of the current run.</summary>
    [field: Property("P210"), DefaultValue(long.MinValue)]
    public long DemandTimeFinish { get; set => Announce(Property.DemandDemandTimeFinish, field = value); } = long.MinValue;

    /// <summary>When the current run ended; 0 while it runs.</summary>
    [field: Property("P211")]
    public long DemandTimeFinished { get; set => Announce(Property.DemandDemandTimeFinished, field = value); }

    /// <summary>When the current run begins.</summary>
    [field: Property("P220")]
    public long DemandTimeStart { get; set => Announce(Property.DemandDemandTimeStart, field = value); }

    /// <summary>How often it has been served.</summary>
    [field: Property("P226")]
    public uint DemandExecutedCount { get; set => Announce(Property.DemandDemandExecutedCount, field = value); }

    [field: Property("P227")]
    public long DemandAbsenceDuration { get; set => Announce(Property.DemandDemandAbsenceDuration, field = value); }

    [field: Property("P228")]
    public long DemandRunningDuration { get; set => Announce(Property.DemandDemandRunningDuration, field = value); }

    [Property("P212")]
    public uint DemandQuestId { get; set; }

    /// <summary>A quest may be linked to an order.</summary>
    public QuestItem? DemandQuest
    {
        get => DemandQuestId == 0 ? null : Manager?.Quests[DemandQuestId];
        set
        {
            DemandQuestId = value?.Id ?? 0;
            Announce<object?>(Property.None, null);
        }
    }

    [Property("P217")]
    public uint[]? DemandOffersIds { get => DemandOffers.Ids; set => DemandOffers.Ids = value; }

    public ItemCollection<DemandOfferItem> DemandOffers { get; }

    public DemandViewState ViewState { get; internal set; }

    public new DemandDefinition Definition => (DemandDefinition)base.Definition!;

    /// <summary>Whether its lines and times are all there.</summary>
    public bool IsSetup()
    {
        foreach (var line in DemandOffers)
        {
            if (line.DemandOfferOfferItem is null)
                return false;
        }

        return DemandOffers.Count > 0 && DemandTimeStart != 0 && DemandTimeFinish != 0;
    }

    public bool AllOffersExecuted()
    {
        foreach (var line in DemandOffers)
        {
            if (line.DemandOfferExecuted != true)
                return false;
        }

        return true;
    }

    public override string ToString() => string.Join(
        Environment.NewLine,
        DemandOffers.Select(line => line.ToString()).Prepend(
            $"{base.ToString()} startTime: {DemandAbsenceTimeStarted}, absenceDuration: {DemandAbsenceDuration}, "
            + $"runDuration: {DemandRunningDuration}, executedCount: {DemandExecutedCount}, viewState: {ViewState}"));
}

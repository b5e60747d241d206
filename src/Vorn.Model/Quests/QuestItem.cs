using System.ComponentModel;

namespace Vorn.Model;

/// <summary>The player's progress on a quest. Times are ticks of the game clock.</summary>
public sealed class QuestItem : RootItem
{
    public QuestItem()
    {
        FinishedTaskIds = new(this);
        RewardedTaskIds = new(this);
    }

    /// <summary>The deadline of the current run; 0 for none.</summary>
    [field: Property("P109"), DefaultValue(long.MinValue)]
    public long QuestTimeFinish { get; set => Announce(Property.QuestQuestTimeFinish, field = value); } = long.MinValue;

    /// <summary>When the current run ended; 0 while it runs.</summary>
    [field: Property("P110")]
    public long QuestTimeFinished { get; set => Announce(Property.QuestQuestTimeFinished, field = value); }

    /// <summary>Absent until the run is decided.</summary>
    [field: Property("P121")]
    public bool? QuestResult { get; set => Announce(Property.QuestQuestResult, field = value); }

    [field: Property("P122")]
    public uint QuestFinishedCount { get; set => Announce(Property.QuestQuestFinishedCount, field = value); }

    /// <summary>When the current run begins.</summary>
    [field: Property("P124")]
    public long QuestTimeStart { get; set => Announce(Property.QuestQuestTimeStart, field = value); }

    /// <summary>When the player declined the quest; 0 for never.</summary>
    [field: Property("P171")]
    public long QuestTimeDeclined { get; set => Announce(Property.QuestQuestTimeDeclined, field = value); }

    /// <summary>When the rewards of the very first start were granted; 0 for never.</summary>
    [field: Property("P199")]
    public long QuestFirstStartRewarded { get; set => Announce(Property.QuestQuestFirstStartRewarded, field = value); }

    public ValueCollection<uint> FinishedTaskIds { get; }

    /// <summary>The tasks whose rewards were granted.</summary>
    public ValueCollection<uint> RewardedTaskIds { get; }

    public QuestViewState ViewState { get; internal set; }

    public IBehaviourContainer? Behaviour { get; internal set; }

    public new QuestDefinition Definition => (QuestDefinition)base.Definition!;

    [Property("P125")]
    internal uint[]? FinishedTaskIdsList { get => FinishedTaskIds.Stored; set => FinishedTaskIds.Stored = value; }

    [Property("P176")]
    internal uint[]? RewardedTaskIdsList { get => RewardedTaskIds.Stored; set => RewardedTaskIds.Stored = value; }

    public bool IsAccepted() => QuestTimeStart > 0;

    /// <summary>Accepted, not ended, and not held up by a condition.</summary>
    public bool IsRunning() =>
        IsAccepted() && QuestTimeFinished <= 0 && QuestTimeDeclined <= 0 && !IsArchived() && FulfillsStateRequirements(Manager!);

    public override string ToString() =>
        $"{base.ToString()} start({QuestTimeStart}), finish({QuestTimeFinish}, {QuestTimeFinished}) "
        + $"taskids({string.Join(", ", FinishedTaskIds)}), rewarded({string.Join(", ", RewardedTaskIds)}), "
        + $"result({QuestResult})";
}

using Common.Utility;

namespace Vorn.Scenic;

/// <summary>Collects the answers of stores. The end is reported once, also if some never come; later answers are dropped.</summary>
internal sealed class FetchJobState
{
    private readonly Lock syncRoot = new();
    private readonly List<(IProgressIO Store, ProgressSlot Slot)> slots = [];
    private readonly Action<FetchJobState> finish;
    private readonly StoreDeadline deadline;
    private readonly InterlockerCounter counter;
    private bool hasEnded;

    /// <param name="finish">Called on the thread of the last answer, or on a timer's.</param>
    public FetchJobState(int answers, TimeProvider clock, Action<FetchJobState> finish)
    {
        this.finish = finish;
        counter = new(answers + 1);
        deadline = new(clock, () =>
        {
            HasFailed = true;
            Finish();
        });
    }

    /// <summary>A store has failed or has not answered in time, so there may be more saves than these.</summary>
    public bool HasFailed { get; private set; }

    public IEnumerable<ProgressSlot> Damaged => slots.Select(found => found.Slot).Where(slot => slot.Damage is not null);

    /// <summary>Of equal saves, those of the store that answered last come first.</summary>
    public IEnumerable<ProgressEntity> Saves =>
        slots.Where(found => found.Slot.HasData).Select(found => new ProgressEntity(found.Store, found.Slot));

    /// <param name="found">Null if the store has failed.</param>
    public void Answer(IProgressIO store, IReadOnlyList<ProgressSlot>? found)
    {
        lock (syncRoot)
        {
            if (hasEnded)
                return;
            HasFailed |= found is null;
            slots.InsertRange(0, (found ?? []).Select(slot => (store, slot)));
        }

        CountDown();
    }

    /// <summary>If a save has been found by now, the other stores get no more than this time.</summary>
    public void Hurry(TimeSpan left)
    {
        lock (syncRoot)
        {
            if (Saves.Any())
                deadline.Shorten(left);
        }
    }

    /// <summary>Called once when all stores have been asked.</summary>
    public void CountDown()
    {
        if (counter.Decrement() && deadline.TryEnd())
            Finish();
    }

    private void Finish()
    {
        lock (syncRoot)
            hasEnded = true;
        finish(this);
    }
}

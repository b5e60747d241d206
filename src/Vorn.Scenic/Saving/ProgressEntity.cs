namespace Vorn.Scenic;

/// <summary>A save and the store that keeps it.</summary>
public sealed class ProgressEntity(IProgressIO handler, ProgressSlot slot)
{
    public IProgressIO Handler => handler;

    public ProgressSlot Slot => slot;

    /// <summary>As it was when the save was found or written; the slot may hold another one by now.</summary>
    public ProgressMeta Meta { get; } = slot.Meta!;

    public bool IsEmpty => Meta.Id == 0 || string.IsNullOrEmpty(Meta.ContentHash);

    public override string ToString() => $"{handler.GetType().Name} at slot({slot.SlotNumber}) -> {Meta}";
}

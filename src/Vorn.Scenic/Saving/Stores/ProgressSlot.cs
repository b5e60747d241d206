namespace Vorn.Scenic;

/// <summary>A place for one save in a store.</summary>
public sealed class ProgressSlot(int slotNumber)
{
    public int SlotNumber => slotNumber;

    /// <summary>Absent while the place holds no save that can be read.</summary>
    public ProgressMeta? Meta { get; set; }

    public IReadOnlyList<ProgressPreferenceItem> Preferences { get; set; } = [];

    /// <summary>Why what lies in the place can't be read.</summary>
    public Exception? Damage { get; set; }

    /// <summary>When the file was written, by the file system; the one thing known of damaged ones.</summary>
    public DateTime WriteTime { get; set; }

    public bool HasData => Meta is not null;
}

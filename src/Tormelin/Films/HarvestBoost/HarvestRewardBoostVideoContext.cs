namespace Tormelin;

/// <summary>What the booster's button shows, and its command.</summary>
public sealed class HarvestRewardBoostVideoContext : DataContext
{
    public event Action? SelectEvent;

    /// <summary>In seconds; 0 unless the booster runs.</summary>
    public float RemainingTime { get; set => Set(ref field, value); }

    /// <summary>For blueprints; the game leaves it false.</summary>
    public bool IsActive { get; set => Set(ref field, value); }

    public void Select() => SelectEvent?.Invoke();
}

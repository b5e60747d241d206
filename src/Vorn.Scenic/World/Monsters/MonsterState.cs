namespace Vorn.Scenic;

/// <summary>What a monster does. Its animator gets these numbers.</summary>
public enum MonsterState
{
    None = 0,
    Idle = 1,
    Walk = 2,
    Feed = 3,
}

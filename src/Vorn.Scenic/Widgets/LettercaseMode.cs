namespace Vorn.Scenic;

public enum LettercaseMode
{
    None = 0,
    Upper = 1,
    Lower = 2,

    /// <summary>The first letter of every word.</summary>
    UCFirst = 3,
}

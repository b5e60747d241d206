namespace Vorn.Scenic;

/// <summary>Goes back to a pool when it is taken away.</summary>
public interface IIngameIcon
{
    /// <summary>Makes it as new.</summary>
    void Reset();
}

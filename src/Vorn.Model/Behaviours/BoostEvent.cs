namespace Vorn.Model;

/// <summary>Brings the end of a running process closer.</summary>
public sealed class BoostEvent : IBehaviourTreeEvent
{
    public float BoostFactor = 1;

    public BoostType Type;

    public enum BoostType
    {
        /// <summary>The factor is a part of the whole duration.</summary>
        Percentage = 0,
        Seconds = 1,
    }
}

namespace Vorn.Model;

/// <summary>A time span with a name, started and finished by the rules.</summary>
public sealed class TimerDefinition : RootDefinition
{
    /// <summary>In seconds.</summary>
    [Property("P232")] public float Duration = 1;
}

namespace Tormelin;

/// <summary>The order in which all is drawn that lies flat. Streets (2800) come between soil and shadows; what stands comes last.</summary>
internal static class GroundQueue
{
    public const int Sea = 2700, Beach = 2710, Surf = 2720, Cliff = 2730, Lawn = 2740, Soil = 2750, Shadow = 2900, Mist = 2950;
}

namespace Tormelin;

/// <summary>What one step lights in the windows: see <see cref="TutorialCondition"/>.</summary>
/// <param name="Targets">Definitions that the windows have to be about.</param>
public sealed record TutorialMarkers(UISection[] Sections, uint[] Targets)
{
    public uint[] Categories { get; init; } = [];

    /// <summary>The button of the main screen that leads there.</summary>
    public UISection HudButton { get; init; }

    /// <summary>The others pause meanwhile: all share one set of targets, and theirs would glow in these sections too.</summary>
    public bool IsDetour { get; init; }
}

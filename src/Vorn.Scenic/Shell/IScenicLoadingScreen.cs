namespace Vorn.Scenic;

/// <summary>What the player looks at until the game begins.</summary>
public interface IScenicLoadingScreen
{
    /// <param name="progress">0 to 1.</param>
    void SetProgress(float progress);

    /// <summary>One letter for each step of the start.</summary>
    void SetSteps(string steps);

    /// <summary>Shows whether a step with a name of its own has gone well.</summary>
    void SetStepState(string id, bool state);

    /// <summary>The number by which the support knows the player; empty before there is one.</summary>
    void SetContactId(string text);

    /// <summary>The game begins behind it.</summary>
    void Leave();
}

namespace Vorn.Scenic;

/// <summary>The kit of a games service: who is signed in, and the proof of it for the back end.</summary>
public interface IGamesServiceClient
{
    bool IsAuthenticated { get; }

    string? UserId { get; }

    /// <summary>Tells the back end who the player is; empty while nobody is signed in. Never log it.</summary>
    string? ServerAuthCode { get; }

    /// <param name="callback">Called once, on the main thread.</param>
    void Authenticate(bool silent, Action<bool> callback);

    void SignOut();

    /// <summary>May be called on any thread, and answer on any.</summary>
    void GetAnotherServerAuthCode(Action<string?> callback);

    /// <param name="progress">From 0, which only reveals the achievement, to 100.</param>
    void ReportProgress(string achievementId, double progress, Action<bool>? callback);

    void IncrementAchievement(string achievementId, int steps, Action<bool>? callback);

    void ShowAchievementsUI();
}

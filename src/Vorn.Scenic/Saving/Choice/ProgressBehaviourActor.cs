using Common.Tree;

namespace Vorn.Scenic;

/// <summary>What has been decided so far about the save to load. The trees keep it here from one tick to the next.</summary>
/// <param name="cloudImplementor">Absent if the build has no cloud; then everything is as if it were signed in.</param>
public sealed class ProgressBehaviourActor(ICloudStorageImplementor? cloudImplementor) : IBehaviourActor
{
    /// <summary>Nothing has to be settled with the cloud before.</summary>
    public bool CanLoad { get; set; } = cloudImplementor is not { IsAvailable: true };

    /// <summary>The player's answer; absent until there is one.</summary>
    public bool? ConnectCloud { get; set; }

    public bool? HasCloudProgress { get; set; }

    public int SilentLoginAttempts { get; set; }

    public int UserLoginAttempts { get; set; }

    /// <summary>The start-up goes on when this is set, and looks at <see cref="LoadException"/>.</summary>
    public bool IsProgressLoaded { get; set; }

    public Exception? LoadException { get; set; }

    public ProgressMeta? CurrentCloudProgressMeta { get; set; }

    public ProgressMeta? CurrentLocalProgressMeta { get; set; }

    public bool IsLoggedIn => cloudImplementor?.IsLoggedIn ?? true;

    public string ExpectedIdentifier => cloudImplementor?.ExpectedIdentifier ?? "";

    /// <summary>Whether the saves belong to the account that is signed in, or to nobody yet.</summary>
    public bool HasExpectedIdentifier() =>
        ExpectedIdentifier.Length == 0 || ExpectedIdentifier == cloudImplementor?.LoggedInIdentifier;

    /// <param name="callback">Called at the end of the attempt, whether it succeeded or not.</param>
    public void Login(bool silent, Action<IBehaviourTreeEvent?> callback)
    {
        if (cloudImplementor is null)
            callback(null);
        else
            cloudImplementor.Login(silent, _ => callback(null));
    }

    /// <summary>The next one to sign in has another cloud.</summary>
    public void Logout()
    {
        (HasCloudProgress, CurrentCloudProgressMeta) = (null, null);
        cloudImplementor?.Logout();
    }

    public void UpdateIdentifier() => cloudImplementor?.ExpectedIdentifier = cloudImplementor.LoggedInIdentifier ?? "";

    public void ResetIdentifier() => cloudImplementor?.ExpectedIdentifier = "";

    public override string ToString() =>
        $"CanLoad='{CanLoad}', ConnectCloud='{ConnectCloud}', SilentLoginAttempts='{SilentLoginAttempts}', "
        + $"UserLoginAttempts='{UserLoginAttempts}', IsProgressLoaded='{IsProgressLoaded}', HasCloudProgress='{HasCloudProgress}'";
}

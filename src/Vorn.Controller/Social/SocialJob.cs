namespace Vorn.Controller;

/// <summary>One request to a network.</summary>
/// <param name="execute">Is handed what the network has to call when it is done.</param>
/// <param name="finish">Tells those who wait.</param>
internal sealed class SocialJob(
    string network,
    Func<ISocialNetworkImplementor, bool> requiresLogin,
    Action<ISocialNetworkImplementor, Action<SocialResult>> execute,
    Action<SocialResult> finish)
{
    public string Network => network;

    /// <summary>A network may forget the login at once; the job does not ask twice.</summary>
    public bool HasLoggedIn { get; set; }

    public bool RequiresLogin(ISocialNetworkImplementor implementor) =>
        !HasLoggedIn && !implementor.IsLoggedIn && requiresLogin(implementor);

    public void Execute(ISocialNetworkImplementor implementor, Action<SocialResult> callback) =>
        execute(implementor, callback);

    public void Finish(SocialResult result) => finish(result);
}

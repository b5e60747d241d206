namespace Vorn.Model;

/// <summary>The names of the networks, as the back end knows them.</summary>
public static class SocialNetwork
{
    public const string Dummy = "dummy";

    /// <summary>The network of the friends list.</summary>
    public const string Facebook = "facebook";

    public const string GooglePlus = "google+";

    /// <summary>The login by an account's code.</summary>
    public const string Larkspill = "larkspill";
}

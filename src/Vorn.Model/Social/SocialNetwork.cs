namespace Vorn.Model;

/// <summary>The names of the networks.</summary>
public static class SocialNetwork
{
    public const string Dummy = "dummy";
}

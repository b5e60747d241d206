namespace Vorn.Model;

/// <summary>Somebody on a social network.</summary>
public interface ISocialProfile
{
    string NetworkId { get; }

    string Network { get; }

    string FirstName { get; }

    string LastName { get; }

    SocialProfileGender Gender { get; }

    /// <summary>As the engine shows it, if there is one.</summary>
    object? Picture { get; }

    long Score { get; }
}

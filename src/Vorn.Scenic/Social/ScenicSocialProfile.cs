namespace Vorn.Scenic;

public sealed class ScenicSocialProfile : ISocialProfile
{
    public string NetworkId { get; set; } = "";

    public string Network { get; set; } = "";

    public string FirstName { get; set; } = "";

    public string LastName { get; set; } = "";

    public SocialProfileGender Gender { get; set; }

    /// <summary>A <see cref="Texture"/>, if there is one.</summary>
    public object? Picture { get; set; }

    long ISocialProfile.Score => throw new NotImplementedException();

    public override string ToString() => $"{NetworkId} {FirstName} {LastName}";
}

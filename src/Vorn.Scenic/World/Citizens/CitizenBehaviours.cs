namespace Vorn.Scenic;

/// <summary>What a citizen can be told to do. Any other name means walking.</summary>
public static class CitizenBehaviours
{
    public const string Walk = "", Attention = "attention", Joy = "joy", Sad = "sad";
}

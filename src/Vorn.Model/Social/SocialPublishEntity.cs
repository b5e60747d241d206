namespace Vorn.Model;

/// <summary>What is published for the player's friends.</summary>
public sealed record SocialPublishEntity(
    string Message, string LinkName, string Link = "", string LinkToImage = "", string Caption = "", string Icon = "");

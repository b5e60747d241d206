namespace Vorn.Controller;

/// <summary>Is built, and stays where its quest has put it.</summary>
public sealed class DefaultQuestBuildingStaticBehaviour : DefaultBuildingSiteStaticBehaviour;

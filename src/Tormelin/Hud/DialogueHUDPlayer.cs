namespace Tormelin;

/// <summary>A window at the edges of the screen that has no mark for quests.</summary>
public sealed class DialogueHUDPlayer : DialogueHudBase;

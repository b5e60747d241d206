namespace Tormelin;

/// <summary>What a finished quest brings. Its rewards are paid when the player takes them.</summary>
public sealed class DialogueRewardQuest : DialogueQuestItemBase;

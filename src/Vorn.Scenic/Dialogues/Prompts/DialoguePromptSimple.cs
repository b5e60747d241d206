namespace Vorn.Scenic;

/// <summary>Says something and waits for a button.</summary>
public sealed class DialoguePromptSimple : DialoguePromptBase;

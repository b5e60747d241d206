namespace Vorn.Scenic;

/// <summary>Holds dialogues under names. Its subclass loads those that it needs, and reports when it is loaded itself.</summary>
public abstract class DialogueCollectionContainerBase : DialogueBase
{
    /// <summary>One for each of <see cref="Dialogues"/>.</summary>
    public string[] Ids = [];

    public DialogueBase[] Dialogues = [];

    private readonly Dictionary<string, DialogueBase> dialogueById = [];

    /// <exception cref="KeyNotFoundException">There is none of this name, or the container is not loaded.</exception>
    public DialogueBase GetDialogueById(string id) => dialogueById[id];

    public override void Load(ScenicViewProxy facade)
    {
        dialogueById.Clear();
        for (int i = 0; i < Dialogues.Length; i++)
            dialogueById[Ids[i]] = Dialogues[i];
        base.Load(facade);
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Refresh()
    {
        foreach (var dialogue in Dialogues)
            dialogue.Refresh();
        base.Refresh();
    }

    public override void Unload()
    {
        dialogueById.Clear();
        foreach (var dialogue in Dialogues)
            dialogue.Unload();
        base.Unload();
    }
}

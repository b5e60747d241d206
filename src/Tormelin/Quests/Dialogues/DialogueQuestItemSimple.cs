namespace Tormelin;

/// <summary>What somebody says, page by page. <see cref="ViewEventAction.SelectCategory"/> turns the page while there is another.</summary>
public sealed class DialogueQuestItemSimple : DialogueQuestItemBase
{
    private Queue<string> dialogueSequenceTags = [];

    public override void OnEvent(ViewEventArguments eventArguments)
    {
        if (eventArguments.Event != ViewEventAction.SelectCategory || !dialogueSequenceTags.TryDequeue(out string? tag))
        {
            base.OnEvent(eventArguments);
            return;
        }

        // A double click would turn a page that nobody has read.
        UiEvents.HasAnswered();
        I18nPlaceholders[TagDescription] = tag.ToI18nPlaceholder();
        Object.GetAllBelow<WidgetLabel>(inactive: true).ForEach(label => label.UpdateLabelContent());
        Object.GetAllBelow<WidgetEntrance>().ForEach(entrance => entrance.Play());
    }

    public override void Unload()
    {
        dialogueSequenceTags.Clear();
        base.Unload();
    }

    protected override void Prepare()
    {
        base.Prepare();
        dialogueSequenceTags = new(Facade.I18nManager.GetDialogueSequenceTags(FirstPageTag, MostPages).Skip(1));
    }
}

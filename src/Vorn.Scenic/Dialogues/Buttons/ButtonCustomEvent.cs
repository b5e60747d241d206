using System.Collections;

namespace Vorn.Scenic;

/// <summary>
/// Tells the owner of the window what the player wants. Nothing happens before the dialogue's data is in place, and
/// for a moment after each click, so that nobody buys the same thing twice.
/// </summary>
public class ButtonCustomEvent : ButtonTriggerableBase
{
    private const int BlockedFrames = 3;

    /// <summary>Buttons for the same thing have the same one.</summary>
    public string Event = "";

    public string StringParameter = "";

    public ViewEventAction OnClickEvent;

    private int currentBlock;
    private bool isReady;

    /// <summary>At the end of the frame of the click.</summary>
    public event Action<object, ViewEventArguments>? OnTriggerEvent;

    /// <summary>What the click is about; dialogues set it.</summary>
    public object? ObjectParameter { get; set; }

    public override void Trigger()
    {
        // Clicks are reported at the end of the frame; a window that opened meanwhile may have hidden this one.
        if (!isReady || !Object.Active || ParentContent == null || OnTriggerEvent == null)
            return;

        StartRoutine(SendCustomEvent(new ViewEventArguments(OnClickEvent, StringParameter, ObjectParameter)));
        (isReady, currentBlock) = (false, BlockedFrames);
    }

    protected override void OnInitialize()
    {
        for (var above = Object; above != null; above = above.Parent)
        {
            foreach (var dialogue in above.GetAll<DialogueBase>())
                dialogue.RegisterEventButton(this);
        }

        base.OnInitialize();
    }

    protected override void OnPreloadComplete() => isReady = true;

    protected override void OnUpdate()
    {
        if (currentBlock > 0)
            isReady = --currentBlock == 0;
    }

    private IEnumerator SendCustomEvent(ViewEventArguments arguments)
    {
        yield return Wait.EndOfFrame;
        OnTriggerEvent?.Invoke(this, arguments);
    }
}

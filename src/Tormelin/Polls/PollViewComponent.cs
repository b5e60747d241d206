namespace Tormelin;

/// <summary>Drives the window of the poll, which only an answer closes.</summary>
public sealed class PollViewComponent(ScenicViewProxy facade, PollData data, string asset) : ScenicPromptViewComponentBase(facade, asset)
{
    public DialoguePoll Dialogue => Window.GetProcessor<DialoguePoll>();

    protected override void OnLoadComplete()
    {
        var pollBridge = Dialogue.Object.GetBelow<BridgePollData>(inactive: true)
            ?? throw new InvalidOperationException($"{Asset} has no {nameof(BridgePollData)}.");
        pollBridge.SetData(data);
        base.OnLoadComplete();
    }

    protected override bool HandleBackEvent() => true;
}

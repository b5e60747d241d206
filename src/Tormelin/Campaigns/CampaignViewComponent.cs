namespace Tormelin;

/// <summary>
/// The window of a campaign. Its first grid gets a cell for each offer, from the template "offer" beside it; its texts know
/// "timer_seconds".
/// </summary>
public sealed class CampaignViewComponent(ScenicViewProxy facade, string asset, CampaignData campaignData)
    : ScenicPromptViewComponentBase(facade, WindowName(asset), Countdown.Of(facade.ItemManager, campaignData.GetRemainingTicks))
{
    private readonly List<OfferItemBridge> bridges = [.. campaignData.OfferItems.Select(offer => new OfferItemBridge(offer))];

    public CampaignData CampaignData => campaignData;

    protected override void OnLoadComplete()
    {
        var dialogue = Window.GetProcessor<DialogueBase>();
        if (dialogue.Object.GetBelow<UIRepositionGrid>(inactive: true) is { } grid && grid.Object.Get<UIBlueprint>() is { } templates)
        {
            ScenicUIHelper.HideBlueprints(templates.Blueprints);
            foreach (var (index, bridge) in bridges.Index())
                dialogue.QueueContent(bridge.Initialize(grid.Object, templates.GetBlueprint("offer"), $"{index:000}"));
        }

        base.OnLoadComplete();
    }

    protected override void Dispose(bool disposing)
    {
        // The window first: it unloads the cells.
        base.Dispose(disposing);
        bridges.ForEach(bridge => bridge.Dispose());
        bridges.Clear();
    }
}

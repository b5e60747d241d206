/*
 * Keeps one entry per running campaign that has a configuration, from its start notification to
 * its end. Starting a campaign queues the figure's asset, and the callback places the figure in
 * the scene. The input handler calls in separately and compares taps with the figures that have
 * arrived, sending a CampaignOpenNotification for a hit.
 */
using Common.Math;
using Common.Resource;

namespace Tormelin;

/// <summary>While a campaign runs, its guest stands on the island; a tap on him opens its window.</summary>
public sealed class CampaignAmbassadorMediator : ScenicMediator<CampaignAmbassadorMediator>
{
    private readonly IScenicScene scene;
    private readonly CampaignConfiguration[] configurations;
    private readonly List<CampaignEntry> campaignEntries = [];
    /// <summary>
    /// Looked up on first need and then kept; while it is not found, each later input update
    /// searches again.
    /// </summary>
    private ScenicWindowElement? hud;

    public CampaignAmbassadorMediator(IScenicScene scene, ScenicInputHandler inputHandler, params CampaignConfiguration[] configurations)
    {
        (this.scene, this.configurations) = (scene, configurations);
        // Runs from construction on, so HandleInputEvent has to cope with an empty list.
        inputHandler.RegisterUpdate(HandleInputEvent);
    }

    public override void OnRegister() =>
        View.RegisterObserver(this, [CampaignBecameActiveNotification.ID, CampaignBecameInactiveNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is CampaignBecameActiveNotification begun)
            AddCampaign(begun.Campaign);
        else if (notification is CampaignBecameInactiveNotification ended)
            RemoveCampaign(ended.Campaign);
    }

    /// <summary>
    /// Compares references, so the end notification must carry the same object as the start.
    /// </summary>
    private CampaignEntry? Find(CampaignItem campaignItem) =>
        campaignEntries.Find(entry => ReferenceEquals(entry.CampaignItem, campaignItem));

    private void AddCampaign(CampaignItem campaignItem)
    {
        // A campaign without a configuration gets no guest, and a repeated start does not load a
        // second figure.
        if (Array.Find(configurations, it => it.CampaignDefinitionId == campaignItem.DefinitionId) is not { } configuration
            || Find(campaignItem) != null)
        {
            return;
        }

        var entry = new CampaignEntry(campaignItem, configuration);
        // Added before loading begins, so that a campaign ending meanwhile finds its entry and can
        // stop the job.
        campaignEntries.Add(entry);
        entry.LoadJob = Facade.ResourceManager.QueueExquisite<SceneObject>(
            configuration.AmbassadorAsset,
            loaded =>
            {
                (entry.LoadJob, entry.DisplayObject) = (null, loaded.Values.FirstOrDefault()?.Get<IDisplayObject>());
                entry.DisplayObject?.SetPosition(configuration.AmbassadorPosition);
                entry.DisplayObject?.SetScene(scene);
            },
            instantiate: true);
    }

    private void RemoveCampaign(CampaignItem campaignItem)
    {
        if (Find(campaignItem) is not { } entry)
            return;

        // While loading only the job is set, afterwards only the figure, if the asset had one.
        // Handling both covers an end at either time.
        entry.LoadJob?.Terminate(drop: true);
        entry.DisplayObject?.Destroy();
        campaignEntries.Remove(entry);
    }

    private void HandleInputEvent(ScenicInputHandler input, float deltaTime)
    {
        // The main screen is away while the player is placing something.
        if (campaignEntries.Count == 0 || (hud ??= Facade.WindowManager.FindElement("hud")) is not { ActiveInHierarchy: true })
            return;

        foreach (var entry in campaignEntries)
        {
            // A figure still loading, or one whose asset had no display object, is null and takes
            // no tap.
            if (entry.DisplayObject is { } figure && input.TakesTap(figure.Transform))
            {
                // The configuration's UIAsset travels along, so each campaign can name its own
                // window.
                View.SendNotification(
                    new CampaignOpenNotification { Campaign = entry.CampaignItem, CustomAsset = entry.CampaignConfiguration.UIAsset });
            }
        }
    }

    /// <param name="AmbassadorAsset">The figure's blueprint, with a display object and a collider on its root.</param>
    /// <param name="UIAsset">Names the window that he opens.</param>
    public sealed record CampaignConfiguration(
        uint CampaignDefinitionId, string AmbassadorAsset, Vector3F AmbassadorPosition, string UIAsset);

    private sealed class CampaignEntry(CampaignItem campaignItem, CampaignConfiguration configuration)
    {
        public CampaignItem CampaignItem => campaignItem;

        public CampaignConfiguration CampaignConfiguration => configuration;

        public IResourceLoaderJob? LoadJob { get; set; }

        public IDisplayObject? DisplayObject { get; set; }
    }
}

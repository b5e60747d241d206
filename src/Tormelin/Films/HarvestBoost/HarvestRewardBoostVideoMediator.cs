using static Tormelin.HarvestRewardBoostUtils;

namespace Tormelin;

/// <summary>The booster's button at the side of the screen, and the films that its window asks for, one at a time.</summary>
public sealed class HarvestRewardBoostVideoMediator(
    uint timerDefinitionId, uint productionBoostOfferDefinitionId, UpdateHandler updateHandler, Func<bool> isRewardedVideoAvailable)
    : ScenicMediator<HarvestRewardBoostVideoMediator>
{
    private const string VideoAdUIAsset = "hud_video_harvest_reward_boost";
    private const float CloseCheckSeconds = 2, JobTimeOutSeconds = 300;

    private CampaignFloatingItem? videoCampaignItem;
    private ScenicUISimpleViewComponent? viewComponent;
    private HarvestRewardBoostVideoContext? context;
    private PlayVideoJob? currentJob;
    private bool videoAdLastRequirementCheckResult, checksForClosing;

    public enum Result
    {
        AlreadyRunning = 0,
        NotAvailable = 1,
        Failed = 2,
        Canceled = 3,
        Succeeded = 4,
    }

    private ItemManager World => Facade.ItemManager;

    // The weekend waits for its requirements: a new player has his lessons to look at.
    private bool ShouldBeShown => videoAdLastRequirementCheckResult
        || GetBoostPointStockAmount(World, productionBoostOfferDefinitionId) > 0
        || IsBoostRunning(World, timerDefinitionId);

    public override void OnRegister() => View.RegisterObserver(this,
    [
        UserUpdateManagerEntryNotification.ID,
        ScenicFocusRegainedNotification.ID,
        HarvestRewardBoostPlayVideoNotification.ID,
        AdvertisementRewardedVideoAvailabilityChangedNotification.ID,
        AdvertisementRewardedVideoFinishedNotification.ID,
        AdvertisementRewardedVideoFailedNotification.ID,
        ViewStartedNotification.ID,
    ]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case UserUpdateManagerEntryNotification update when update.AffectedItemTypes.Contains(typeof(CampaignFloatingItem)):
                TrackCampaign();
                break;
            case ScenicFocusRegainedNotification or ViewStartedNotification:
                CheckRequirements(0);
                UpdateEntry();
                break;
            case HarvestRewardBoostPlayVideoNotification request:
                PlayVideo(request.Callback);
                break;
            case AdvertisementRewardedVideoAvailabilityChangedNotification { IsAvailable: true }:
                UpdateEntry();
                break;
            case AdvertisementRewardedVideoFinishedNotification:
                EndJob(Result.Succeeded);
                break;
            case AdvertisementRewardedVideoFailedNotification:
                EndJob(Result.Failed);
                break;
        }
    }

    private void PlayVideo(Action<Result>? callback)
    {
        // A service that never reports must not block the booster for ever.
        bool isRunning = currentJob != null && Time.Now < currentJob.Began + JobTimeOutSeconds;
        if (isRunning || !isRewardedVideoAvailable())
        {
            callback?.Invoke(isRunning ? Result.AlreadyRunning : Result.NotAvailable);
            return;
        }

        currentJob = new PlayVideoJob(callback, Time.Now);
        Controller.ExecuteCommand(new AdvertisementShowRewardedVideoNotification());
    }

    private void EndJob(Result result)
    {
        var job = currentJob;
        currentJob = null;
        job?.Callback?.Invoke(result);
    }

    private void TrackCampaign()
    {
        var campaign = World.CampaignsFloating.GetEntryByDefinition(KnownIds.HarvestBoostCampaign);
        if (videoCampaignItem == null && campaign != null)
        {
            videoCampaignItem = campaign;
            updateHandler.Register(CheckRequirements, 1, 0, 0);
        }
        else if (videoCampaignItem != null && campaign == null)
        {
            updateHandler.Unregister(CheckRequirements);
            // The check begins anew, or the next weekend of a game that is left running would bring no button.
            (videoCampaignItem, videoAdLastRequirementCheckResult) = (null, false);
            CheckForClosing(0);
        }
    }

    private void CheckRequirements(float delta)
    {
        if (videoAdLastRequirementCheckResult || videoCampaignItem == null)
            return;

        videoAdLastRequirementCheckResult = videoCampaignItem.Definition.FulfilsAllRequirements(World);
        if (videoAdLastRequirementCheckResult)
            UpdateEntry();
    }

    private void UpdateEntry()
    {
        if (viewComponent == null && ShouldBeShown)
            OpenEntry();
        else
            CheckForClosing(0);
    }

    private void OpenEntry()
    {
        context = new();
        context.SelectEvent += () => View.SendNotification(new HarvestRewardBoostOpenDialogueNotification());
        var entry = viewComponent = new(Facade, VideoAdUIAsset, context: context);
        entry.OnLoadCompleteEvent += _ => UpdateEntry();
        updateHandler.Register(DisplayTimer);
        // The button stays while the player has points. They outlast their weekend, also over a restart.
        if (!checksForClosing)
            updateHandler.Register(CheckForClosing, CloseCheckSeconds, CloseCheckSeconds, 0);
        checksForClosing = true;
        entry.Load();
        entry.SetActive(true);
    }

    private void CheckForClosing(float delta)
    {
        if (viewComponent == null || ShouldBeShown)
            return;

        viewComponent.Dispose();
        updateHandler.Unregister(DisplayTimer);
        (viewComponent, context) = (null, null);
    }

    // In whole seconds, so that the label is not written anew in every frame.
    private void DisplayTimer(float delta) =>
        context?.RemainingTime = (float)Math.Ceiling(GetRemainigTime(World, timerDefinitionId) / (double)TimeSpan.TicksPerSecond);

    private sealed record PlayVideoJob(Action<Result>? Callback, double Began);
}

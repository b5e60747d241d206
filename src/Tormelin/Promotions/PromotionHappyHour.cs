using Common.Utility;

namespace Tormelin;

/// <summary>Lends its campaign for just under an hour, or until the next start; then it waits for one or two days.</summary>
public sealed class PromotionHappyHour(uint campaignId, IScenicModuleMediator parentMediator) : IPromotion
{
    public const string WaitFinishTickKey = "_PromotionHappyHour01WaitFinishTick";

    private const int DurationActiveInSeconds = 3537, DurationInactiveInSecondsMin = 86_400, DurationInactiveInSecondsMax = 172_800;

    private readonly CampaignDefinition? campaignDefinition = parentMediator.Facade.DefinitionManager.Campaigns[campaignId];
    private long waitFinishTick = PromotionExtensions.ReadTick(WaitFinishTickKey);

    /// <summary>Never raised: the rules end the campaign when its time is up.</summary>
    public event Action<IPromotion>? FinishedCallback
    {
        add { }
        remove { }
    }

    public bool IsAvailable => campaignDefinition?.IsFinished(parentMediator.Facade.ItemManager) == false;

    public void Start()
    {
        var (world, controller) = (parentMediator.Facade.ItemManager, parentMediator.Controller);
        if (world.Campaigns.GetEntryByDefinition(campaignId) is { } running)
        {
            controller.ExecuteCommand(new PlayerDebitSingleNotification { ItemId = running.Id });
        }
        else if (waitFinishTick < world.CurrentTick && IsAvailable)
        {
            long end = world.CurrentTick + (DurationActiveInSeconds * TimeSpan.TicksPerSecond);
            int pause = RandomHelper.GetRandomInteger(DurationInactiveInSecondsMin, DurationInactiveInSecondsMax);
            waitFinishTick = end + (pause * TimeSpan.TicksPerSecond);
            PromotionExtensions.StoreTick(WaitFinishTickKey, waitFinishTick);
            controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = campaignId, ExpirationTick = end });
            controller.ExecuteCommand(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Immediate });
        }
    }

    public void HandleNotification(IViewNotification notification)
    {
    }

    public void Dispose()
    {
    }
}

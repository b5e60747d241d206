namespace Tormelin;

public sealed class HarvestRewardBoostPlayVideoNotification : CustomViewNotification<HarvestRewardBoostPlayVideoNotification>
{
    public Action<HarvestRewardBoostVideoMediator.Result>? Callback;
}

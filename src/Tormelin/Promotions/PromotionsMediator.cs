using Common.Logging;

namespace Tormelin;

/// <summary>Keeps the promotions that apply when the game loads, starts them and tells them what happens.</summary>
public sealed class PromotionsMediator(params IEnumerable<Func<IScenicModuleMediator, IPromotion>> promotionDelegates)
    : ScenicMediator<PromotionsMediator>
{
    private List<IPromotion> promotions = [];

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ViewStartedNotification.ID, OfferExecutedNotification.ID, QuestTaskFinishedNotification.ID, UserUpdateItemValueNotification.ID,
        UserUpdateManagerEntryNotification.ID,
    ]);

    public override void Load()
    {
        promotions = [.. promotionDelegates.Select(create => create(this)).Where(promotion => promotion.IsAvailable)];
        OnLoadFinished();
    }

    public override void Unload()
    {
        promotions.ForEach(promotion => promotion.Dispose());
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        foreach (var promotion in promotions)
        {
#pragma warning disable CA1031 // one that fails must not take the others with it
            try
            {
                if (notification is ViewStartedNotification)
                    promotion.Start();
                else
                    promotion.HandleNotification(notification);
            }
            catch (Exception failure)
            {
                Log.Error($"Promotions:{promotion.GetType().Name}", failure);
            }
#pragma warning restore CA1031
        }
    }
}

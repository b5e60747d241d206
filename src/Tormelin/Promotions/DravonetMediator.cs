using Common.Logging;

namespace Tormelin;

/// <summary>Answers the button that leads to the publisher's other games.</summary>
/// <param name="getMoreGamesUrl">Asked at each press until it has an address.</param>
public sealed class DravonetMediator(Func<string?> getMoreGamesUrl) : ScenicMediator<DravonetMediator>
{
    private const string OpenMoreGamesEvent = "DravonetMoreGames";

    private string? moreGamesUrl;

    public override void OnRegister() => View.RegisterObserver(this, [ScenicDefaultCustomEventNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is not ScenicDefaultCustomEventNotification { Parameter: OpenMoreGamesEvent })
            return;

#pragma warning disable CA1031 // without an address the button does nothing, and the game goes on
        try
        {
            if (string.IsNullOrEmpty(moreGamesUrl))
                moreGamesUrl = getMoreGamesUrl();
        }
        catch (Exception failure)
        {
            Log.Error("Dravonet:MoreGames", failure);
        }
#pragma warning restore CA1031

        if (!string.IsNullOrEmpty(moreGamesUrl))
            View.SendNotification(new ScenicWebViewOpenAddressNotification { Url = moreGamesUrl });
    }
}

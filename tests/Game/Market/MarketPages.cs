/*
 * Lists the market window as it opens, with an open stall chosen and with a waiting one chosen,
 * and the prompt that explains a price.
 */
namespace Tormelin.Tests;

internal sealed class MarketPages : IPages
{
    public const string Market = "popup_marketplace_overview";

    public IEnumerable<Page> Pages =>
    [
        new(Market, Open) { Setup = new() { Day = 0 } },
        new(Market + "-chosen", game => RenewAndChoose(game, 1)) { Setup = new() { Day = 30 } },
        new(Market + "-waiting", game => RenewAndChoose(game, 2)) { Setup = new() { Day = 10 } },
        new("popup_prompt_info_resource-many", game =>
        {
            Open(game);
            game.Window(Market)["stalls"].Rows[0].Click();
            game.Window(Market).Click("charges/icon");
        }),
    ];

    private static void Open(HeadlessGame game) => game.Send(new ScenicOpenMarketPlaceNotification());

    /// <summary>
    /// Renews the third stall, which then waits, and chooses the one at this index, counted from 0:
    /// 2 is the waiting stall itself, 1 an open one beside it.
    /// </summary>
    private static void RenewAndChoose(HeadlessGame game, int stall)
    {
        // The simulated player may have left a stall waiting.
        game.Skip(TimeSpan.FromMinutes(10));
        game.CloseWindows();
        Open(game);
        var window = game.Window(Market);
        window["stalls"].Rows[2].Click();
        window.Click("chosen/renew");
        window["stalls"].Rows[stall].Click();
    }
}

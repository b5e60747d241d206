/*
 * Offers the awards window as two pages, the second on day 30, both opened through the hud's
 * button.
 */
namespace Tormelin.Tests;

internal sealed class AwardsPages : IPages
{
    public const string Awards = "popup_achievements";

    public IEnumerable<Page> Pages =>
    [
        new(Awards, Open),
        new(Awards + "-grown", Open) { Setup = new() { Day = 30 } },
    ];

    public static void Open(HeadlessGame game) => game.Window("hud_base").Click("awards/button");
}

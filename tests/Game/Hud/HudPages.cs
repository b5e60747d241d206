/*
 * Lists the HUD in two states, the second at day 30.
 */
namespace Tormelin.Tests;

internal sealed class HudPages : IPages
{
    public IEnumerable<Page> Pages =>
    [
        new("hud_base", _ => { }),
        new("hud_base-grown", _ => { }) { Setup = new() { Day = 30 } },
    ];
}

/*
 * Brings a headless game to the well's window, both for the two listed pages and as steps that the
 * well's tests share. Prepare sets level, day and coins first; Open then taps the well on the
 * playfield and returns the window once its prizes have come to rest.
 */
namespace Tormelin.Tests;

internal sealed class WellPages : IPages
{
    public const string Well = "popup_info_fortune_wheel";

    public IEnumerable<Page> Pages =>
    [
        new(Well, game => OpenOnDay(game, 3, coins: 1)),
        new(Well + "-spent", game => OpenOnDay(game, 7, coins: 0)),
    ];

    public static TileObjectFortuneWheel OnPlayfield() => SceneObject.Find("wishing_well01")!.Get<TileObjectFortuneWheel>()!;

    public static void Tap(HeadlessGame game) => game.Tap(OnPlayfield().Transform.Position);

    public static WindowPart Open(HeadlessGame game)
    {
        Tap(game);
        return AtRest(game);
    }

    /// <summary>Waits until the prizes have risen.</summary>
    public static WindowPart AtRest(HeadlessGame game)
    {
        var window = game.Window(Well);
        game.RunUntil(() => window.Has("prize8"));
        game.Run(0.5);
        return window;
    }

    public static void Prepare(HeadlessGame game, int day, int coins)
    {
        game.SetStock("level", 5);
        game.SetStock("wheel_meter", day);
        game.SetStock("wheel_coin", coins);
        game.Run(0.1);
        // The new stocks get a tenth of a second first, so windows opened in that time are closed
        // as well.
        game.CloseWindows();
    }

    private static void OpenOnDay(HeadlessGame game, int day, int coins)
    {
        Prepare(game, day, coins);
        Open(game);
    }
}

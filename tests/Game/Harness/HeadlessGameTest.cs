/*
 * Starts the headless game and tests what other tests rely on: a setup's level, language and date
 * arrive in the running game, and drags and taps hit the tiles they name.
 */
namespace Tormelin.Tests;

public sealed class HeadlessGameTest
{
    [Test]
    public void AGrownCastleBeginsOnItsLevelInItsLanguageAtItsDate()
    {
        var date = new DateTimeOffset(2026, 12, 24, 18, 0, 0, TimeSpan.Zero);
        using var game = HeadlessGame.Start(new GameSetup { Level = 6, Language = "ru", Date = date });
        Assert.That(game.Stock("level"), Is.InRange(6, 7));
        Assert.That(game.Game.I18nManager.Language, Is.EqualTo("ru"));
        Assert.That(game.Now, Is.EqualTo(date).Within(TimeSpan.FromMinutes(1)));
    }

    [Test]
    public void TilesAreTappedAndDragged()
    {
        using var game = HeadlessGame.Start();
        game.Drag((10, -14), (13, -14));
        // The tile that was grabbed must end up under the pointer, less than 2 away from it.
        Assert.That((game.PointOf(Playfield.Middle(10, -14)) - game.Backend.Input.Pointer).Length(), Is.LessThan(2), "the land follows");

        var castle = game.Building("castle01");
        game.TapTile(castle.PositionTileX - 1, castle.PositionTileZ + 1);
        game.Window("popup_info_main_building");
        // The castle's window is open now, so a tap on the land has to fail.
        Assert.That(() => game.TapTile(10, -14), Throws.TypeOf<AssertionException>().With.Message.Contains("lies before the playfield"));
    }
}

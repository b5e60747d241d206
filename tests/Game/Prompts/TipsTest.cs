namespace Tormelin.Tests;

public sealed class TipsTest
{
    [Test]
    public void AGoodTellsItsNameWhileThePointerRestsOnItAndNothingCoversIt()
    {
        using var game = HeadlessGame.Start(new GameSetup());
        Open("popup_prompt_citizen_task");
        var wish = game.Window("popup_prompt_citizen_task");
        var good = wish["give/amounts"].Rows[0].Point;
        Assert.That(TipAt(good), Is.EqualTo("Timber").IgnoreCase);
        Assert.That(TipAt(wish["message"].Point), Is.Null);

        Open("popup_prompt_coming_soon");
        game.Window("popup_prompt_coming_soon");
        Assert.That(TipAt(good), Is.Null);

        void Open(string page) => Page.All.Single(found => found.Name == page).Steps(game);

        string? TipAt(System.Numerics.Vector2 point)
        {
            game.Hover(point);
            game.Run(1);
            return UiRoot.Current!.Object.FindBelow("tip", inactive: false)?.GetBelow<UiLabel>()!.Text;
        }
    }
}

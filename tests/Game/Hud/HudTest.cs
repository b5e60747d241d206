namespace Tormelin.Tests;

public sealed class HudTest
{
    [Test]
    public void CoinsAreCountedAsTheyArriveWhileMoreAreOnTheirWay()
    {
        using var game = HeadlessGame.Start();
        game.Run(0.1);
        var counter = SceneObject.Find("hud_base(Clone)/AnchorTopLeft/softcurrency")!.GetBelow<UiLabel>()!;
        string before = counter.Text;
        for (int i = 0; i < 5; i++)
        {
            game.Execute(new PlayerBookNotification { DefinitionId = KnownIds.SoftCurrency, Amount = 10 });
            game.Run(0.4);
        }

        Assert.That(counter.Text, Is.Not.EqualTo(before));
    }
}

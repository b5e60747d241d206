namespace Vorn.Controller.Tests;

public class TimerTest
{
    private readonly TestGame game = new((61, """[{"i":1,"Duration":10},{"i":2,"Duration":30}]"""));

    [Test]
    public void EndsInTheFrameAfterItsTime()
    {
        TimerItem? timer = null;
        game.Execute(new TimerStartNotification { TimerDefinition = game.Content.Timers[1]!, Callback = item => timer = item });
        game.Execute(new TimerStartNotification { TimerDefinition = game.Content.Timers[2]! });
        game.TakeSent();

        game.Wait(10);
        Assert.That(game.TakeSent(), Is.Empty);
        game.Wait(0.001);
        Assert.That(game.TakeSent<TimerFinishedNotification>().Single().TimerItem, Is.EqualTo(timer));
        Assert.That(timer!.TimerTimeFinished, Is.EqualTo(game.Now));
        Assert.That(game.Items.Timers.Count, Is.EqualTo(1));
    }

    [Test]
    public void OneThatIsNotOfThisContentFails() => Assert.That(
        () => game.Execute(new TimerStartNotification { TimerDefinition = new() { Id = 9 } }),
        Throws.TypeOf<TimerModuleException>().With.Message
            .StartsWith("Start timer failed: Book failed: Definition(9:TimerDefinition)"));
}

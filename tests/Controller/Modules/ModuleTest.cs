/*
 * Checks that disposing a PlayerModule cuts it off: afterwards neither a new frame nor a booking
 * command reaches the player proxy.
 */
namespace Vorn.Controller.Tests;

public class ModuleTest
{
    [Test]
    public void ADisposedModuleLeavesNothingBehind()
    {
        var mvc = new MvcHandler();
        var frames = new UpdateHandler();
        long now = 1000;
        var module = new PlayerModule(mvc, new(new()), frames, new(), () => now, 100);
        var player = module.PlayerProxy;
        Assert.That(player.ItemManager.CurrentTick, Is.EqualTo(1000));

        frames.Update(1);
        module.Dispose();
        // The clock moves on before the next frame, so a module that still listened could show a
        // tick of 1001.
        now++;
        frames.Update(1);
        mvc.Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = 1 });
        Assert.That(player.ItemManager.CurrentTick, Is.EqualTo(1000));
        Assert.That(mvc.Model.HasProxy<PlayerProxy>(), Is.False);
    }
}

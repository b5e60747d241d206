namespace Crash;

public class CrashTest
{
    [Test]
    public void AKilledGameLoadsItsLastSave()
    {
        var killer = new Killer("");
        killer.Run(kills: 8, lanes: 4);
        Assert.That(killer.Faults, Is.Empty);
        Assert.That(killer.ToString(), Does.Not.Contain(" 0 saves"));
    }
}

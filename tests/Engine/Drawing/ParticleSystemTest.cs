namespace Engine.Tests;

public sealed class ParticleSystemTest : SceneFixture
{
    [Test]
    public void ParticlesFlyUntilTheirLifeEnds()
    {
        new SceneObject("camera").Add<Camera>();
        var smoke = new SceneObject("smoke").Add<ParticleSystem>();
        (smoke.Rate, smoke.Max, smoke.Life) = (10, 15, new(1, 1));
        smoke.Transform.LocalPosition = new(0, 0, 5);
        Run(16, 1 / 32f);
        Assert.That(smoke.Alive, Is.EqualTo(5));
        smoke.Emit(20);
        Run(1, 0);
        Assert.That((smoke.Alive, Backend.Frame.Vertices.Length), Is.EqualTo((15, 15 * 4)));

        smoke.Stop();
        Run(24, 1 / 32f);
        Assert.That(smoke.Playing, Is.True);
        Run(16, 1 / 32f);
        Assert.That((smoke.Playing, smoke.Alive), Is.EqualTo((false, 0)));
        smoke.Object.SetActive(false);
        smoke.Object.SetActive(true);
        Assert.That(smoke.Playing, Is.True);
    }
}

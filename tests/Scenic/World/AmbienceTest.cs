/*
 * Checks effects that run by themselves, by stepping the loop and then reading a position or a
 * count of particles. The scenes are built from bare components, so no content is needed.
 */
using System.Numerics;

namespace Vorn.Scenic.Tests;

public sealed class AmbienceTest : SceneFixture
{
    [Test]
    public void ButterfliesFlyAsFastOnEveryScreen()
    {
        Assert.That(Fly(240), Is.EqualTo(Fly(48)).Within(0.3f));

        float Fly(int framesPerSecond)
        {
            // The same seed gives both flights the same random choices, so only the frame rate
            // differs: 960 steps against 192 for the same four seconds.
            Rnd.Seed(1);
            var loop = new Loop(Backend);
            var butterfly = new SceneObject("butterfly");
            var place = butterfly.Add<TileObjectDisplayObject>();
            butterfly.Add<EnvironmentButterflyBehaviour>();
            for (int i = 0; i < framesPerSecond * 4; i++)
                loop.Step(1f / framesPerSecond);
            return place.Position.X;
        }
    }

    [Test]
    public void ParticlesRestWhileNobodySeesThem()
    {
        new SceneObject("camera") { Transform = { LocalPosition = new Vector3(0, 0, -20) } }.Add<Camera>().Size = 8;
        var smoke = new SceneObject("smoke");
        var particles = smoke.Add<ParticleSystem>();
        smoke.Add<ParticleSystemPauseOnInvisible>();
        Run(10);
        int alive = particles.Alive;
        smoke.Transform.LocalPosition = new Vector3(8.1f, 0, 0);
        // A few steps let the pause take hold before the count is noted. The test also asks for
        // particles at the start, as 0 would equal 0 even if none had ever flown.
        Run(5);
        int left = particles.Alive;
        Run(20);
        Assert.That((alive > 0, particles.Alive), Is.EqualTo((true, left)));
    }

    [Test]
    public void ABurstIsAsLargeAsItMayBe()
    {
        var trigger = new SceneObject("sparks").Add<ScenicTriggerParticleSystem>();
        // At a rate of 0 nothing appears by itself, so the 7 come from the burst, which fills the
        // system up to Max.
        var sparks = trigger.ParticleSystem = trigger.Object.Add<ParticleSystem>();
        (sparks.Rate, sparks.Max) = (0, 7);
        Run(1);
        trigger.Trigger();
        Assert.That(sparks.Alive, Is.EqualTo(7));
    }
}

using System.Numerics;

[assembly: FixtureLifeCycle(LifeCycle.InstancePerTestCase)]

namespace Vorn.Scenic.Tests;

/// <summary>An empty scene for every test.</summary>
public abstract class SceneFixture
{
    internal SceneFixture() => Loop = new Loop(Backend);

    protected HeadlessBackend Backend { get; } = new(1000, 1000);

    protected Loop Loop { get; }

    [TearDown]
    public void End() => Backend.Dispose();

    protected void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            Loop.Step(0.1f);
    }

    protected void Point(float x, float y, bool down = false, bool held = false, bool up = false)
    {
        (Backend.Input.Pointer, Backend.Input.MouseDown, Backend.Input.MouseHeld, Backend.Input.MouseUp) =
            (new Vector2(x, y), down, held, up);
        Loop.Step(0.1f);
    }
}

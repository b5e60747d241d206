/*
 * Tests when the handler calls what is registered with it. Run plays numbered frames of half a
 * second, and Note writes down the frame in which it was called, so the list is a timetable. The
 * last test lets a thread drive the handler instead.
 */
namespace Vorn.Controller.Tests;

public class UpdateHandlerTest
{
    private readonly UpdateHandler handler = new();
    private readonly List<int> frames = [];
    private int frame;

    /// <summary>
    /// Frame n ends at n/2 seconds. An interval of 2 without a delay calls at once and then at 2
    /// and 4 seconds, which gives frames 1, 4 and 8, not 1, 5 and 9. Zero loops means no end.
    /// </summary>
    [TestCase(0f, 0f, 0, ExpectedResult = new[] { 1, 2, 3, 4, 5, 6, 7, 8 })]
    [TestCase(2f, 0f, 0, ExpectedResult = new[] { 1, 4, 8 })]
    [TestCase(2f, 2f, 0, ExpectedResult = new[] { 4, 8 })]
    [TestCase(0f, 1f, 1, ExpectedResult = new[] { 2 })]
    [TestCase(1f, 0f, 2, ExpectedResult = new[] { 1, 2 })]
    public int[] CallsAtHalfASecondPerFrame(float interval, float delay, int loops)
    {
        handler.Register(Note, interval, delay, loops);
        Run(8);
        return [.. frames];
    }

    [Test]
    public void ChangesTakeEffectInTheNextFrame()
    {
        handler.RegisterOneShot(_ => handler.Register(Note), 0);
        Run(3);
        Assert.That(frames, Is.EqualTo([2, 3]));

        // Note is still registered from before. It is not called in frame 4, so Unregister leaves
        // neither registration behind.
        handler.Register(Note);
        handler.Unregister(Note);
        Run(1);
        Assert.That(frames, Has.Count.EqualTo(2));
    }

    [Test]
    public void AFailureEndsOnlyItsFrame()
    {
        // Throws in frames 1 and 2, which ends the frame before Note has its turn. The one-shot
        // stays registered until a call succeeds.
        handler.RegisterOneShot(_ => _ = frame < 3 ? throw new TimeoutException() : 0, 0);
        handler.Register(Note);
        Assert.That(() => Run(1), Throws.TypeOf<TimeoutException>());
        Assert.That(() => Run(1), Throws.TypeOf<TimeoutException>());
        Run(2);
        Assert.That(frames, Is.EqualTo([3, 4]));
    }

    [Test]
    public void RunsOnAThreadOfItsOwn()
    {
        using var called = new ManualResetEventSlim();
        handler.Register(_ => called.Set());
        UpdateRunner.Run("test", handler, 1);
        Assert.That(called.Wait(10_000), Is.True);

        UpdateRunner.StopAll();
        UpdateRunner.Run("test", new(), 1); // the name is free again
        UpdateRunner.Stop("test");
    }

    private void Note(float deltaTime) => frames.Add(frame);

    private void Run(int count)
    {
        for (; count > 0; count--)
        {
            // Counted before the update, so the first frame is 1.
            frame++;
            handler.Update(0.5f);
        }
    }
}

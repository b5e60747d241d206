namespace Vorn.Scenic.Tests;

public sealed class ScenicViewTest
{
    private readonly UpdateHandler frames = new();
    private readonly MvcHandler mvc;
    private readonly Listener listener = new();

    public ScenicViewTest()
    {
        mvc = new(view: new ScenicView(frames));
        mvc.View.RegisterMediator(listener, "default");
    }

    [Test]
    public void NotificationsOfAllThreadsArriveInOrderWithTheNextFrame()
    {
        mvc.View.SendNotification(new Said { Word = "a" });
        Task.Run(() => mvc.View.SendNotification(new Said { Word = "b" })).Wait();
        mvc.View.SendNotification(new ScenicFocusRegainedNotification());
        Assert.That(listener.Heard, Is.Empty);
        frames.Update(0);
        frames.Update(0);
        Assert.That(listener.Heard, Is.EqualTo(["a", "b", "focus", "after"]));
    }

    [Test]
    public void WhatIsSentWhileListeningComesOneFrameLater()
    {
        listener.Answer = () => mvc.View.SendNotification(new Said { Word = "b" });
        mvc.View.SendNotification(new Said { Word = "a" });
        frames.Update(0);
        Assert.That(listener.Heard, Is.EqualTo(["a", "after"]));
        listener.Answer = null;
        frames.Update(0);
        Assert.That(listener.Heard, Is.EqualTo(["a", "after", "b", "after"]));
    }

    [Test]
    public void WhoWasRemovedHearsNothingMore()
    {
        mvc.View.SendNotification(new Said { Word = "a" });
        frames.Update(0);
        mvc.View.SendNotification(new Said { Word = "b" });
        mvc.View.RemoveMediator<Listener>();
        mvc.View.SendNotification(new Said { Word = "c" });
        frames.Update(0);
        Assert.That(listener.Heard, Is.EqualTo(["a", "after"]));
        Assert.That(mvc.View.RetrieveMediators("default"), Is.Empty);
    }

    [Test]
    public void AStandingGameDoesNotCollectForEver()
    {
        for (int i = 0; i < 8192; i++)
            mvc.View.SendNotification(new Said { Word = "a" });
        Assert.That(() => mvc.View.SendNotification(new Said { Word = "b" }), Throws.InvalidOperationException);
        frames.Update(0);
        Assert.That(() => mvc.View.SendNotification(new Said { Word = "b" }), Throws.Nothing);
    }

    [Test]
    public void AnAgentKnowsTheThreadThatMadeIt()
    {
        var agent = new NotificationAgentMediator(listener, frames);
        bool elsewhere = true;
        var other = new Thread(() => elsewhere = agent.IsOwnerThread);
        other.Start();
        other.Join();
        Assert.That((agent.IsOwnerThread, elsewhere), Is.EqualTo((true, false)));
    }

    [Test]
    public void ACallbackMovesToAnotherSchedulerOnlyIfItRuns()
    {
        var (other, calls) = (new UpdateHandler(), new List<float>());
        var helper = new ScenicUpdateHandlerCallbackHelper(other, calls.Add);
        helper.SwapUpdateHandler(frames);
        frames.Update(1);
        helper.Register();
        helper.SwapUpdateHandler(other);
        frames.Update(2);
        other.Update(3);
        helper.Dispose();
        other.Update(4);
        Assert.That(calls, Is.EqualTo([3]));
    }

    private sealed class Said : CustomViewNotification<Said>
    {
        public required string Word;
    }

    private sealed class Listener : ScenicMediator<Listener>
    {
        public List<string> Heard { get; } = [];

        public Action? Answer { get; set; }

        public override void OnRegister() => View.RegisterObserver(this, [Said.ID, ScenicFocusRegainedNotification.ID]);

        public override void HandleNotification(IViewNotification notification)
        {
            Heard.Add(notification is Said said ? said.Word : "focus");
            Answer?.Invoke();
        }

        public override void AfterHandleNotifications() => Heard.Add("after");
    }
}

namespace Vorn.Controller.Tests;

public class BehaviourModuleTest
{
    private readonly TestGame game = new((39, """[{"i":1}]"""));
    private readonly Rules rules = new();
    private readonly QuestItem quest;

    public BehaviourModuleTest() => quest = game.Book<QuestItem>(1);

    [Test]
    public void RunAtOnceAndThenInEveryFrame()
    {
        Attach();
        Assert.That(rules.Runs, Is.EqualTo(["tick"]));

        // What a rule does to its own actor waits for the next turn.
        rules.OnEvent = _ => Fire(new CancelEvent());
        Fire(new ApplyEvent());
        Assert.That(rules.Runs, Is.EqualTo(["tick", "ApplyEvent"]));

        rules.OnEvent = null;
        game.Wait();
        Assert.That(rules.Runs.Skip(2), Is.EqualTo(["CancelEvent", "tick"]));
        Assert.That(game.TakeSent<BehaviourFiredEventNotification>().Count(), Is.EqualTo(2));
    }

    [Test]
    public void EndWithTheirActor()
    {
        Attach();
        game.Scores.Clear();
        game.Execute(new BehaviourUnregisterQuestNotification { QuestItem = quest });
        Fire(new ApplyEvent());
        game.Wait();
        Assert.That(rules.Runs, Is.EqualTo(["tick"]));
        Assert.That(game.Scores, Is.EqualTo([ProgressScoreWeight.Normal]));
    }

    [Test]
    public void FollowThePoolOfTheirType()
    {
        var (module, slow) = (game.Behaviours, new FrameWorkerPool(1));
        module.RegisterWorkerPool(BehaviourModule.PoolType.Low, slow);
        module.RegisterBehaviour(quest, rules, BehaviourModule.PoolType.Low);
        game.Wait();
        Assert.That(rules.Runs, Has.Count.EqualTo(1));
        slow.Update(0);
        Assert.That(rules.Runs, Has.Count.EqualTo(2));

        module.UnregisterComposite(quest);
        module.UnregisterWorkerPool(BehaviourModule.PoolType.Low);
        module.RegisterBehaviour(quest, rules, BehaviourModule.PoolType.Low);
        slow.Update(0);
        game.Wait();
        Fire(new ApplyEvent());
        Assert.That(rules.Runs.Skip(2), Is.EqualTo(["tick", "ApplyEvent"]));
    }

    [Test]
    public void MayEndInTheirFirstRun()
    {
        rules.OnTick = () => game.Execute(new BehaviourUnregisterQuestNotification { QuestItem = quest });
        Attach();
        game.Wait();
        Assert.That(rules.Runs, Is.EqualTo(["tick"]));
    }

    [Test]
    public void FailuresReachOnlyWhoNamedTheRules()
    {
        game.ExpectedErrors = [];
        Attach();
        rules.OnEvent = _ => throw new TimeoutException("Too late.");
        Fire(new ApplyEvent());
        Assert.That(game.ExpectedErrors, Has.Count.EqualTo(1));

        var unregistered = new BehaviourFireEventUnregisteredNotification
        {
            BehaviourActor = quest,
            BehaviourContainer = rules,
            BehaviourTreeEvent = new ApplyEvent(),
        };
        Assert.That(() => game.Execute(unregistered), Throws.TypeOf<BehaviourModuleException>().With.Message
            .EqualTo("Fire event failed: Too late."));
    }

    [Test]
    public void ABrokenRuleIsLoggedOnce()
    {
        game.ExpectedErrors = [];
        rules.OnTick = () => throw new TimeoutException();
        Attach();
        game.Wait();
        game.Wait();
        Assert.That(game.ExpectedErrors, Has.Count.EqualTo(1));
    }

    private void Attach() =>
        game.Execute(new BehaviourRegisterQuestNotification { QuestItem = quest, Behaviour = rules });

    private void Fire(IBehaviourTreeEvent treeEvent) => game.Execute(
        new BehaviourFireEventRegisteredNotification { BehaviourActor = quest, BehaviourTreeEvent = treeEvent });

    private sealed class Rules : IBehaviourContainer
    {
        public List<string> Runs { get; } = [];

        public Action? OnTick { get; set; }

        public Action<IBehaviourTreeEvent>? OnEvent { get; set; }

        public void Tick(IMvcHandler mvc, IBehaviourActor actor, IBehaviourTreeEvent? treeEvent)
        {
            Runs.Add(treeEvent?.GetType().Name ?? "tick");
            if (treeEvent is null)
                OnTick?.Invoke();
            else
                OnEvent?.Invoke(treeEvent);
        }
    }
}

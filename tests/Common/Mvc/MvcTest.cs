using Common.Mvc;

namespace Common.Tests;

public sealed class MvcTest
{
    private readonly List<string> calls = [];
    private MvcHandler mvc = null!;

    [SetUp]
    public void SetUp()
    {
        calls.Clear();
        mvc = new MvcHandler();
    }

    [Test]
    public void ACommandRunsForItsNotificationAndIsKept()
    {
        var command = new Note(calls, "first");
        mvc.Controller.RegisterCommand(Change.ID, new Note(calls, "replaced"));
        mvc.Controller.RegisterCommand(Change.ID, command);
        mvc.Controller.ExecuteCommand(new Change { Amount = 3 });
        mvc.Controller.ExecuteCommand(new Change { Amount = 4 });
        mvc.Controller.ExecuteCommand(new SimpleControllerNotification("unknown"));
        Assert.That(calls, Is.EqualTo(["first 3", "first 4"]));
        Assert.That(command.Model, Is.SameAs(mvc.Model));

        mvc.Controller.RemoveCommands(["unknown", Change.ID]);
        Assert.That(mvc.Controller.HasCommand(Change.ID), Is.False);
        Assert.That(
            () => mvc.Controller.RegisterCommand("x", typeof(string)),
            Throws.ArgumentException.With.Message.EqualTo("Given commandType(System.String) is not type of ICommand"));
    }

    [Test]
    public void AMacroRegisteredUnderItsOwnNameRunsItsCommandsOnce()
    {
        var macro = new MacroCommand();
        macro.AddSubCommand(typeof(AddOne));
        macro.AddSubCommand(typeof(AddOne));
        mvc.Controller.RegisterCommand(Change.ID, macro);
        var notification = new Change();
        mvc.Controller.ExecuteCommand(notification);
        mvc.Controller.ExecuteCommand(notification);
        Assert.That(notification.Amount, Is.EqualTo(2));
    }

    [Test]
    public void FireAndForgetPrefersTheRegisteredCommand()
    {
        var notification = new Change();
        mvc.Controller.FireAndForgetCommand(notification, typeof(AddOne));
        mvc.Controller.FireAndForgetCommand(notification, typeof(string));
        mvc.Controller.RegisterCommand(Change.ID, new Note(calls, "registered"));
        mvc.Controller.FireAndForgetCommand(notification, typeof(AddOne));
        Assert.That(calls, Is.EqualTo(["registered 1"]));
    }

    [Test]
    public void TypedNotificationsAreNamedAfterTheirClass()
    {
        var notification = new Change { Amount = 5, Reason = null };
        Assert.That(notification.Name, Is.EqualTo("Notification/Common.Tests.MvcTest+Change"));
        Assert.That(notification.ToString(), Is.EqualTo(notification.Name + " -> Amount: 5; Reason: ; "));
        Assert.That(() => notification.Body = 1, Throws.TypeOf<NotImplementedException>());
    }

    [Test]
    public void ProxiesAreFoundByTheirOwnClass()
    {
        var proxy = new Stock(calls);
        mvc.Model.RegisterProxy(proxy);
        Assert.That(mvc.Model.Proxy<Stock>(), Is.SameAs(proxy));
        Assert.That(mvc.Model.Proxy<SpecialStock>(), Is.Null);
        Assert.That(proxy.View, Is.SameAs(mvc.View));
        mvc.Model.RegisterProxy(new Stock(calls));
        Assert.That(mvc.Model.RemoveProxy<Stock>(), Is.Not.SameAs(proxy));
        Assert.That(mvc.Model.RemoveProxy<Stock>(), Is.Null);
        Assert.That(calls, Is.EqualTo(["registered", "registered", "removed"]));
    }

    [Test]
    public void ObserversAreCalledInTheirOrder()
    {
        var first = Register("A");
        var second = Register("B", notification => mvc.View.RemoveObserver(notification.Name, first));
        mvc.View.RegisterObserver(first, ["told", "told"]);
        mvc.View.RegisterObserver(second, ["told"]);
        mvc.View.RegisterObserver(Register("C"), ["told", "other"]);
        mvc.View.SendNotification("told");
        mvc.View.SendNotification("told", 1);
        mvc.View.SendNotification("nobody");
        Assert.That(string.Concat(calls), Is.EqualTo("AABCABC"));
    }

    [Test]
    public void ARemovedMediatorHearsNothingMore()
    {
        var mediator = Register("A");
        mvc.View.RegisterObserver(mediator, ["told", "told"]);
        Assert.That(mvc.View.RemoveMediator("A"), Is.SameAs(mediator));
        mvc.View.SendNotification("told");
        Assert.That(calls, Is.Empty);
        Assert.That(mvc.View.RemoveMediator("A"), Is.Null);
    }

    [Test]
    public void AViewMayPutAnotherObserverInTheMediatorsPlace()
    {
        var agent = new Listener("agent", _ => calls.Add("agent"));
        mvc = new MvcHandler(view: new AgentView(agent));
        mvc.View.RegisterObserver(Register("A"), ["told", "told"]);
        mvc.View.SendNotification("told");
        mvc.View.RemoveMediator("A");
        mvc.View.SendNotification("told");
        Assert.That(calls, Is.EqualTo(["agent", "agent"]));
    }

    [Test]
    public void MediatorsAreKeptInGroups()
    {
        var first = Register("A");
        var grouped = new Listener("B", _ => { });
        Assert.That(() => grouped.View, Throws.InvalidOperationException.With.Message.EqualTo(
            "View was not set yet, do not use this accessor in constructor, use OnRegister() instead."));
        mvc.View.RegisterMediator(grouped, "group");
        Assert.That(mvc.View.RegisterMediator(new Listener("A", _ => { }), "group"), Is.SameAs(first));
        Assert.That(mvc.View.RetrieveMediators("group"), Is.EqualTo([grouped]));
        Assert.That(mvc.View.RetrieveMediators(null), Is.EqualTo([first, grouped]));
        mvc.View.RemoveMediatorGroup("group");
        Assert.That(mvc.View.RetrieveMediators(null), Is.EqualTo([first]));
    }

    [Test]
    public void TypedMediatorsAreFoundByTheirClass()
    {
        var mediator = new Shop();
        mvc.View.RegisterMediator(mediator);
        Assert.That(mvc.View.Mediator<Shop>(), Is.SameAs(mediator));
        Assert.That(mediator.MediatorName, Is.EqualTo("Mediator/Common.Tests.MvcTest+Shop"));
    }

    private Listener Register(string name, Action<IViewNotification>? then = null)
    {
        var listener = new Listener(name, notification =>
        {
            calls.Add(name);
            then?.Invoke(notification);
        });
        mvc.View.RegisterMediator(listener);
        return listener;
    }

    private sealed class Change : CustomControllerNotification<Change>
    {
        public int Amount;
        public string? Reason;
    }

    private sealed class Note(List<string> calls, string name) : SimpleCommand
    {
        public override void Execute(IControllerNotification notification) =>
            calls.Add($"{name} {((Change)notification).Amount}");
    }

    private sealed class AddOne : SimpleCommand
    {
        private AddOne() { }

        public override void Execute(IControllerNotification notification) => ((Change)notification).Amount++;
    }

    private class Stock(List<string> calls) : CustomProxy<Stock>
    {
        public override void OnRegister() => calls.Add("registered");

        public override void OnRemove() => calls.Add("removed");
    }

    private sealed class SpecialStock(List<string> calls) : Stock(calls);

    private sealed class Shop : CustomMediator<Shop>;

    private sealed class AgentView(IViewMediator agent) : View
    {
        public override void RegisterObserver(IViewMediator mediator, string[] notifications) =>
            base.RegisterObserver(agent, notifications);

        public override void RemoveObserver(string notificationName, IViewMediator mediator) =>
            base.RemoveObserver(notificationName, agent);
    }

    private sealed class Listener(string name, Action<IViewNotification> heard) : BaseMediator(name)
    {
        public override void HandleNotification(IViewNotification notification) => heard(notification);
    }
}

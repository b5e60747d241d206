using System.Diagnostics.CodeAnalysis;
using Common.Tree;

namespace Vorn.Scenic;

/// <summary>
/// A tree that decides about save games. Nothing in it waits: a step that takes time starts the work, and the end of the
/// work ticks the tree again, which decides anew by what the actor knows then.
/// </summary>
public abstract class ProgressBehaviourBase : BehaviourBase<ProgressBehaviourContext>
{
    private readonly IMvcHandler mvc;

    [SetsRequiredMembers]
    protected ProgressBehaviourBase(IMvcHandler mvc)
    {
        this.mvc = mvc;
        Controller = mvc.Controller;
    }

    protected ProgressProxy Proxy => field ??= mvc.Model.Proxy<ProgressProxy>()!;

    protected ProgressManager Manager => Proxy.ProgressManager;

    protected override ProgressBehaviourContext CreateContext(IBehaviourActor actor, IBehaviourTreeEvent? treeEvent) =>
        new((ProgressBehaviourActor)actor, treeEvent);

    protected static Composite<ProgressBehaviourContext> IfAnswer<T>(Composite<ProgressBehaviourContext>? child = null)
        where T : IBehaviourTreeEvent => If(context => context.IsEvent<T>(), child);

    protected Composite<ProgressBehaviourContext> ReTick() => Do(context => TickAgain(context, null));

    protected Composite<ProgressBehaviourContext> SetConnectCloud(bool? value) => Do(context =>
    {
        context.Actor.ConnectCloud = value;
        Proxy.CloudConnectStatusChanged(value);
    });

    protected Composite<ProgressBehaviourContext> Login(bool silent) => Do(context =>
        context.Actor.Login(silent, answer => TickAgain(context, answer)));

    protected Composite<ProgressBehaviourContext> CreateProgressList() => Do(context =>
        Controller.ExecuteCommand(new ProgressFetchNotification { Callback = _ => TickAgain(context, null) }));

    /// <summary>The last step of loading: nothing ticks the tree again. A failure is thrown.</summary>
    protected Composite<ProgressBehaviourContext> AdoptProgress() => Do(context => Controller.ExecuteCommand(
        new ProgressAdoptNotification { Callback = (success, _) => context.Actor.IsProgressLoaded = success }));

    protected Composite<ProgressBehaviourContext> FilterProgresses(ProgressSource source) => Do(_ => Manager.Filter(source));

    protected Composite<ProgressBehaviourContext> SetCurrentProgresses() => Do(context =>
    {
        context.Actor.CurrentCloudProgressMeta = Manager.GetLatest(ProgressSource.Cloud);
        context.Actor.CurrentLocalProgressMeta = Manager.GetLatest(ProgressSource.Local);
    });

    /// <summary>The player's answer ticks the tree again; mere hints have none.</summary>
    protected Composite<ProgressBehaviourContext> Prompt(ProgressPrompt prompt) => Do(context => Proxy.OnPromptExpected(
        prompt,
        answer => TickAgain(context, answer),
        context.Actor.CurrentLocalProgressMeta,
        context.Actor.CurrentCloudProgressMeta));

    protected void TickAgain(ProgressBehaviourContext context, IBehaviourTreeEvent? answer) =>
        Controller.ExecuteCommand(new BehaviourFireEventUnregisteredNotification
        {
            BehaviourActor = context.Actor,
            BehaviourTreeEvent = answer,
            BehaviourContainer = this,
        });
}

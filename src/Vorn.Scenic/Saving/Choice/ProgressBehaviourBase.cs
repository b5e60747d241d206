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

    protected ProgressProxy Proxy => field ??= mvc.Model.RequireProxy<ProgressProxy>();

    protected ProgressManager Manager => Proxy.ProgressManager;

    protected override ProgressBehaviourContext CreateContext(IBehaviourActor actor, IBehaviourTreeEvent? treeEvent) =>
        new((ProgressBehaviourActor)actor, treeEvent);

    protected static Composite<ProgressBehaviourContext> IfAnswer<T>(Composite<ProgressBehaviourContext>? child = null)
        where T : IBehaviourTreeEvent => If(context => context.IsEvent<T>(), child);

    protected Composite<ProgressBehaviourContext> ReTickAction() => Do(context => TickAgain(context, null));

    protected Composite<ProgressBehaviourContext> SetConnectCloudDecoratorContinue(bool? value) => Do(context =>
    {
        context.Actor.ConnectCloud = value;
        Proxy.CloudConnectStatusChanged(value);
    });

    protected Composite<ProgressBehaviourContext> Login(bool silent) => Do(context =>
        context.Actor.Login(silent, answer => TickAgain(context, answer)));

    protected Composite<ProgressBehaviourContext> ProgressCreateListAction() => Do(context =>
        Controller.ExecuteCommand(new ProgressFetchNotification { Callback = _ => TickAgain(context, null) }));

    /// <summary>The last step of loading: nothing ticks the tree again. A failure is thrown.</summary>
    protected Composite<ProgressBehaviourContext> ProgressAdoptAction() => Do(context => Controller.ExecuteCommand(
        new ProgressAdoptNotification { Callback = (success, _) => context.Actor.IsProgressLoaded = success }));

    /// <summary>Asks the cloud for its save. If it does not answer, the player is signed out and told, and the run ends.</summary>
    protected Composite<ProgressBehaviourContext> ProgressFetchCompareAction() => Do(context => Controller.ExecuteCommand(
        new ProgressFetchCompareNotification
        {
            Source = ProgressSource.Cloud,
            Callback = (_, meta) =>
            {
                (context.Actor.HasCloudProgress, context.Actor.CurrentCloudProgressMeta) = (meta is not null, meta);
                TickAgain(context, null);
            },
            Failed = () =>
            {
                // Left signed in, he would be offered to sign out, which gives up a castle that has no copy.
                context.Actor.Logout();
                Proxy.OnPromptExpected(ProgressPrompt.LoginFailedHint, _ => { });
            },
        }));

    protected Composite<ProgressBehaviourContext> ProgressSaveAction() =>
        Do(_ => Controller.ExecuteCommand(new ProgressSaveNotification()));

    /// <summary>Nothing is saved any more afterwards: the game has to end.</summary>
    protected Composite<ProgressBehaviourContext> ProgressResetAction(ProgressSource source) => Do(_ =>
    {
        Controller.ExecuteCommand(new ProgressShutdownNotification());
        Controller.ExecuteCommand(new ProgressResetNotification { Source = source });
    });

    protected Composite<ProgressBehaviourContext> FilterProgressesAction(ProgressSource source) => Do(_ => Manager.Filter(source));

    /// <summary>The player keeps the castle of this computer; the cloud's copy stays where it is.</summary>
    protected Composite<ProgressBehaviourContext> OutrankCloudAction() =>
        Do(context => Manager.Outrank(context.Actor.CurrentCloudProgressMeta!));

    protected Composite<ProgressBehaviourContext> SetCurrentProgressesAction() => Do(context =>
    {
        context.Actor.CurrentCloudProgressMeta = Manager.GetLatest(ProgressSource.Cloud);
        context.Actor.CurrentLocalProgressMeta = Manager.GetLatest(ProgressSource.Local);
    });

    /// <summary>The player's answer ticks the tree again; mere hints have none.</summary>
    protected Composite<ProgressBehaviourContext> PromptAction(ProgressPrompt prompt) => Do(context => Proxy.OnPromptExpected(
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

using System.Diagnostics.CodeAnalysis;
using Common.Tree;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>Decides at the start which save is loaded: first whose saves count, then which of them.</summary>
[method: SetsRequiredMembers]
public sealed class ProgressLoadBehaviour(IMvcHandler mvc) : ProgressBehaviourBase(mvc)
{
    protected override Composite<ProgressBehaviourContext> GetComposite()
    {
        var tree = FirstOf(
            If(context => context.Actor.CanLoad, IfElse(_ => Manager.HasFetched, Load(), ProgressCreateListAction())),
            IfElse(context => context.Actor.IsLoggedIn, CheckAccount(), SignIn()));

        // The start-up waits for an outcome, so a failure has to be one.
        return Do(context =>
        {
#pragma warning disable CA1031 // the player reads about it, whatever it is
            try
            {
                tree.Tick(context);
            }
            catch (Exception failure)
            {
                Fail(context, failure);
            }
#pragma warning restore CA1031
        });
    }

    /// <summary>Offers a way on when saves are busy, out of reach or all damaged, so that the game can still be started.</summary>
    private void Fail(ProgressBehaviourContext context, Exception failure)
    {
        var prompt = ExceptionHelper.Contains<StoreUnreachableException>(failure) ? ProgressPrompt.ProgressUnreachable
            : !Manager.SkipsBusySaves && ExceptionHelper.Contains<ProgressBusyException>(failure) ? ProgressPrompt.ProgressBusy
            : ProgressPrompt.ProgressUnreadable;
        bool isAsked = Manager.HasFetched && !ExceptionHelper.Contains<InvalidVersionException>(failure)
            && Proxy.OnPromptExpected(prompt, answer =>
            {
                switch (prompt, answer)
                {
                    case (ProgressPrompt.ProgressUnreadable, ApplyEvent):
                        Manager.GiveUp();
                        break;
                    case (ProgressPrompt.ProgressUnreachable, ApplyEvent):
                        RequestAccount();
                        Manager.ForgetFetched();
                        break;
                    case (_, ApplyEvent):
                        Manager.ForgetFetched();
                        break;
                    case (ProgressPrompt.ProgressBusy, RemoveEvent):
                        Manager.SkipsBusySaves = true;
                        break;
                    case (ProgressPrompt.ProgressUnreachable, RemoveEvent):
                        Manager.SkipsUnreachableStores = true;
                        break;
                    default:
                        End();
                        return;
                }

                TickAgain(context, null);
            });
        if (!isAsked)
            End();

        void End() => (context.Actor.LoadException, context.Actor.IsProgressLoaded) = (failure, true);
    }

    /// <summary>If there is one already, it stays.</summary>
    private void RequestAccount() => Controller.ExecuteCommand(new RemoteStartupNotification());

    /// <summary>Between saves of this computer alone the best one is chosen without a question.</summary>
    private Composite<ProgressBehaviourContext> Load() => IfElse(
        _ => Manager.HasTwoCastles() || (Manager.HasOwnerConflict() && Manager.GetLatest(ProgressSource.Cloud) is not null),
        FirstOf(
            IfAnswer<RemoveEvent>(AllOf(FilterProgressesAction(ProgressSource.Local), ProgressAdoptAction())),
            IfAnswer<ApplyEvent>(AllOf(OutrankCloudAction(), FilterProgressesAction(ProgressSource.Cloud), ProgressAdoptAction())),
            AllOf(SetCurrentProgressesAction(), PromptAction(ProgressPrompt.ProgressLoadSource))),
        IfElse(_ => Manager.FindCopyOfMissingSaves() is not null, OfferCopy(), ProgressAdoptAction()));

    private Composite<ProgressBehaviourContext> OfferCopy() => FirstOf(
        IfAnswer<ApplyEvent>(AllOf(Do(_ => Manager.Restore(ProgressSource.Local, ProgressSource.Local)), ProgressAdoptAction())),
        IfAnswer<RemoveEvent>(AllOf(Do(_ => Manager.GiveUpCopies()), ProgressAdoptAction())),
        Do(context => Proxy.OnPromptExpected(
            ProgressPrompt.ProgressMissing, answer => TickAgain(context, answer), other: Manager.FindCopyOfMissingSaves())));

    private Composite<ProgressBehaviourContext> CheckAccount() => IfElse(
        context => context.Actor.HasExpectedIdentifier(),
        AllOf(SetConnectCloudDecoratorContinue(true), Do(context => context.Actor.UpdateIdentifier()),
            Do(context => context.Actor.CanLoad = true), ReTickAction()),
        FirstOf(
            // The module goes on: the world that is loaded next must be saved as well.
            IfAnswer<ApplyEvent>(AllOf(
                Do(context => context.Actor.UpdateIdentifier()),
                Do(_ => Controller.ExecuteCommand(new ProgressResetNotification { Source = ProgressSource.Local })),
                // A new account, or the backup of the old one would bring the castle back.
                Do(_ => RequestAccount()),
                ReTickAction())),
            IfAnswer<CancelEvent>(AllOf(
                Do(context => context.Actor.Logout()),
                Do(context => context.Actor.UserLoginAttempts = 0),
                SetConnectCloudDecoratorContinue(null),
                ReTickAction())),
            PromptAction(ProgressPrompt.ProgressReset)));

    /// <summary>Silently at first, then once with the player's help, and else without the cloud.</summary>
    private Composite<ProgressBehaviourContext> SignIn() => IfElse(
        context => context.Actor.SilentLoginAttempts > 0,
        FirstOf(
            If(
                context => context.Actor.ConnectCloud == false || context.IsEvent<CancelEvent>(),
                AllOf(
                    SetConnectCloudDecoratorContinue(false),
                    PromptAction(ProgressPrompt.HintOffline),
                    Do(context => context.Actor.CanLoad = true),
                    ReTickAction())),
            If(
                context => context.Actor.ConnectCloud == true || context.IsEvent<ApplyEvent>(),
                IfElse(
                    context => context.Actor.UserLoginAttempts > 0,
                    AllOf(SetConnectCloudDecoratorContinue(false), ReTickAction()),
                    AllOf(SetConnectCloudDecoratorContinue(true), Do(context => context.Actor.UserLoginAttempts++), Login(silent: false)))),
            PromptAction(ProgressPrompt.ConnectCloud)),
        AllOf(Do(context => context.Actor.SilentLoginAttempts++), Login(silent: true)));
}

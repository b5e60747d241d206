using System.Diagnostics.CodeAnalysis;
using Common.Tree;

namespace Vorn.Scenic;

/// <summary>Connects or disconnects the copy in the cloud during play. It begins with an <see cref="InitializeEvent"/>.</summary>
[method: SetsRequiredMembers]
public sealed class ProgressRegisterBehaviour(IMvcHandler mvc) : ProgressBehaviourBase(mvc)
{
    protected override Composite<ProgressBehaviourContext> GetComposite() => IfElse(
        context => context.Actor.IsLoggedIn,
        FirstOf(
            IfAnswer<InitializeEvent>(PromptAction(ProgressPrompt.DisconnectCloud)),
            IfAnswer<LogoutEvent>(AllOf(Do(context => context.Actor.ResetIdentifier()), Logout(), StartOver())),
            IfElse(context => context.Actor.HasExpectedIdentifier(), Compare(), AskForOtherAccount())),
        FirstOf(IfAnswer<InitializeEvent>(Login(silent: false)), PromptAction(ProgressPrompt.LoginFailedHint)));

    private Composite<ProgressBehaviourContext> Compare() => FirstOf(
        If(context => context.Actor.HasCloudProgress is null, ProgressFetchCompareAction()),
        If(
            context => context.Actor.CurrentCloudProgressMeta is not { } copy || Manager.IsSettled(copy),
            AllOf(Connect(), ProgressSaveAction())),
        IfAnswer<RemoveEvent>(AllOf(Connect(), StartOver())),
        IfAnswer<ApplyEvent>(AllOf(Connect(), OutrankCloudAction(), ProgressSaveAction())),
        IfAnswer<CancelEvent>(Logout()),
        PromptAction(ProgressPrompt.ProgressRegisterSource));

    private Composite<ProgressBehaviourContext> AskForOtherAccount() => FirstOf(
        IfAnswer<ApplyEvent>(AllOf(Connect(), StartOver())),
        IfAnswer<CancelEvent>(Logout()),
        PromptAction(ProgressPrompt.ProgressReset));

    private static Composite<ProgressBehaviourContext> Connect() => Do(context => context.Actor.UpdateIdentifier());

    private static Composite<ProgressBehaviourContext> Logout() => Do(context => context.Actor.Logout());

    /// <summary>The next start loads what the other stores hold.</summary>
    private Composite<ProgressBehaviourContext> StartOver() =>
        AllOf(ProgressResetAction(ProgressSource.Local), PromptAction(ProgressPrompt.ExitGame));
}

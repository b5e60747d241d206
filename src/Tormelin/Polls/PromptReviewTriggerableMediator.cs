namespace Tormelin;

/// <summary>Asks for a review on each <see cref="ScenicShowReviewNotification"/>.</summary>
public sealed class PromptReviewTriggerableMediator(IScenicNativeDialogPromptReview prompt, string titleTag, string messageTag)
    : ScenicMediator<PromptReviewTriggerableMediator>
{
    public override void OnRegister() => View.RegisterObserver(this, [ScenicShowReviewNotification.ID]);

    public override void HandleNotification(IViewNotification notification) =>
        prompt.Open(Facade.I18nManager.GetFormatted(titleTag), Facade.I18nManager.GetFormatted(messageTag));
}

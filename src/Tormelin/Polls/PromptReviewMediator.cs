namespace Tormelin;

/// <summary>Asks an experienced player for a review, once in a run; the prompt keeps its own distance between runs.</summary>
public sealed class PromptReviewMediator(IScenicNativeDialogPromptReview prompt, string titleTag, string messageTag)
    : ExperienceMediatorBase<PromptReviewMediator>(triggerLimitXp: 2500)
{
    public override void OnRegister() => AwaitExperience();

    protected override void OnExperienceReached() =>
        prompt.Open(Facade.I18nManager.GetFormatted(titleTag), Facade.I18nManager.GetFormatted(messageTag));
}

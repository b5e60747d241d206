namespace Vorn.Scenic;

/// <summary>For a store that knows the game by its package.</summary>
public sealed class ScenicNativeDialogPromptReviewGoogle(ScenicViewProxy facade, int hoursBetweenPrompts)
    : ScenicNativeDialogPromptReviewBase(facade, "", hoursBetweenPrompts);

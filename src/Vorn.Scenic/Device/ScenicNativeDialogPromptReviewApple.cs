namespace Vorn.Scenic;

/// <summary>For a store that knows the game by a number.</summary>
public sealed class ScenicNativeDialogPromptReviewApple(ScenicViewProxy facade, string iTunesAppId, int hoursBetweenPrompts)
    : ScenicNativeDialogPromptReviewBase(facade, iTunesAppId, hoursBetweenPrompts);

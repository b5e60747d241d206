namespace Vorn.Scenic;

/// <summary>Asks the player for a word about the game on its store page.</summary>
public interface IScenicNativeDialogPromptReview : IDisposable
{
    /// <summary>Shows nothing without a store page, or too soon after the last question.</summary>
    void Open(string title, string message);
}

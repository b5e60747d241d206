namespace Tormelin;

/// <summary>A special offer that decides by itself what it shows and when it ends. Disposing it removes what it shows.</summary>
public interface IPromotion : IDisposable
{
    /// <summary>It has run its course.</summary>
    event Action<IPromotion>? FinishedCallback;

    /// <summary>Asked once, while the game loads.</summary>
    bool IsAvailable { get; }

    /// <summary>The game has begun.</summary>
    void Start();

    void HandleNotification(IViewNotification notification);
}

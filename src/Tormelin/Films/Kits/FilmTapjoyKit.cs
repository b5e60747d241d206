namespace Tormelin;

/// <summary>The offer wall is the game's own film; each adds a point to a balance that lasts for this run.</summary>
public sealed class FilmTapjoyKit : Component, ITapjoyKit
{
    private int balance;

    public event Action<int>? GetTapPointsSucceeded, SpendTapPointsSucceeded;

    public event Action? SpendTapPointsFailed, ViewClosed;

    /// <summary>Set by the one who has it registered.</summary>
    public FilmProjector Projector { get; set; } = null!;

    public void Connect(string appId, string secretKey)
    {
    }

    public void ShowOffers()
    {
        if (Projector.OffersPaidFilm())
            Projector.ShowPaid(HandleClosed, () => HandleClosed(wasSeen: false));
    }

    public void GetTapPoints() => Projector.Later(() => GetTapPointsSucceeded?.Invoke(balance));

    public void SpendTapPoints(int points) => Projector.Later(() =>
    {
        if (points > balance)
        {
            SpendTapPointsFailed?.Invoke();
            return;
        }

        balance -= points;
        SpendTapPointsSucceeded?.Invoke(balance);
    });

    private void HandleClosed(bool wasSeen)
    {
        balance += wasSeen ? 1 : 0;
        ViewClosed?.Invoke();
    }
}

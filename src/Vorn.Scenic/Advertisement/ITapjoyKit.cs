namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicAdvertisementTapjoy"/> needs of its service. Events arrive on the main thread.</summary>
public interface ITapjoyKit
{
    /// <summary>With the balance.</summary>
    event Action<int>? GetTapPointsSucceeded;

    /// <summary>With what is left.</summary>
    event Action<int>? SpendTapPointsSucceeded;

    event Action? SpendTapPointsFailed;

    event Action? ViewClosed;

    void Connect(string appId, string secretKey);

    void ShowOffers();

    void GetTapPoints();

    void SpendTapPoints(int points);
}

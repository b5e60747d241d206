using Common.Network.Rest;

namespace Vorn.Scenic;

/// <summary>Tells a working connection from one that answers everything with a page of its own, as that of a hotel does.</summary>
/// <param name="marker">Stands near the start of the page.</param>
public sealed class ReachabilityProbe(BackEnd backEnd, string path, string marker)
{
    private const int Timeout = 10_000, MarkerWithin = 80;

    private readonly RestClient restClient = backEnd.CreateClient(Timeout);

    /// <summary>Waits for the answer: not for the main thread.</summary>
    public bool IsInternetReachable()
    {
        using var response = restClient.Get<string>(path);
        string page = response.GetStringOrEmpty();
        return (int)response.StatusCode is >= 200 and < 299
            && page.AsSpan(0, Math.Min(page.Length, MarkerWithin)).Contains(marker, StringComparison.Ordinal);
    }
}

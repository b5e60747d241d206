/*
 * Finds a network by name among those given at construction, and announces results of publishing.
 * It publishes nothing itself: HasPublished only passes on what it is told.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class SocialProxy(IReadOnlyList<ISocialNetworkImplementor> socialNetworks) : CustomProxy<SocialProxy>
{
    /// <exception cref="NotSupportedException">There is no such network.</exception>
    public ISocialNetworkImplementor GetSocialNetwork(string network)
    {
        ArgumentNullException.ThrowIfNull(network);
        // Case counts: "Facebook" does not find "facebook". Of two networks with one name, the
        // first in the list wins.
        return socialNetworks.FirstOrDefault(candidate => candidate.Network == network)
            ?? throw new NotSupportedException($"Given network '{network}' is not loaded");
    }

    public void HasPublished(SocialResult result, object? parent) =>
        SendNotification(new SocialPublishedNotification { Result = result, Parent = parent });
}

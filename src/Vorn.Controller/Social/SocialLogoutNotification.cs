/*
 * Asks for a logout from the social network named here.
 */
namespace Vorn.Controller;

public sealed class SocialLogoutNotification : CustomControllerNotification<SocialLogoutNotification>
{
    public required string Network;
}

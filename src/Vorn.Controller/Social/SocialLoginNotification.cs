/*
 * Asks for a login to the social network named here.
 */
namespace Vorn.Controller;

public sealed class SocialLoginNotification : CustomControllerNotification<SocialLoginNotification>
{
    public required string Network;
}

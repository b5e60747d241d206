/*
 * Asks a network to open its invite dialogue for the given InviteEntity.
 */
namespace Vorn.Controller;

public sealed class SocialOpenInviteDialogueNotification : CustomControllerNotification<SocialOpenInviteDialogueNotification>
{
    public required string Network;

    public required SocialInviteEntity InviteEntity;
}

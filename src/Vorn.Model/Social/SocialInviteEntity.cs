/*
 * Holds the texts of an invitation; two with equal texts are equal, as records compare by value.
 */
namespace Vorn.Model;

public sealed record SocialInviteEntity(string Title, string Message, string Payload = "");

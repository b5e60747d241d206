/*
 * Tells how a social call ended; none is 0, so an unset value matches no member.
 */
namespace Vorn.Model;

public enum SocialResult
{
    Success = 200,
    Busy = 300,
    Failure = 400,
    Cancel = 600,
}

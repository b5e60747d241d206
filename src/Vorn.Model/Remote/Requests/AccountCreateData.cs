/*
 * Asks for an account; with no fields of its own, it leaves the envelope to name the sender.
 */
namespace Vorn.Model;

public sealed class AccountCreateData : IRequestData
{
    public string Uri => "/account/create";
}

/*
 * Asks for a progress reset by its path alone, with no keyed values.
 */
namespace Vorn.Model;

public sealed class BinaryProgressResetData : IRequestData
{
    public string Uri => "/binary/progressreset";
}

/*
 * Adds a file name to the user's identity, for BackendVask.SetUserBinary.
 */
namespace Vorn.Model;

public sealed class BackendUserFileObject : BackendUserBase
{
    public string? Filename { get; set; }
}

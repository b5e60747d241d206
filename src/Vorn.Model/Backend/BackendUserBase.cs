/*
 * Identifies the user in backend requests; a null UserId means none is known.
 */
namespace Vorn.Model;

public class BackendUserBase
{
    public long? UserId { get; set; }

    public string? AuthToken { get; set; }
}

/*
 * Describes a user; SetUserMeta leaves out an empty name and a null login.
 */
namespace Vorn.Model;

public sealed class BackendUserMetaObject : BackendUserBase
{
    public string? Username { get; set; }

    /// <summary>In ticks.</summary>
    public long? LastLogin { get; set; }
}

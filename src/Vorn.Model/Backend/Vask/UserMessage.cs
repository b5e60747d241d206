/*
 * Addresses a user at /v1/user; the id is null for a new one.
 */
namespace Vorn.Model.Backend.Vask;

/// <param name="action">"get" or "set".</param>
public sealed class UserMessage(string action) : MessageBase("/v1/user", action)
{
    [Property("id")] public long? UserId { get; set; }
}

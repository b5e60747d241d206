/*
 * Forms the body of a user write; action, time and id are copied from the message at construction.
 */
namespace Vorn.Model.Backend.Vask;

public sealed class UserContent(UserMessage message) : ContentBase(message)
{
    [Property("data")] public Dictionary<string, object> Data { get; set; } = [];

    [Property("id")] public long? UserId { get; set; } = message.UserId;
}

namespace Vorn.Model.Backend.Vask;

/// <summary>What a message that writes carries in its own place.</summary>
public abstract class ContentBase(MessageBase message)
{
    [Property("action")] public string Action { get; set; } = message.Action;

    [Property("ts")] public long Timestamp { get; set; } = message.Timestamp;
}

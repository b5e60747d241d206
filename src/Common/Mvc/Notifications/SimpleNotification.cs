namespace Common.Mvc;

/// <summary>A notification with a name and a body of the sender's choice.</summary>
public abstract class SimpleNotification : INotification
{
    private protected SimpleNotification(string name, object? body, string? type)
    {
        Name = name;
        Body = body;
        Type = type;
    }

    public string Name { get; }

    public object? Body { get; set; }

    public string? Type { get; set; }

    public override string ToString() => $"Notification Name: {Name}\nBody:{Body ?? "null"}\nType:{Type ?? "null"}";
}

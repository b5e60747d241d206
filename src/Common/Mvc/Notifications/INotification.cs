namespace Common.Mvc;

/// <summary>A message that is delivered by its name.</summary>
public interface INotification
{
    string Name { get; }

    object? Body { get; set; }

    string? Type { get; set; }
}

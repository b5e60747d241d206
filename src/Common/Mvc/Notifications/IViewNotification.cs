namespace Common.Mvc;

/// <summary>Tells of a change: the view passes it to every observer of the name.</summary>
public interface IViewNotification : INotification;

namespace Common.Mvc;

/// <summary>Asks for a change: the controller runs the one command registered under the name.</summary>
public interface IControllerNotification : INotification;

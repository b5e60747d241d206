namespace Common.Mvc;

/// <summary>Stands between one part of the view and the rest of the game.</summary>
public interface IViewMediator : IViewObserver
{
    IModel Model { get; set; }

    IView View { get; set; }

    IController Controller { get; set; }

    string MediatorName { get; }

    string? MediatorGroup { get; set; }

    /// <summary>
    /// The place to register for notifications. Runs while the view is locked: it must not wait for other threads.
    /// </summary>
    void OnRegister();

    /// <summary>Runs while the view is locked: it must not wait for other threads.</summary>
    void OnRemove();
}

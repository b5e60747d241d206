namespace Common.Mvc;

/// <summary>The way to one area of the game's data.</summary>
public interface IModelProxy
{
    IView View { get; set; }

    string ProxyName { get; }

    object? Data { get; set; }

    void OnRegister();

    /// <summary>Runs while the model is locked: it must not wait for other threads.</summary>
    void OnRemove();
}

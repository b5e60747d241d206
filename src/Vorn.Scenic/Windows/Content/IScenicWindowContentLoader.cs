namespace Vorn.Scenic;

/// <summary>What a window shows; stands on the root of its blueprint.</summary>
public interface IScenicWindowContentLoader
{
    /// <summary>Values for the texts of the window.</summary>
    I18nPlaceholders I18nPlaceholders { get; }

    /// <exception cref="InvalidOperationException">The content belongs to nobody yet.</exception>
    ScenicViewProxy Facade { get; }

    bool HasFacade { get; }

    /// <summary>Its own data is in place; parts of it may still load.</summary>
    event Action<IScenicWindowContentLoader>? OnPreloadComplete;

    /// <summary>Everything is there. Comes once for each <see cref="Load"/>.</summary>
    event Action<IScenicWindowContentLoader>? OnLoadComplete;

    /// <summary>The player did something.</summary>
    event Action<object, ViewEventArguments>? OnTriggerEvent;

    void OnEvent(ViewEventArguments eventArguments);

    void Init(ScenicViewProxy facade);

    void Load(ScenicViewProxy facade);

    /// <summary>Leaves the window as new. May be called twice.</summary>
    void Unload();
}

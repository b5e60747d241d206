namespace Vorn.Scenic;

/// <summary>A mediator that the loader starts and that gets its notifications frame by frame.</summary>
public interface IScenicModuleMediator : IViewMediator
{
    /// <summary>Its number among the steps of the start.</summary>
    long Index { get; set; }

    /// <summary>Once everything that <see cref="Load"/> began is there.</summary>
    event Action<IScenicModuleMediator>? LoadFinished;

    ScenicViewProxy Facade { get; }

    void Load();

    void Unload();

    void OnViewComponentReady(IScenicViewComponent viewComponent);

    /// <summary>Once after all notifications of a frame.</summary>
    void AfterHandleNotifications();
}

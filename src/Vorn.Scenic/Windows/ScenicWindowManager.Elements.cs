using Common.Logging;

namespace Vorn.Scenic;

/// <remarks>Elements are never thrown away: a closed window is reused for the next one of that name.</remarks>
public sealed partial class ScenicWindowManager
{
    private readonly Dictionary<string, List<ScenicWindowElement>> cachedWindowElements = [], activeCachedWindowElements = [];
    private int namelessElements;

    /// <param name="windowElementLoadedCallback">Gets the window, or none where it has no blueprint.</param>
    /// <returns>None if the window was there already; the callback has run by then.</returns>
    public IViewLoadJob? LoadElement(string asset, Action<ScenicWindowElement?> windowElementLoadedCallback)
    {
        if (cachedWindowElements.TryGetValue(asset, out var idle) && idle.Count > 0)
        {
            var element = idle[0];
            idle.RemoveAt(0);
            activeCachedWindowElements[asset].Add(element);
            windowElementLoadedCallback(element);
            return null;
        }

        // A window that has just closed waits for the next, or the game would flash up between the two.
        UiAfterimage.Hold(true);
        var job = ScenicUIWindowRepresentationFactory.Load(asset, HandleLoaded, ResourceManager);
        loadJobs.Add(job);
        return job;

        void HandleLoaded(SceneObject? blueprint)
        {
            UiAfterimage.Hold(pendingLoads.Count > 0);
            windowElementLoadedCallback(blueprint == null ? null : CreateWindow(asset, blueprint));
        }
    }

    /// <param name="container">None for a layer.</param>
    public ScenicWindowElement CreateElement(string name, WidgetWindow? container = null)
    {
        if (cachedWindowElements.TryAdd(name, []))
            activeCachedWindowElements.Add(name, []);
        var element = new ScenicWindowElement(this, container, name);
        activeCachedWindowElements[name].Add(element);
        return element;
    }

    /// <summary>An element without a name of its own, for components that only want to hear the player.</summary>
    public ScenicWindowElement CreateElement(WidgetWindow? container = null) => CreateElement($"#{++namelessElements}", container);

    public ScenicWindowElement CreateAttachedElement(string name, string? parentName, WidgetWindow? container = null)
    {
        var element = CreateElement(name, container);
        Attach(element, parentName);
        return element;
    }

    /// <inheritdoc cref="CreateElement(WidgetWindow?)"/>
    public ScenicWindowElement CreateAttachedSlot(string? parentName, WidgetWindow? container = null)
    {
        var element = CreateElement(container);
        Attach(element, parentName);
        return element;
    }

    /// <summary>Keeps the element for the next request of its name.</summary>
    public void DestroyElement(ScenicWindowElement windowElement)
    {
        if (activeCachedWindowElements.TryGetValue(windowElement.Name, out var inUse) && inUse.Remove(windowElement))
            cachedWindowElements[windowElement.Name].Add(windowElement);
    }

    private ScenicWindowElement? FindInUse(string? name) =>
        !string.IsNullOrEmpty(name) && activeCachedWindowElements.TryGetValue(name, out var elements) ? elements.FirstOrDefault() : null;

    internal ScenicWindowElement? CreateWindow(string asset, SceneObject blueprint)
    {
        // Its scripts find each other before the first of them is called.
        var loaded = blueprint.Clone(arrivals);
        loaded.Name += "(Clone)";
        ScenicWindowElement? element = null;
        foreach (var window in loaded.GetAllBelow<WidgetWindow>(inactive: true))
        {
            window.Object.SetActive(false);
            window.Transform.SetParent(Root.Container!.Transform);
            window.Object.ResetTransform();
            element = CreateElement(asset, window);
        }

        if (element == null)
        {
            Log.Error("Windows", "{0}: the blueprint has no {1}.", asset, nameof(WidgetWindow));
            loaded.Destroy();
        }

        return element;
    }
}

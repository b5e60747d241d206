using Common;
using Common.Logging;

namespace Vorn.Scenic;

/// <summary>
/// Keeps all windows in one tree of layers and decides after every change which of them are seen, in which order, and which
/// hears the player first. Closed windows stay loaded and are opened again without a wait. While something in a window
/// still loads, a loading window covers the screen and nobody hears the player.
/// </summary>
public sealed partial class ScenicWindowManager
{
    private const string SceneRootName = "UI Root (2D)";

    private readonly List<object> pendingLoads = [];
    private readonly List<ScenicWindowElement> offered = [];
    private readonly SceneObject arrivals = new("_UI");
    private ScenicWindowElement? pendingWindowElement;

    /// <param name="rootName">The blueprint of the object below which all windows hang, for a scene without one.</param>
    /// <param name="loadingSceneName">The blueprint of the loading window.</param>
    public ScenicWindowManager(
        ScenicResourceManager resourceManager, ScenicInputHandler inputHandler, string rootName, string loadingSceneName)
    {
        ArgumentNullException.ThrowIfNull(inputHandler);
        ResourceManager = resourceManager;
        arrivals.SetActive(false);

        var sceneRoot = SceneObject.Find(SceneRootName) ?? Blueprint.Create(rootName);
        var window = sceneRoot.Get<WidgetWindow>()
            ?? throw new InvalidConfigurationException("Invalid setup: ui root element requires WidgetWindowBase scene script");
        Root = CreateElement(rootName, window);
        Root.SetActiveInHierarchy(true, refreshHierarchy: false);

        inputHandler.RegisterUpdate(HandleInput);
        inputHandler.RegisterUpdate((_, seconds) => OpenNextUnasked(seconds));
        LoadElement(loadingSceneName, element =>
        {
            pendingWindowElement = element;
            element?.SetActive(pendingLoads.Count > 0, refreshHierarchy: false);
            element?.SetActiveInHierarchy(true);
        });
    }

    public ScenicWindowElement Root { get; }

    public ScenicResourceManager ResourceManager { get; }

    /// <summary>
    /// Hangs the window last below the layer or window of that name; below the root without a name, or with an unknown one.
    /// </summary>
    public void Attach(ScenicWindowElement window, string? parentName)
    {
        var parent = FindInUse(parentName);
        if (parent == null && !string.IsNullOrEmpty(parentName))
            Log.Error("Windows", "{0}: there is no layer \"{1}\".", window.Name, parentName);
        (parent ?? Root).Add(window);
    }

#pragma warning disable CA1822 // belongs beside its counterpart
    public void Detach(ScenicWindowElement window) => window.Parent?.Remove(window);
#pragma warning restore CA1822

    public ScenicWindowElement? FindElement(string name) => Root.FindChild(name);

    /// <summary>Closes all windows that keep the player from the world, as he would.</summary>
    public void CloseAll()
    {
        foreach (var element in cachedHierarchy.FindAll(static element => element is { Active: true, Blocking: true }))
            element.FindProcessor<DialogueBase>()?.OnEvent(new(ViewEventAction.Close));
    }

    /// <summary>The player waits until the same object is removed again.</summary>
    public void AddPendingLoad(object parent)
    {
        if (pendingLoads.Contains(parent))
            return;

        pendingLoads.Add(parent);
        UiAfterimage.Hold(true);
        pendingWindowElement?.SetActive(true, refreshHierarchy: false);
    }

    public void RemovePendingLoad(object parent)
    {
        if (!pendingLoads.Remove(parent))
            return;

        UiAfterimage.Hold(pendingLoads.Count > 0);
        pendingWindowElement?.SetActive(pendingLoads.Count > 0, refreshHierarchy: false);
    }

    private void HandleInput(ScenicInputHandler sender, float deltaTime)
    {
        if (pendingLoads.Count > 0)
            return;

        // What the last click has asked for is on its way; a double click would bring up two.
        if (sender.Clicked == ScenicInputHandler.EventTarget.World && IsLoading)
            sender.ResetClick();

        // Input handlers may open and close windows.
        offered.Clear();
        offered.AddRange(sortedActiveWindowElements);
        int layout = layouts;
        for (int i = offered.Count - 1; i >= 0; i--)
        {
            var element = offered[i];
            if ((layout == layouts || sortedActiveWindowElements.Contains(element)) && element.HandleInputEvent(sender, deltaTime))
                return;
        }
    }
}

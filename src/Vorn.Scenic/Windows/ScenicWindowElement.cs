using Common.Utility;

namespace Vorn.Scenic;

/// <summary>
/// A layer or a window in the tree of the <see cref="ScenicWindowManager"/>. A window shows itself when it wants to and the
/// tree lets it. Layers have no container; nameless ones only hear the input that reaches them.
/// </summary>
public sealed class ScenicWindowElement(ScenicWindowManager manager, WidgetWindow? container, string name)
    : HierarchyGroup<ScenicWindowElement, WidgetWindow>(container)
{
    private readonly InputEventArgs inputEventArgs = new();
    private IScenicWindowContentLoader? content;
    private bool? activeInternal;
    private bool isCovered;

    /// <summary>The input of a frame has reached this element.</summary>
    public event Action<ScenicWindowElement, InputEventArgs>? OnInputEvent;

    public event Action<ScenicWindowElement>? OnFocusChanged;

    /// <summary>A layer's name, or the blueprint that the window was made from.</summary>
    public string Name => name;

    public ScenicWindowManager Manager => manager;

    /// <summary>Set for layers only; windows have it in their blueprint.</summary>
    public VisibilityType Visibility { get => Container?.Visibility ?? field; set; }

    public bool Blocking => Container is { IsBlockingInput: true };

    public bool Focused
    {
        get;
        internal set
        {
            if (field == value)
                return;

            field = value;
            OnFocusChanged?.Invoke(this);
        }
    }

    /// <summary>Its own wish to be shown.</summary>
    public bool Active { get; private set; } = true;

    /// <summary>Whether the tree lets it be shown.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>What the window shows.</summary>
    public IScenicWindowContentLoader Content => content ??= FindProcessor<IScenicWindowContentLoader>()
        ?? throw new InvalidOperationException($"{name}: No IScenicWindowContentLoader found in window!");

    /// <summary>Its place among all elements, parents before their children. What comes later lies nearer to the player.</summary>
    internal int Order { get; set; }

    public void SetActive(bool state, bool refreshHierarchy = true)
    {
        Active = state;
        Apply();
        if (refreshHierarchy && Parent != null)
            manager.UpdateWindowsLayout();
    }

    public void SetActiveInHierarchy(bool state, bool refreshHierarchy = true)
    {
        ActiveInHierarchy = state;
        Apply();
        if (refreshHierarchy)
            manager.UpdateWindowsLayout();
    }

    /// <summary>Puts the window into its layer, or takes it out.</summary>
    public void SetAttachment(bool state)
    {
        if (state && Parent == null)
            manager.Attach(this, Container?.TargetParent);
        else if (!state && Parent != null)
            manager.Detach(this);
    }

    /// <summary>The nearest one below with this name, children before grandchildren; none without a name.</summary>
    public ScenicWindowElement? FindChild(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;

        return Children.Find(child => child.Name == name)
            ?? Children.Select(child => child.FindChild(name)).FirstOrDefault(found => found != null);
    }

    /// <summary>The part of the window's content that takes a certain kind of data.</summary>
    /// <exception cref="InvalidOperationException">The window's root has no such component.</exception>
    public T GetProcessor<T>()
        where T : class => FindProcessor<T>() ?? throw new InvalidOperationException($"{name}: No {typeof(T).FullName} found in window!");

    public T? FindProcessor<T>()
        where T : class => Container?.Object.Get<T>();

    /// <summary>Another window like this one, in no layer yet; none for a layer.</summary>
    public ScenicWindowElement? Clone() => Container == null ? null : manager.CreateWindow(name, Container.Object);

    /// <returns>Whether the windows below hear nothing of it.</returns>
    public bool HandleInputEvent(ScenicInputHandler sender, float deltaTime)
    {
        (inputEventArgs.InputHandler, inputEventArgs.DeltaTime, inputEventArgs.IsUsed) = (sender, deltaTime, false);
        OnInputEvent?.Invoke(this, inputEventArgs);
        return inputEventArgs.IsUsed || Blocking;
    }

    /// <summary>Closes the window. It stays loaded for the next opening.</summary>
    public void Destroy()
    {
        OnInputEvent = null;
        OnFocusChanged = null;
        if (Container != null)
            Content.Unload();
        SetActive(false, refreshHierarchy: false);
        SetAttachment(false);
        manager.DestroyElement(this);
    }

    protected override void OnHierarchyChanged(ScenicWindowElement? parent)
    {
        base.OnHierarchyChanged(parent);
        if (parent == null)
            Focused = false;
        manager.UpdateWindowsLayout();
    }

    private void Apply()
    {
        isCovered &= Active;
        bool state = Active && ActiveInHierarchy;
        if (activeInternal == state)
            return;

        bool isNew = activeInternal == null;
        activeInternal = state;
        // Nobody has seen a new window yet, so nobody has to hear that it is hidden.
        if (Container is not { } window || (isNew && !state && !window.RemainsVisible))
            return;

        ScenicUIHelper.SetActive(window.Object, state || window.RemainsVisible);
        window.StaysOpen = state ? isCovered : Active;
        isCovered = !state && Active;
        var listeners = state ? window.OnActivate : window.OnDeactivate;
        if (listeners.Length == 0)
            return;

        var facade = Content.HasFacade ? Content.Facade : null;
        foreach (var listener in listeners)
        {
            if (state)
                listener.OnActivate(facade, !window.RemainsVisible);
            else
                listener.OnDeactivate(facade, !window.RemainsVisible);
        }
    }
}

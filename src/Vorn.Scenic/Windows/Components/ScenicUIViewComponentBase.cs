namespace Vorn.Scenic;

/// <summary>
/// Through it a mediator drives one window: it loads the window, hands it data, shows and hides it, and hears what the
/// player does. It may be told to show the window before there is one. Once disposed, it is of no more use; the window is
/// kept for the next who opens it.
/// </summary>
/// <param name="i18nPlaceholders">Values for the window's texts, handed over when it arrives.</param>
/// <param name="context">The object whose properties the window shows, if it shows any.</param>
public abstract class ScenicUIViewComponentBase(ScenicViewProxy facade, I18nPlaceholders? i18nPlaceholders = null, object? context = null)
    : IScenicViewComponent, IDisposable
{
    private IViewLoadJob? loadJob;

    /// <summary>The window has arrived and has its texts' values.</summary>
    public event Action<ScenicUIViewComponentBase>? OnLoadCompleteEvent;

    /// <summary>There is no such window, or it fails to show what it should.</summary>
    public event Action<ScenicUIViewComponentBase>? OnLoadFailedEvent;

    /// <summary>The player did something in the window.</summary>
    public event Action<object, ViewEventArguments>? OnEvent;

    public ScenicViewProxy Facade => facade;

    public ScenicWindowManager WindowManager => facade.WindowManager;

    /// <summary>None until the window has arrived.</summary>
    public ScenicWindowElement? WindowElement { get; private set; }

    public object? Context => context;

    /// <summary>The window that has arrived: for <see cref="OnLoadComplete"/> and all that follows it.</summary>
    protected ScenicWindowElement Window => WindowElement ?? throw new InvalidOperationException($"{this} has no window.");

    /// <summary>The last wish to show or hide the window; none yet at first.</summary>
    protected bool? WantedActive { get; private set; }

    protected I18nPlaceholders? I18nPlaceholders { get; private set; } = i18nPlaceholders;

    /// <summary>Whether a wish to show or hide the window is carried out at once, and not only noted.</summary>
    protected virtual bool IsReady => WindowElement != null;

    /// <param name="asset">The window's blueprint, such as "UI/popup_farewell".</param>
    public void Load(string asset)
    {
        loadJob?.Terminate();
        loadJob = WindowManager.LoadElement(asset, HandleWindowElementLoaded);
    }

    public void SetActive(bool active)
    {
        WantedActive = active;
        if (!IsReady || WindowElement is not { } element)
            return;

        element.SetAttachment(active);
        element.SetActive(active);
        if (active)
            Refresh();
    }

    /// <summary>Lets the whole window look at its data again.</summary>
    public virtual void Refresh()
    {
        if (WindowElement?.Container is not { Object: var root })
            return;

        foreach (var dialogue in root.GetAll<DialogueBase>())
            dialogue.Refresh();
        foreach (var refreshable in root.GetAllBelow<RefreshableBase>(inactive: true))
            refreshable.Refresh();
    }

    /// <returns>Whether anybody listens.</returns>
    public bool SendEvent(object sender, ViewEventArguments arguments)
    {
        OnEvent?.Invoke(sender, arguments);
        return OnEvent != null;
    }

    public void AppendI18nPlaceholders(I18nPlaceholders placeholders) =>
        I18nPlaceholders = I18nPlaceholders?.AddRange(placeholders) ?? placeholders;

    public void SetI18nPlaceholders(I18nPlaceholders placeholders) => I18nPlaceholders = placeholders;

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (WindowElement is { } element)
        {
            WindowElement = null;
            element.Content.OnTriggerEvent -= HandleEventCallback;
            element.Destroy();
        }

        loadJob?.Terminate();
        loadJob = null;
    }

    /// <summary>The window has arrived and is not seen yet.</summary>
    protected virtual void OnLoadComplete()
    {
        var element = Window;
        if (I18nPlaceholders != null)
            element.GetProcessor<IScenicI18nPlaceholdersProcessor>().AddI18nPlaceholders(I18nPlaceholders);
        if (context != null && element.FindProcessor<DataContextHolder>() is { } holder)
            holder.Context = context;
        OnLoadCompleteEvent?.Invoke(this);
    }

    /// <summary>The player's input has reached the window.</summary>
    protected virtual void HandleInputEvent(ScenicWindowElement sender, InputEventArgs eventArgs)
    {
        // Pressed, not released: a text field or a dialog that closes by the key takes only the press.
        if (Input.KeyPressed(Keys.Escape) && HandleBackEvent())
            eventArgs.Use();
    }

    protected virtual void HandleEventCallback(object sender, ViewEventArguments arguments) => SendEvent(this, arguments);

    /// <returns>Whether the windows below hear nothing of the key.</returns>
    protected virtual bool HandleBackEvent()
    {
        if (WindowElement?.Container is not { } window)
            return false;

        if (!window.BlockBackEvent)
            SendEvent(this, new ViewEventArguments(ViewEventAction.Close));
        return window.BlockBackEvent;
    }

    private void HandleWindowElementLoaded(ScenicWindowElement? element)
    {
        loadJob = null;
        WindowElement = element;
        if (element == null)
        {
            OnLoadFailedEvent?.Invoke(this);
            return;
        }

        element.Content.Init(facade);
        element.Content.OnTriggerEvent += HandleEventCallback;
        element.OnInputEvent += HandleInputEvent;
        try
        {
            if (IsReady && WantedActive is { } active)
                SetActive(active);
            OnLoadComplete();
        }
        catch
        {
            // The player must not wait for a window that has failed, nor may its owner take it for open.
            element.Content.Unload();
            OnLoadFailedEvent?.Invoke(this);
            throw;
        }
    }
}

using Common.Logging;

namespace Vorn.Scenic;

/// <summary>
/// The content of a window or of a part of one. It gets its data first, then loads: it fills its
/// <see cref="I18nPlaceholders"/>, queues the dialogues below it in <see cref="PendingLoadContent"/>, reports with
/// <see cref="HandlePreloadComplete"/> that its own data is in place, and calls <see cref="LoadContent"/>.
/// Windows are used again, so <see cref="Unload"/> has to leave everything as new.
/// </summary>
public abstract class DialogueBase : SceneScript, IScenicWindowContentLoader, IScenicI18nPlaceholdersProcessor, IScenicCustomDataProcessor
{
    private ScenicViewProxy? facade;

    public event Action<IScenicWindowContentLoader>? OnPreloadComplete;

    public event Action<IScenicWindowContentLoader>? OnLoadComplete;

    public event Action<object, ViewEventArguments>? OnTriggerEvent;

    public I18nPlaceholders I18nPlaceholders { get; } = [];

    /// <summary>The categories that the dialogue shows.</summary>
    public List<CategoryDefinition> CategoryDefinitions { get; } = [];

    public bool HasFacade => facade != null;

    public ScenicViewProxy Facade => facade ?? throw new InvalidOperationException($"{this} was not initialised.");

    /// <summary>Given up when the dialogue is unloaded.</summary>
    protected List<IViewLoadJob> LoadJobs { get; } = [];

    /// <summary>Dialogues below that have not reported yet.</summary>
    protected List<DialogueBase> PendingLoadContent { get; } = [];

    public void Init(ScenicViewProxy facade) => this.facade = facade;

    /// <summary>
    /// The base only keeps the facade; every dialogue ends its own with <see cref="LoadContent"/>, or reports both events by itself.
    /// </summary>
    public virtual void Load(ScenicViewProxy facade) => this.facade = facade;

    public virtual void Unload()
    {
        I18nPlaceholders.Clear();
        CategoryDefinitions.Clear();
        foreach (var child in Object.GetAllBelow<DialogueBase>(inactive: true))
        {
            if (child != this && !PendingLoadContent.Contains(child))
                child.Unload();
        }

        DialogueBase[] pending = [.. PendingLoadContent];
        PendingLoadContent.Clear();
        foreach (var child in pending)
        {
            child.OnLoadComplete -= HandleLoadContentComplete;
            child.Unload();
        }

        foreach (var job in LoadJobs)
            job.Terminate();
        LoadJobs.Clear();
        // It may be closed before it has loaded; the player must not wait for it any longer.
        facade?.WindowManager.RemovePendingLoad(this);
    }

    /// <summary>Shows what has changed. An override changes its own content first.</summary>
    public virtual void Refresh()
    {
        // Only the nearest: each of them refreshes those below itself.
        foreach (var child in Object.GetAllBelow<DialogueBase>(inactive: true))
        {
            if (child.Object != Object && child.Transform.Parent!.Object.GetAbove<DialogueBase>(inactive: true)!.Object == Object)
                child.Refresh();
        }
    }

    public void AddI18nPlaceholders(I18nPlaceholders placeholders) => I18nPlaceholders.AddRange(placeholders);

    public virtual void SetCustomData(ViewCustomDataSet data)
    {
    }

    /// <summary>Passes something the player did on to the owner of the window.</summary>
    public virtual void OnEvent(ViewEventArguments eventArguments) => OnTriggerEvent?.Invoke(this, eventArguments);

    /// <summary>From now on the dialogue hears of clicks on this button.</summary>
    public void RegisterEventButton(ButtonCustomEvent button)
    {
        button.OnTriggerEvent -= HandleEventCallback;
        button.OnTriggerEvent += HandleEventCallback;
    }

    /// <summary>For a dialogue that the window's owner has put below this one: it is loaded with it.</summary>
    public void QueueContent(DialogueBase child) => PendingLoadContent.Add(child);

    /// <exception cref="InvalidOperationException">There is no such component beside the dialogue.</exception>
    public T GetProcessor<T>()
        where T : class => Object.Get<T>() ?? throw new InvalidOperationException($"{this}: No {typeof(T).FullName} found in window!");

    public List<T> GetProcessorsRecursively<T>(bool includeInactive)
        where T : class => Object.GetAllBelow<T>(includeInactive);

    /// <summary>Loads the dialogues in <see cref="PendingLoadContent"/>. Until all have reported, the player waits.</summary>
    protected void LoadContent()
    {
        Facade.WindowManager.AddPendingLoad(this);
        if (PendingLoadContent.Count == 0)
        {
            OnContentLoaded();
            return;
        }

        // From the end, since a child that is ready at once leaves the list meanwhile.
        for (int i = PendingLoadContent.Count - 1; i >= 0; i--)
        {
            if (i < PendingLoadContent.Count)
                LoadChild(PendingLoadContent[i]);
        }
    }

    /// <summary>All dialogues below are there. An override also calls <see cref="HandleLoadComplete"/>, before or after the base.</summary>
    protected virtual void OnContentLoaded() => Facade.WindowManager.RemovePendingLoad(this);

    /// <summary>Texts, conditions and buttons below look at the dialogue's data now.</summary>
    protected void HandlePreloadComplete() => OnPreloadComplete?.Invoke(this);

    protected void HandleLoadComplete() => OnLoadComplete?.Invoke(this);

    /// <summary>
    /// What the requirements of a thing ask for, as "requirement.ASSET.min" and ".max".
    /// </summary>
    protected static I18nPlaceholders GetPlaceholdersFromRequirements(RootDefinition? rootDefinition)
    {
        I18nPlaceholders placeholders = [];
        foreach (var requirement in rootDefinition?.Requirements ?? [])
        {
            if (requirement.ObserveDefinitions.FirstOrDefault() is not { } observed)
                continue;

            placeholders[$"requirement.{observed.Asset}.min"] = requirement.ObserveMinimumAmount;
            placeholders[$"requirement.{observed.Asset}.max"] = requirement.ObserveMaximumAmount;
        }

        return placeholders;
    }

    /// <summary>The symbols below show this thing.</summary>
    protected void ShowDefinition(RootDefinition definition)
    {
        foreach (var sprite in Object.GetAllBelow<WidgetSprite>(inactive: true))
        {
            if (sprite is WidgetDefinitionSprite symbol)
                symbol.SetDefinition(definition);
            else
                sprite.SetContent(definition.Asset);
        }
    }

    /// <summary>From now on a click on any button below is about this.</summary>
    protected void SetButtonParameters(object? parameter)
    {
        foreach (var button in Object.GetAllBelow<ButtonCustomEvent>(inactive: true))
            button.ObjectParameter = parameter;
    }

    /// <summary>Hands each dialogue of this kind below to <paramref name="prepare"/> and loads it with this one.</summary>
    protected void QueueAll<T>(Action<T>? prepare = null)
        where T : DialogueBase
    {
        foreach (var child in Object.GetAllBelow<T>(inactive: true))
        {
            prepare?.Invoke(child);
            PendingLoadContent.Add(child);
        }
    }

    protected override void OnEnable() => ScenicUIHelper.NotifyStateChanged(Object);

    protected override void OnDisable() => ScenicUIHelper.NotifyStateChanged(Object);

    private void HandleEventCallback(object sender, ViewEventArguments arguments) => OnEvent(arguments);

    private void LoadChild(DialogueBase child)
    {
        child.OnLoadComplete += HandleLoadContentComplete;
#pragma warning disable CA1031 // a part that cannot be shown must not keep the player waiting for ever
        try
        {
            child.Load(Facade);
        }
        catch (Exception failure)
        {
            Log.Error($"Dialogue:{child}", failure);
            if (PendingLoadContent.Contains(child))
                HandleLoadContentComplete(child);
        }
#pragma warning restore CA1031
    }

    private void HandleLoadContentComplete(IScenicWindowContentLoader sender)
    {
        sender.OnLoadComplete -= HandleLoadContentComplete;
        PendingLoadContent.Remove((DialogueBase)sender);
        if (PendingLoadContent.Count == 0)
            OnContentLoaded();
    }
}

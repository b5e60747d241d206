/*
 * Runs the cinema as a state machine driven by window events, plugin events and a timer. Opening
 * creates the plugin when needed; a film then goes from AVAILABLE over PREFETCHING to PLAYING, and
 * its end is counted in HandleDidHide. Two counted films make a reward due, and collecting it
 * starts a rest of 45 seconds. UpdateViewState works out the resting state from the counters, the
 * clock and the plugin, so it must run after these change. The counters are kept in the
 * preferences, and the window follows the same state object.
 */
using Common.Serialization;
using static Tormelin.VideoAdState.StateId;

namespace Tormelin;

/// <summary>The cinema: two films bring a reward, then it rests for a moment.</summary>
public sealed class VideoAdMediator : ScenicMediator<VideoAdMediator>
{
    private const string KeyState = "_VAVS";

    private static readonly string[] SupportedCountries = ["DE"];

    private readonly JsonHandler json = new();
    private readonly VideoAdSettings settings = new();
    private readonly ScenicUpdateHandlerCallbackHelper frameCheck;
    private readonly string publisherId, asset, hudAsset;
    private readonly Func<SceneObject, IGanKit> addKit;
    private ScenicAdvertisementGan? plugin;
    private VideoAdViewComponent? viewComponent;
    private VideoAdHudViewComponent? hudViewComponent;
    private VideoAdViewJob? viewJob;
    private VideoAdState? state;

    /// <param name="addKit">For the adapter, which is made when the cinema is first opened.</param>
    public VideoAdMediator(
        string publisherId, UpdateHandler updateHandler, string asset, string hudAsset, Func<SceneObject, IGanKit> addKit)
    {
        (this.publisherId, this.asset, this.hudAsset, this.addKit) = (publisherId, asset, hudAsset, addKit);
        frameCheck = new(updateHandler, CheckInterlock);
    }

    /// <summary>
    /// Read from the preferences at first use; afterwards this one object is shared with the
    /// window.
    /// </summary>
    private VideoAdState State => state ??= ReadState();

    /// <summary>No rest is longer than its whole length, unless the clock was ahead when it began.</summary>
    private bool HasInterlockEnded
    {
        get
        {
            // With 30 seconds left the rest goes on. With an hour left, as after the clock was set
            // back, it counts as ended, because a rest lasts 45 seconds. A new state has a finish
            // time of 0 and so no rest.
            long left = State.InterlockViewsFinishTime - Facade.ItemManager.CurrentTick;
            return left <= 0 || left > settings.DurationInterlockViews;
        }
    }

    private bool IsRewardDue => State.ViewsSession >= settings.MaxVideosPerTime;

    public static bool IsAvailable(string countryCode) => SupportedCountries.Contains(countryCode);

    public override void OnRegister() => View.RegisterObserver(this, [ViewStartedNotification.ID]);

    public override void Load()
    {
        hudViewComponent = new(Facade, hudAsset);
        hudViewComponent.OnEvent += HandleEvent;
        base.Load();
    }

    public override void HandleNotification(IViewNotification notification) => hudViewComponent?.Open();

    public override void Unload()
    {
        // The timer stops and the counters are stored first. The plugin's events are detached
        // before the job and the plugin are disposed, so nothing they raise while closing reaches
        // this object.
        frameCheck.Dispose();
        WriteState();
        CloseView();
        hudViewComponent?.Dispose();
        if (plugin != null)
        {
            plugin.ClearCache();
            plugin.OnAdvertisingSetupFinishedEvent -= HandleSetupFinished;
            plugin.OnAdvertisingSetupFailedEvent -= OpenErrorPrompt;
            plugin.OnAdvertisingWillShowEvent -= HandleWillShow;
            plugin.OnAdvertisingDidHideEvent -= HandleDidHide;
            plugin.OnAdvertisingFailedToLoadEvent -= HandleNoVideo;
            plugin.OnAdvertisingNotAvailableEvent -= HandleNoVideo;
            viewJob?.Dispose();
            plugin.Dispose();
        }

        (hudViewComponent, viewJob, plugin) = (null, null, null);
        base.Unload();
    }

    private void HandleEvent(object sender, ViewEventArguments arguments)
    {
        switch (arguments.Event)
        {
            case ViewEventAction.Open:
                OpenView();
                break;
            case ViewEventAction.Close:
                CloseView();
                break;
            // A due reward comes before playing, and Apply does nothing in the states that neither
            // case covers.
            case ViewEventAction.Apply when IsRewardDue:
                ExecuteReward();
                CloseView();
                break;
            case ViewEventAction.Apply when State.State == AVAILABLE:
                // Set before the start, so a second click finds no AVAILABLE state, and a PLAYING
                // set during the call is not overwritten.
                State.State = PREFETCHING;
                viewJob?.StartPlayingVideo();
                break;
        }
    }

    private void OpenView()
    {
        // What the cinema is doing is not stored, so it is worked out anew at each opening. The
        // plugin is created only for INITIALIZING, which means not while a reward is due or a rest
        // runs.
        UpdateViewState();
        if (State.State == INITIALIZING)
        {
            plugin ??= CreatePlugin();
            viewJob?.Dispose();
            viewJob = new(plugin);
        }

        if (viewComponent == null)
        {
            viewComponent = new(Facade, asset, settings, State);
            viewComponent.OnEvent += HandleEvent;
        }

        frameCheck.Register();
        // Comes last, because the setup handlers need the state and the job to be in place.
        if (plugin is { Initialized: false })
            plugin.Initialize();
    }

    /// <summary>
    /// Also works when nothing is open. The plugin stays, so the next opening need not set it up
    /// again.
    /// </summary>
    private void CloseView()
    {
        frameCheck.Unregister();
        viewComponent?.Dispose();
        viewComponent = null;
        viewJob?.Reset();
    }

    private ScenicAdvertisementGan CreatePlugin()
    {
        var created = new ScenicAdvertisementGan(publisherId, addKit);
        created.OnAdvertisingSetupFinishedEvent += HandleSetupFinished;
        created.OnAdvertisingSetupFailedEvent += OpenErrorPrompt;
        created.OnAdvertisingWillShowEvent += HandleWillShow;
        created.OnAdvertisingDidHideEvent += HandleDidHide;
        created.OnAdvertisingFailedToLoadEvent += HandleNoVideo;
        created.OnAdvertisingNotAvailableEvent += HandleNoVideo;
        return created;
    }

    private void CheckInterlock(float delta)
    {
        // OpenView leaves EXCEEDED once the rest has ended, so this passes once per rest. It goes
        // through OpenView because the plugin may still have to be created.
        if (viewComponent != null && HasInterlockEnded && State.State == EXCEEDED)
            OpenView();
    }

    /// <summary>
    /// The order is the priority: two counted films give REWARDING even during a rest, while one
    /// film with 30 seconds left gives EXCEEDED. PREFETCHING and PLAYING are set only by the
    /// playing steps, and a call here replaces them.
    /// </summary>
    private void UpdateViewState() =>
        State.State = IsRewardDue ? REWARDING : !HasInterlockEnded ? EXCEEDED : plugin is { Initialized: true } ? AVAILABLE : INITIALIZING;

    private void ExecuteReward()
    {
        // The counter is cleared and stored before the reward is sent, so neither a second Apply
        // nor a restart in between can pay it twice.
        State.ViewsSession = 0;
        State.InterlockViewsFinishTime = Facade.ItemManager.CurrentTick + settings.DurationInterlockViews;
        WriteState();
        Controller.ExecuteCommand(
            new PlayerRewardsNotification { RewardDefinitions = [Facade.DefinitionManager.Rewards[settings.RewardDefinitionId]!] });
        UpdateViewState();
    }

    private void HandleSetupFinished()
    {
        // A setup that finishes late must not cover a due reward or a rest.
        if (State.State != INITIALIZING)
            return;

        State.State = AVAILABLE;
        viewJob?.StartPrefetchingVideo();
    }

    private void HandleWillShow() => State.State = PLAYING;

    private void HandleDidHide()
    {
        if (viewJob is not { State: VideoAdViewJob.StateId.PLAYING })
            return;

        // A film hidden with a progress below 1 counts for nothing, but the job is still reset
        // below.
        if (viewJob.ViewProgress >= 1)
        {
            State.ViewsOverall++;
            State.ViewsSession++;
            State.RewardProgress += viewJob.ViewProgress;
        }

        WriteState();
        viewJob.Reset();
        // After the first of two films the next one is fetched. After the second the reward is due
        // and, with no rest running, nothing is fetched.
        if (!(IsRewardDue && HasInterlockEnded))
            viewJob.StartPrefetchingVideo();
        UpdateViewState();
    }

    private void HandleNoVideo()
    {
        // A failed fetch must not disturb a film that is running. Otherwise the state is worked
        // out again, which leads from PREFETCHING back to AVAILABLE, so the player can try once
        // more.
        if (viewJob is { State: VideoAdViewJob.StateId.PLAYING })
            return;

        viewJob?.Reset();
        UpdateViewState();
        OpenErrorPrompt();
    }

    private void OpenErrorPrompt() => View.SendNotification(new ScenicOpenPromptNotification(
        new ScenicPromptGenericAlertViewComponent(
            Facade,
            "ui_videoad_error_general_title",
            "ui_videoad_error_general_info",
            "ui_button_close",
            "popup_prompt_generic_alert_default",
            "Icons/error"),
        this));

    private VideoAdState ReadState()
    {
#pragma warning disable CA1031 // whatever is wrong with the text, the cinema begins anew
        try
        {
            // A missing or empty text and a JSON null give a new state, so the result is never
            // null.
            return (Preferences.Get(KeyState) is { Length: > 0 } text ? json.ToObject<VideoAdState>(text) : null) ?? new();
        }
        catch (Exception)
        {
            return new();
        }
#pragma warning restore CA1031
    }

    private void WriteState()
    {
        // Looks at the field and not at State, so closing a cinema that was never used neither
        // reads nor writes anything.
        if (state == null)
            return;

        Preferences.Set(KeyState, json.ToJson(state));
        Preferences.Save();
    }
}

using System.Collections;
using Common.Logging;

namespace Vorn.Scenic;

/// <summary>
/// Drives the game: owns what exists before everything else, counts the steps of the start, and passes every turn of the
/// frame on to its bricks.
/// </summary>
public abstract partial class ScenicLoader
{
    /// <summary>So that the short waits between the steps of the start are short.</summary>
    private const int LoadingTargetFramerate = 300;

    private const float ShutdownDelay = 0.4f;

    private readonly int targetFrameRate;
    private readonly ScenicLoaderBrickBase[] bricks;
    private readonly List<IModule> modules = [];
    private readonly ScenicFatalAppender fatalAppender;
    private bool regainedFocus;

    /// <param name="sceneScript">Routines run on it.</param>
    /// <param name="targetFrameRate">Once the game has begun; 0 leaves it to the screen.</param>
    protected ScenicLoader(
        IApplicationContext applicationContext,
        Config config,
        SceneScript sceneScript,
        int targetFrameRate,
        string[] supportedLanguages,
        ScenicLoaderBrickBase[] bricks)
    {
        ApplicationContext = applicationContext;
        SceneScript = sceneScript;
        this.targetFrameRate = targetFrameRate;
        this.bricks = bricks;
        Version = applicationContext.GetVersion();
        SettingManager = new SettingManager(new ScenicKeystashSettingIO());
        Mvc = new MvcHandler(view: new ScenicView(ViewUpdateHandler));
        fatalAppender = new ScenicFatalAppender(Mvc, ViewUpdateHandler);
        Log.RegisterAppenders(fatalAppender);
        Config = config;
        (applicationContext as ScenicApplicationContext)?.MarketPage = config.Application.MarketPage;
        I18nManager = ScenicBootstrap.I18nManager();
        ChooseLanguage(supportedLanguages);
        I18nManager.RegisterFormatter(new ScenicI18nIconFormatter());
        I18nManager.RegisterFormatter(new ScenicI18nTimeFormatter());
        AddGlobalPlaceholders();

        Time.TargetFrameRate = LoadingTargetFramerate;
        foreach (var brick in bricks)
            brick.Init(this);
    }

    public enum State
    {
        None = 0,
        Starting = 1,

        /// <summary>The game has begun.</summary>
        Prepared = 2,
        Focused = 3,

        /// <summary>Minimised, but still running.</summary>
        Paused = 4,

        /// <summary>Something failed; the player reads about it.</summary>
        Hold = 5,
        ShuttingDown = 6,
        Quitting = 7,
    }

    /// <summary>Where a failure was caught.</summary>
    public enum ErrorSource
    {
        Unknown = 0,
        Create = 1,
        Start = 2,
        ViewLoaded = 3,
        Frame = 4,
        LateFrame = 5,
        Pause = 6,
        Resume = 7,
        Shutdown = 8,
        SceneScript = 9,
    }

    public State CurrentState { get; protected set; }

    /// <summary>Ticks once per frame; delivers the notifications of the views.</summary>
    public UpdateHandler ViewUpdateHandler { get; } = new();

    /// <summary>Ticks after all updates of a frame.</summary>
    public UpdateHandler ViewLateUpdateHandler { get; } = new();

    public ScenicInputHandler InputHandler { get; } = new();

    public SettingManager SettingManager { get; }

    public VersionInfo Version { get; }

    public Config Config { get; }

    public I18nManager I18nManager { get; }

    public SceneScript SceneScript { get; }

    public IMvcHandler Mvc { get; }

    public IApplicationContext ApplicationContext { get; }

    public bool IsActive => CurrentState is State.Prepared or State.Focused or State.Paused;

    public bool IsFocused => CurrentState != State.Paused;

    public bool IsShuttingDown => CurrentState is State.ShuttingDown or State.Quitting;

    public T Brick<T>()
        where T : ScenicLoaderBrickBase => bricks.OfType<T>().First();

    /// <summary>Ends the game in order, beginning with the next frame.</summary>
    public void SetShuttingDown() => CurrentState = State.ShuttingDown;

    /// <summary>Ends the game now.</summary>
    public void ShutDown()
    {
        Try(ErrorSource.Shutdown, static self =>
        {
            self.Mvc.View.SendNotification(new ScenicFocusLostOrShuttingDownNotification());
            foreach (var brick in self.bricks)
                brick.OnShutdown();
        });
        Application.Quit();
    }

    /// <returns>The module's number among the steps of the start.</returns>
    public long AddModule(IModule module)
    {
        modules.Add(module);
        return RegisterLoadingStep(constructOnly: true);
    }

    /// <summary>Before input is evaluated.</summary>
    protected virtual void OnUpdate()
    {
    }

    /// <summary>Every failure of the game ends here.</summary>
    public abstract void OnError(ErrorSource errorSource, Exception failure);

    private void ChooseLanguage(string[] supportedLanguages)
    {
        I18nManager.SetSupported(supportedLanguages);
        string chosen = (string)SettingManager.GetValue(Setting.Locale)!;
        if (chosen.Length == 0)
            chosen = ApplicationContext.GetLocale(I18nManager.FallbackLocale);
        I18nManager.SetNearestCulture(chosen);
        Log.Notice("Language: {0}; Country: {1}", I18nManager.Language, I18nManager.Country);
    }

    private void AddGlobalPlaceholders()
    {
        I18nManager.GlobalPlaceholders["application.name"] = ApplicationContext.GetApplicationLabel() ?? "The Game";
        I18nManager.GlobalPlaceholders["application.versionname"] = Version.Name.Length > 0 ? Version.Name : "1.0";
        I18nManager.GlobalPlaceholders["application.versioncode"] = Version.Code;
        I18nManager.GlobalPlaceholders["application.marketpage"] = Config.Application.MarketPage;
    }

    private IEnumerator InitializeShutdownRoutine()
    {
        yield return new Wait(ShutdownDelay);
        ShutDown();
    }

    private void Try(ErrorSource source, Action<ScenicLoader> step)
    {
#pragma warning disable CA1031 // whatever fails, the player hears of it in one way
        try
        {
            step(this);
        }
        catch (Exception failure)
        {
            OnError(source, failure);
        }
#pragma warning restore CA1031
    }
}

namespace Tormelin.Tests;

/// <remarks>Here: the windows, by the names of their blueprints without "UI/".</remarks>
internal sealed partial class HeadlessGame
{
    private const double OpeningSeconds = 0.3, LongestEntrance = 5, LongestPause = 3;
    private const int MostWindows = 20;

    /// <summary>Names of objects that the <see cref="WindowCheck"/> leaves out, with all below them. Say why where you add one.</summary>
    public HashSet<string> Unchecked { get; } = [];

    /// <summary>From back to front, without the icons of festive days and films, which are windows within the main screen.</summary>
    public IEnumerable<string> OpenWindows =>
        from shown in ShownWindows
        where shown.Container!.Object.Parent?.Get<UIRepositionGrid>() == null
        where NameOf(shown) is not (FilmPages.Button or FilmPages.BoosterButton)
        select NameOf(shown);

    public static bool IsWindowLoading => SceneObject.Find("popup_windowmanager_loading(Clone)") != null;

    private IEnumerable<ScenicWindowElement> ShownWindows => Shown(Facade.WindowManager.Root);

    public bool IsOpen(string window) => ShownWindows.Any(shown => NameOf(shown) == window);

    /// <summary>Waits until the window is open and has come to rest. Fails if the <see cref="WindowCheck"/> finds a fault in it.</summary>
    public WindowPart Window(string name)
    {
        if (!Await(() => IsOpen(name) && !IsWindowLoading, seconds: 10))
        {
            string loading = IsWindowLoading ? " A dialogue has not reported that it is loaded." : "";
            Assert.Fail($"The window {name} does not open.{loading} Open are: {string.Join(", ", OpenWindows)}");
        }

        var window = ShownWindows.Last(shown => NameOf(shown) == name).Container!.Object;
        Run(OpeningSeconds);
        if (Inspect(window) is { Count: > 0 } faults)
            Assert.Fail(string.Join('\n', faults));
        return new WindowPart(this, window);
    }

    /// <summary>Presses Escape until no window keeps the player from the playfield, but for those that ignore the key.</summary>
    public void CloseWindows()
    {
        for (int i = 0; i < MostWindows; i++)
        {
            for (double end = loop.Time + LongestPause; loop.Time < end && Facade.WindowManager.HasUnasked && !HasBlocking();)
                Run(OpeningSeconds);
            if (ShownWindows.LastOrDefault(shown => shown.Blocking) is not { Container.BlockBackEvent: false })
                break;
            Press(Keys.Escape);
            Run(OpeningSeconds);
        }

        bool HasBlocking() => ShownWindows.Any(shown => shown.Blocking);
    }

    /// <summary>The faults of a window that stay when its parts have had time to fly in.</summary>
    internal List<string> Inspect(SceneObject window)
    {
        var check = new WindowCheck(window, Game.I18nManager, Unchecked);
        var faults = check.Faults();
        for (double waited = 0; faults.Count > 0 && waited < LongestEntrance && window.Active; waited += OpeningSeconds)
        {
            Run(OpeningSeconds);
            faults = window.Active ? check.Faults() : faults;
        }

        return faults;
    }

    private static string NameOf(ScenicWindowElement window) => ScenicPromptViewComponentBase.WindowName(window.Name);

    private static IEnumerable<ScenicWindowElement> Shown(ScenicWindowElement parent) => parent.Children
        .Where(element => element is { Active: true, ActiveInHierarchy: true })
        .SelectMany(element => element.Container != null ? Shown(element).Prepend(element) : Shown(element));
}

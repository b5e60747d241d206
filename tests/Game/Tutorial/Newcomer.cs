using System.Numerics;
using static Tormelin.Tests.QuestPages;

namespace Tormelin.Tests;

/// <summary>
/// Plays with the pointer alone: he clicks what is pointed at and what the windows offer. Where that leads nowhere, he
/// collects what is ripe and comes back a little later.
/// </summary>
internal sealed class Newcomer(HeadlessGame game)
{
    public static readonly GameSetup Setup = Story with { IsGuided = true, OffersBundle = true };

    private const int MostMoves = 900;

    private readonly Queue<string> lastMoves = [];
    private bool hasToWait, hasMoved;
    private int tries;

    /// <summary>The markers that he has followed.</summary>
    public HashSet<UISection> Followed { get; } = [];

    public IEnumerable<QuestItem> Lessons =>
        game.World.Quests.GetSnapshot().Where(quest => quest.Definition.HasCategory("category_quest_tutorial"));

    /// <summary>The places on the screen at which arrows point.</summary>
    public List<Vector2> Arrows => Icons("sprite_arrow01");

    /// <summary>The same for the bubbles over old places that can be restored.</summary>
    public List<Vector2> Bubbles => Icons(Runs("knock_on_the_hill") ? "iteration_idle_first" : "icon_wait_for_construct01");

    public List<string> Running =>
        [.. Lessons.Where(quest => quest.ViewState == QuestViewState.Running).Select(quest => quest.Definition.Name)];

    /// <summary>In all windows that are seen.</summary>
    public List<TutorialCondition> Markers => LitBelow(game.Facade.WindowManager.Root.Container!.Object);

    /// <summary>None while he looks at his land.</summary>
    public string? TopWindow => game.OpenWindows.LastOrDefault(name =>
        name is PlacingPages.Tool or PlacingPages.Buttons || name.StartsWith("popup_", StringComparison.Ordinal));

    private bool HasCottage => game.World.TileObjects.Any(item => item.Definition.Name == "cottage01");

    public bool Runs(string quest) => Quest(game, quest).ViewState == QuestViewState.Running;

    /// <summary>Until the quest runs and has been told.</summary>
    public void PlayUpTo(string quest) => PlayUntil(() => Runs(quest) && TopWindow == null);

    public void PlayThrough(string quest) => PlayUntil(() => Quest(game, quest).QuestTimeFinished > 0);

    /// <param name="done">Is asked before each move.</param>
    public void PlayUntil(Func<bool> done)
    {
        for (int move = 0; ; move++)
        {
            AwaitCalm();
            if (done())
                return;
            if (move == MostMoves)
                Assert.Fail($"He is stuck with {game.Stock("coins")} coins:\n{string.Join('\n', lastMoves)}");

            lastMoves.Enqueue($"{string.Join(", ", Running)}: {TopWindow}");
            if (lastMoves.Count > 20)
                lastMoves.Dequeue();
            if (TopWindow is { } window)
                Answer(window, game.Window(window));
            else
                LookAround();
        }
    }

    public static bool IsInView(Vector2 point) => ScreenPlace.Whole.Grown(-20).Contains(point) && UiEvents.Under(point) == null;

    private static List<TutorialCondition> LitBelow(SceneObject item) =>
        item.GetAllBelow<TutorialCondition>().FindAll(marker => marker.Children[0].Active);

    /// <summary>What a move brings about needs some turns of the rules, and one window may follow another.</summary>
    public void AwaitCalm()
    {
        string before;
        do
        {
            before = Sight();
            game.Run(0.6);
        }
        while (Sight() != before || (TopWindow == null && game.Facade.WindowManager.HasUnasked));

        string Sight() => string.Join(' ', [.. game.OpenWindows, .. Lessons.Select(quest => quest.ViewState), game.PointOf(default)]);
    }

    private void Answer(string name, WindowPart window)
    {
        switch (name)
        {
            case Description or Outro:
                window.Click("next");
                break;
            case Tasks:
                window.Click(window.Has("accept") ? "accept" : "go");
                break;
            case Reward or LevelUp or Award:
                window.Click("take");
                break;
            case PlacingPages.Tool when Arrows is [var arrow, ..]:
                Tap(arrow);
                hasMoved = false;
                break;
            case PlacingPages.Buttons when !hasToWait:
                Place(window);
                break;
            case MarketPages.Market when !hasToWait:
                window["stalls"].Rows[0].Click();
                if (window.Has("chosen/buy_lacking"))
                    Leave(window);
                else
                    window.Click("chosen/buy");
                break;
            case "popup_info_damaged" when !hasToWait:
                window.Click("repair");
                break;
            case "popup_info_quest_idle" or "popup_info_upgrade_small" when !hasToWait && window.Has("upgrade"):
                window.Click("upgrade");
                break;
            case "popup_prompt_purchase" when Runs("tower_without_stairs") || Runs("knock_on_the_hill"):
                window.Click("buy");
                break;
            default:
                if (hasToWait || !FollowMarker(window))
                    Leave(window);
                break;
        }
    }

    private void Leave(WindowPart window)
    {
        hasToWait = true;
        string[] ways = ["close", "shut", "leave", "cancel", "done"];
        window.Click(Array.Find(ways, window.Has) ?? ScreenPlace.NameOf(window.Object.GetAllBelow<UiButton>()[^1].Object));
    }

    private bool FollowMarker(WindowPart window)
    {
        // Of several offers he takes one whose price is not red.
        var all = window.All("marker").FindAll(marker => marker.Has("look"));
        if (all.MinBy(marker => marker.Object.GetAbove<IOfferContent>()?.OfferItem?.State != OfferState.OK) is not { } lit)
            return false;

        Followed.Add(lit.Get<TutorialCondition>().Section);
        new WindowPart(game, lit.Object.Parent!).Click();
        return true;
    }

    /// <summary>What he has lifted is called to another place, what he has bought only if it does not fit.</summary>
    private void Place(WindowPart buttons)
    {
        if (buttons.Has("hint_blocked") || (!hasMoved && Runs("bit_to_the_left")))
        {
            // All over the home land, wherever the camera happens to be.
            tries++;
            var point = game.PointOf(Playfield.Middle(4 + (tries * 7 % 15), -3 - (tries * 5 % 16)));
            if (!IsInView(point))
                return;

            game.Click(point);
            hasMoved = true;
            return;
        }

        buttons.Click("apply");
    }

    private void LookAround()
    {
        var hud = game.Window("hud_base");
        if (TopWindow != null)
            return;

        // While the first cottage gets its roof the shop still glows; he was told to wait.
        if (hasToWait || (Runs("honest_coins") && Arrows is [] && HasCottage))
            Wait(hud);
        else if (!FollowMarker(hud) && !FollowIcon(Arrows) && !FollowIcon(Icons("icon_damaged01")) && !FollowIcon(Bubbles))
            Wait(hud);
    }

    private bool FollowIcon(List<Vector2> points)
    {
        if (points is [])
            return false;

        Tap(points.MinBy(point => Vector2.Distance(point, Screen.Size / 2)));
        return true;
    }

    /// <summary>What is out of sight is dragged nearer first, and tapped at the next move.</summary>
    private void Tap(Vector2 point)
    {
        var middle = Screen.Size / 2;
        if (IsInView(point))
            game.Click(point);
        else
            game.Drag(middle, middle + Vector2.Clamp(middle - point, -middle / 2, middle / 2));
    }

    private void Wait(WindowPart hud)
    {
        hasToWait = false;
        hud.Click("collect/button");
        bool isBusy = game.World.TileObjects.Any(item => item.ViewState == TileObjectViewState.Destructing) || Runs("honest_coins");
        game.Skip(TimeSpan.FromSeconds(isBusy ? 5 : 300));
        // Between the last lessons lie hundreds of harvests, with nothing to look at.
        for (int i = 0; i < 20 && Lessons.All(quest => !quest.IsRunning()) && TopWindow == null; i++)
        {
            game.Click(hud["collect/button"].Point);
            game.Skip(TimeSpan.FromMinutes(5), seconds: 0.15);
        }
    }

    public List<Vector2> Icons(string name) =>
    [
        .. (SceneObject.Find("_" + nameof(ScenicIngameIconViewComponent))?.Children ?? [])
            .Where(icon => icon.Active && ScreenPlace.NameOf(icon) == name && (Camera.Main!.Mask & Layers.Bit(icon.Layer)) != 0)
            .Select(icon => game.PointOf(PlaceOf(icon))),
    ];

    public static Vector3 PlaceOf(SceneObject icon) =>
        (icon.Get<FlankPerch>()?.Arrow ?? icon.Get<RidgePerch>()?.Bubble ?? icon).Transform.Position;
}

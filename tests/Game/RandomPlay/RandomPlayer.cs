using System.Numerics;

namespace Tormelin.Tests;

/// <summary>Does with mouse and keyboard whatever chance says, and often does not wait for the game to answer.</summary>
internal sealed class RandomPlayer(HeadlessGame game, Random chance)
{
    private static readonly (int Width, int Height)[] sizes =
        [(1280, 720), (1024, 768), (1920, 1080), (480, 320), (2560, 1080), (600, 900)];
    private static readonly string[] words = ["Ada", "ada@example.org", "Замок", "{coins} [c1]", " ", "0", new('W', 80)];
    private static readonly Keys[] keys = [Keys.Enter, Keys.Tab, Keys.Left, Keys.Right, Keys.Up, Keys.Down, Keys.Backspace];

    private readonly Dictionary<string, int> clicks = [];

    /// <summary>How many different things of the user interface he has aimed at.</summary>
    public int Tried => clicks.Count;

    /// <summary>Whether he ever agrees to end the game.</summary>
    public bool MayLeave { get; init; }

    /// <summary>The settings ask whether to begin a new castle.</summary>
    public bool IsAskedToGiveUp => game.IsOpen("popup_setting_game") && game.IsOpen("popup_prompt_generic_apply_cancel_no_icon");

    /// <summary>All that would get a click on its middle now.</summary>
    public static List<(string Name, Vector2 Point)> Controls() => Dialogs.IsOpen
        ? [.. Dialogs.ShownButtons.Select(button => ($"dialog/{button}", Dialogs.PointOf(button)!.Value))]
        :
        [
            .. from item in UiRoot.Current!.Object.GetAllBelow<Component>()
                   .Where(script => script is IPointer or IDrag).Select(script => script.Object).Distinct()
               let point = ScreenPlace.Of(item).Center
               where ScreenPlace.Whole.Contains(point) && UiEvents.Under(point)?.IsWithin(item) == true
               select (ScreenPlace.PathOf(item), point),
        ];

    /// <summary>Chooses the next action, so that it can be written down before it fails.</summary>
    public (string Text, Action Do) Choose(List<(string Name, Vector2 Point)> controls)
    {
        bool seesLand = !Dialogs.IsOpen && UiEvents.Under(Screen.Size / 2) == null;
        if (game.Backend.TextInput && chance.Next(2) == 0 && Any(words) is var word)
            return ($"type \"{word}\"", () => game.Type(word));

        // Or he would spend his time on starts.
        if ((game.IsOpen("popup_prompt_exit_game") || IsAskedToGiveUp) && (!MayLeave || chance.Next(30) > 0))
            return ("press Escape", () => game.Press(Keys.Escape));

        int roll = chance.Next(1000);
        if (roll < 890)
        {
            var (name, point) = seesLand && chance.Next(3) > 0 ? OnLand()
                : controls is [] || chance.Next(12) == 0 ? ("anywhere", AnyPoint())
                : Rare(controls);
            var (to, notches) = (chance.Next(3) == 0 && controls is not [] ? Any(controls).Point : AnyPoint(), chance.Next(-6, 7));
            string at = $"{name} at {point.X:0} {point.Y:0}";
            return roll switch
            {
                < 560 => ($"click {at}", () => game.Click(point)),
                < 760 => ($"double-click {at}", () => game.DoubleClick(point, chance.Next(2) * Any([1, 4, 10]))),
                < 840 => ($"drag {at} to {to.X:0} {to.Y:0}", () => Drag(point, to)),
                _ => ($"wheel {notches} over {at}", () => Turn(point, notches)),
            };
        }

        var (key, size, away) = (Any(keys), Any(sizes), TimeSpan.FromMinutes(1 << chance.Next(10)));
        return roll switch
        {
            < 950 => ("press Escape", () => game.Press(Keys.Escape)),
            < 965 => ($"press {key}", () => game.Press(key)),
            < 975 => ($"resize to {size}", () => game.Resize(size.Width, size.Height)),
            < 978 => ("minimise", Minimise),
            _ => ($"skip {away}", () => game.Skip(away, seconds: 0.05)),
        };
    }

    /// <summary>No time at all, a moment or a second; in long frames, which cost less.</summary>
    public void Pause()
    {
        for (int frames = Any([0, 0, 1, 2, 4, 4, 5, 10]); frames > 0 && !game.Ended; frames--)
            game.Step(0.1f);
    }

    private T Any<T>(IReadOnlyList<T> choice) => choice[chance.Next(choice.Count)];

    private Vector2 AnyPoint() => Screen.Size * new Vector2(chance.NextSingle(), chance.NextSingle());

    /// <summary>The less used of two, which leads deeper into the windows than an even choice.</summary>
    private (string Name, Vector2 Point) Rare(List<(string Name, Vector2 Point)> controls)
    {
        var chosen = new[] { Any(controls), Any(controls) }.MinBy(control => clicks.GetValueOrDefault(control.Name));
        clicks[chosen.Name] = clicks.GetValueOrDefault(chosen.Name) + 1;
        return chosen;
    }

    /// <summary>A building or an icon that is in view, or else any place.</summary>
    private (string Name, Vector2 Point) OnLand()
    {
        var things = chance.Next(3) == 0
            ? from icon in SceneObject.Find("_" + nameof(ScenicIngameIconViewComponent))?.Children ?? []
              where icon.Active
              select (Name: ScreenPlace.NameOf(icon), Point: game.PointOf(Newcomer.PlaceOf(icon)))
            : from item in game.World.TileObjects.GetSnapshot()
              where game.IsSeen(item)
              let shown = game.Facade.RepresentationManager.GetItemRepresentation(item)!
              select (item.Definition.Name, Point: game.PointOf(shown.Transform.Position + new Vector3(0, shown.Size.Y / 3, 0)));
        // By kind, or he would tap little but trees.
        var kinds = things.Where(thing => ScreenPlace.Whole.Contains(thing.Point)).GroupBy(thing => thing.Name).ToList();
        return kinds is [] || chance.Next(6) == 0 ? ("the land", AnyPoint()) : Any([.. Any(kinds)]);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        game.Hold(from);
        if (chance.Next(4) == 0)
            Pause();
        game.Hover((from + to) / 2);
        if (chance.Next(10) == 0)
            game.Press(Keys.Escape);
        game.Hover(to);
        game.Release();
    }

    private void Turn(Vector2 point, int notches)
    {
        game.Backend.Input.Wheel = notches;
        game.Hover(point);
        game.Backend.Input.Wheel = 0;
    }

    private void Minimise()
    {
        game.Backend.Suspended = true;
        game.Skip(TimeSpan.FromMinutes(chance.Next(120)), seconds: 0.05);
        game.Backend.Suspended = false;
        game.Step();
    }
}

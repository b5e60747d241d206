using System.Globalization;
using System.Numerics;

namespace Tormelin.Tests;

/// <summary>
/// An open window or something in it, used as a player does. A path names objects at any depth below it: "buy", "cards/buy",
/// and "card[2]/buy" for the third of that name; "" is the part itself. What is switched off is not found.
/// </summary>
internal sealed class WindowPart(HeadlessGame game, SceneObject item)
{
    private const double LongestWait = 5;
    private const int MostTurns = 20;

    public SceneObject Object => item;

    public bool IsShown => item.Active;

    /// <summary>Its middle on the screen.</summary>
    public Vector2 Point => ScreenPlace.Of(item).Center;

    /// <summary>The texts of all labels in it, also of the rows that a list has out of sight.</summary>
    public List<string> Texts =>
        [.. Below(item).Prepend(item).Select(part => part.Get<UiLabel>()?.Text).OfType<string>().Where(text => text.Length > 0)];

    /// <summary>Its children, such as the rows of a grid.</summary>
    public List<WindowPart> Rows => [.. item.Children.Where(IsThere).Select(row => new WindowPart(game, row))];

    /// <summary>Waits until it is there.</summary>
    public WindowPart this[string path]
    {
        get
        {
            if (!game.Await(() => Find(path).Any(), LongestWait))
                Assert.Fail($"{this} shows no \"{path}\", only: {string.Join(' ', Below(item).Select(ScreenPlace.NameOf).Distinct())}");
            return new WindowPart(game, Find(path).First());
        }
    }

    public bool Has(string path) => Find(path).Any();

    public List<WindowPart> All(string path) => [.. Find(path).Select(found => new WindowPart(game, found))];

    /// <summary>The first child in which a label contains this text.</summary>
    public WindowPart Row(string text) => Rows.Find(row => row.Texts.Exists(shown => shown.Contains(text, StringComparison.Ordinal)))
        ?? throw new AssertionException($"No row of {this} shows \"{text}\", only: {string.Join(" | ", Texts)}");

    /// <summary>Of the first label there.</summary>
    public string Text(string path = "") => this[path].Texts.FirstOrDefault() ?? "";

    /// <summary>The first component of this kind there or below.</summary>
    public T Get<T>(string path = "")
        where T : class => this[path].Object.GetBelow<T>(inactive: true)
            ?? throw new AssertionException($"{this[path]} has no {typeof(T).Name}.");

    /// <summary>Scrolls to it, waits until it is at rest and clicks on its middle. Fails if something else would get the click.</summary>
    public void Click(string path = "")
    {
        game.Click(Hover(path).Point);
        // A button takes no second click for some frames.
        game.Run(0.05);
    }

    /// <summary>Clicks on a field and types in place of what stands in it.</summary>
    public void Type(string path, string text)
    {
        Click(path);
        game.Press(Keys.SelectAll);
        game.Type(text);
    }

    /// <summary>Brings the pointer over it, as <see cref="Click"/> does.</summary>
    public WindowPart Hover(string path = "")
    {
        var target = ScrollTo(path);
        var last = new Vector2(float.NaN);
        if (!game.Await(IsReady, LongestWait))
            Assert.Fail($"{target} can't be clicked: {WindowCheck.Obstacle(target.Object) ?? "it does not come to rest"}.");
        game.Hover(target.Point);
        return target;

        bool IsReady()
        {
            var before = last;
            last = target.Point;
            return Vector2.Distance(before, last) < UiRoot.PixelsPerUnit && WindowCheck.Obstacle(target.Object) == null;
        }
    }

    /// <summary>Turns the wheel over its list until its middle is seen. Outside a list nothing happens.</summary>
    public WindowPart ScrollTo(string path = "")
    {
        var target = this[path];
        if (target.Object.Parent?.GetAbove<UiScrollView>() is not { } list)
            return target;

        for (int turn = 0; ScreenPlace.ClipOf(list.Object) is { } view && !view.Grown(-1).Contains(target.Point); turn++)
        {
            if (turn == MostTurns)
                Assert.Fail($"The wheel does not bring {target} into view.");
            var way = (target.Point - view.Center) / UiRoot.PixelsPerUnit / list.WheelStep;
            game.Hover(view.Center);
            game.Wheel(list.Movement == ScrollMovement.Horizontal ? -way.X : way.Y);
        }

        return target;
    }

    /// <summary>Drags it by so many UI units, to the right and upward.</summary>
    public void Drag(string path, float x, float y)
    {
        var from = ScrollTo(path).Point;
        game.Drag(from, from + (new Vector2(x, y) * UiRoot.PixelsPerUnit));
    }

    public override string ToString() => $"\"{ScreenPlace.PathOf(item)}\"";

    private static bool IsThere(SceneObject part) => part.Exists && (part.ActiveSelf || part.Get<UiDragScroll>() is { OutOfSight: true });

    private static IEnumerable<SceneObject> Below(SceneObject parent) =>
        parent.Children.Where(IsThere).SelectMany(child => Below(child).Prepend(child));

    private IEnumerable<SceneObject> Find(string path)
    {
        IEnumerable<SceneObject> found = [item];
        foreach (string step in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = step.Split('[', ']');
            found = found.SelectMany(Below).Where(part => ScreenPlace.NameOf(part) == words[0]).Distinct();
            if (words.Length > 1)
                found = found.Skip(int.Parse(words[1], CultureInfo.InvariantCulture)).Take(1);
        }

        return found;
    }
}

/*
 * Tests the window check and the steps for lists and fields on the prompt that Escape opens. Each
 * entry of the plants damages the prompt in one way, and its key is both the test case and the
 * pattern that a reported line has to match. The other tests put a list or a field from "UI/parts"
 * into the same prompt and use it. Every case starts its own game, so no damage carries over.
 */
using System.Numerics;

namespace Tormelin.Tests;

/// <summary>Faults planted in an open window are found, and tests can use lists and fields.</summary>
public sealed class WindowCheckTest
{
    private const string Exit = "popup_prompt_exit_game";

    /// <summary>
    /// The keys are regular expressions, searched for anywhere in a line. The first one finds
    /// "popup_prompt_exit_game/leave (de, 1280x720): can't be clicked: it lies outside the screen".
    /// Braces as in "{coyn}" need no escape, since they hold no number.
    /// </summary>
    private static readonly Dictionary<string, Action<WindowPart>> plants = new()
    {
        ["leave .*outside the screen"] = window => Loosen(window["leave"].Object, window.Object, new Vector3(900, 28, 0)),
        ["stay .*/cover\" lies over it"] = window =>
        {
            // A plain texture is no sheet, so this is not reported as hiding anything; it has to
            // be found as the thing that catches the pointer over the button.
            var cover = new SceneObject("cover", window["window"].Object).Add<UiTexture>();
            (cover.Width, cover.Height, cover.Solid) = (250, 250, true);
        },
        ["message .*hidden by .*/page"] = window =>
        {
            // This has to be a stretched picture, because only sheets count as hiding a text.
            var sheet = Blueprint.Create("UI/parts/page", window["window"].Object).Get<UiSprite>()!;
            (sheet.Width, sheet.Height) = (250, 250);
        },
        ["stay .*nothing hears its click"] = window => window.Get<UiButton>("stay").Clicked.Clear(),
        ["printed over each other"] = window => Loosen(window["stay/label"].Object, window["message"].Object, Vector3.Zero),
        ["message .*beside its window"] = window => Loosen(window["message"].Object, window["window"].Object, new Vector3(0, -130, 0)),
        ["message .*too small"] = window => window["message"].Object.Transform.LocalScale = new Vector3(0.2f),
        ["stay/label .*higher than \"stay\""] = window =>
        {
            // The lines are short on purpose: width is checked before height, and a text that is
            // too wide would never be reported as too high.
            var label = window.Get<UiLabel>("stay/label");
            (label.Height, label.MaxLines, label.Text) = (90, 4, "I\nwill\nstay\nhere");
        },
        ["message .*does not fit"] = window => window.Get<UiLabel>("message").Width = 8,
        ["leave/label .*shrunk to"] = window => Write(window, "leave", "Leave the island for good and ever"),
        ["wider than \"window\""] = window =>
        {
            // Width 0 must let the text run past its frame, whereas the width of 8 further up must
            // end in "does not fit".
            var label = window.Get<UiLabel>("message");
            (label.Width, label.Text) = (0, new string('W', 40));
        },
        ["tag or name prompt_zone_titel"] = window => Write(window, "title", "prompt_zone_titel"),
        ["tag or name produce_reward.1.amout"] = window => Write(window, "message", "{produce_reward.1.amout}"),
        ["tag or name amount"] = window => Write(window, "message", "You get {amount}."),
        ["no picture or value {coyn}"] = window => window.Get<UiLabel>("message").Text = "5 {coyn}",
        ["icon .*picture is missing"] = window => window.Get<UIAdvancedTexture>("icon").Clear(),
    };

    [TestCaseSource(nameof(Faults))]
    public void AFaultIsNamedWithWindowObjectAndLanguage(string fault)
    {
        using var game = HeadlessGame.Start(new GameSetup { Language = "de" });
        game.Press(Keys.Escape);
        var window = game.Window(Exit);
        plants[fault](window);
        // The second pattern checks how lines begin: window, object, language and the size at the
        // start. The two patterns may be met by different lines.
        Assert.That(game.Inspect(window.Object), Has.Some.Matches(fault).And.Some.Matches($@"^{Exit}/\S+ \(de, 1280x720\)"));
    }

    /// <summary>
    /// The steps set the rows 30 down or 100 to the right of each other, so row 27 lies at -810 or
    /// at 2700, far from the first.
    /// </summary>
    [TestCase("scroll_list", 0, -30), TestCase("scroll_row", 100, 0)]
    public void AClickScrollsToItsButton(string list, int stepX, int stepY)
    {
        using var game = HeadlessGame.Start();
        var window = OpenWith(game, list);
        // Puts the list in front of the prompt's own panel, whose widgets could otherwise lie over
        // the rows.
        window.Get<UiPanel>("view").Depth = window.Get<UiPanel>().Depth + 1;
        List<int> clicked = [];
        // Each round has its own variable, so every handler remembers its own number.
        foreach (int row in Enumerable.Range(0, 30))
        {
            var button = Blueprint.Create("UI/parts/button_green", window[$"{list}/content"].Object);
            (button.Name, button.Transform.LocalPosition) = ("row", new Vector3(stepX, stepY, 0) * row);
            button.Get<UiButton>()!.Clicked.Add(() => clicked.Add(row));
        }

        window.Click("row[27]");
        // Going back to row 1 after row 27 makes the list scroll in both directions.
        window.Click("row[1]");
        Assert.That(clicked, Is.EqualTo([27, 1]));
    }

    [Test]
    public void FieldsTakeLetters()
    {
        using var game = HeadlessGame.Start();
        var window = OpenWith(game, "input");
        window.Type("input", "old");
        // The second text has to replace "old", not follow it, and contains letters beyond ASCII.
        window.Type("input", "Grüße");
        Assert.That(window.Text("input"), Is.EqualTo("Grüße"));
    }

    private static string[] Faults() => [.. plants.Keys];

    /// <summary>
    /// The added object is renamed to the bare name of its part, so that paths such as
    /// "scroll_list/content" find it.
    /// </summary>
    private static WindowPart OpenWith(HeadlessGame game, string part)
    {
        game.Press(Keys.Escape);
        var window = game.Window(Exit);
        Blueprint.Create($"UI/parts/{part}", window.Object).Name = part;
        return window;
    }

    /// <summary>
    /// The parent is set first because the position is counted from it.
    /// </summary>
    private static void Loosen(SceneObject item, SceneObject parent, Vector3 at)
    {
        item.Transform.SetParent(parent.Transform);
        item.Transform.LocalPosition = at;
    }

    /// <summary>
    /// Goes through the tag, not the label's text, because names without a value are looked up in
    /// the tag's text. In "You get {amount}." the name may be printed as a plain word, which the
    /// label alone would not give away.
    /// </summary>
    private static void Write(WindowPart window, string path, string tag)
    {
        var label = window.Get<WidgetLabel>(path);
        label.I18nTag = tag;
        label.UpdateLabelContent();
    }
}

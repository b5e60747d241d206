/*
 * Checks widgets and UI helpers by what they leave behind: decorated text, sizes, cell positions,
 * active objects and the addresses handed to Backend. WindowFixture has built the facade, the UI
 * root and its layers before a test body starts, so tests that need no window just hang components
 * on fresh SceneObjects. The grid tests share MakeGrid, whose cells are numbered by size, and
 * Places, which turns their positions into one string to compare. What a widget takes up over time
 * needs a Step before the assertion.
 */
using System.Numerics;

namespace Vorn.Scenic.Tests;

public sealed class WidgetsTest : WindowFixture
{
    /// <summary>
    /// Between the nb tags spaces turn into U+00A0, while those outside stay ordinary. A colour tag
    /// becomes its RGB in hex and its closing tag "[-]". The letter case leaves a placeholder in
    /// braces alone, since a changed name would no longer be found.
    /// </summary>
    [TestCase("a [nb]b c d[/nb] e", "a b\u00A0c\u00A0d e")]
    [TestCase("[c1]x[/c1] [c2]y[/c2]", "[FF0000]x[-] [00FF00]y[-]")]
    [TestCase("gold {icon_gold} left", "GOLD {icon_gold} LEFT", LettercaseMode.Upper)]
    [TestCase("one two", "One Two", LettercaseMode.UCFirst)]
    public void TextsAreDecorated(string text, string shown, LettercaseMode mode = LettercaseMode.None)
    {
        var label = new WidgetLabel { Lettercase = mode, BCodeColorFirstRGB = new(255, 0, 0), BCodeColorSecondRGB = new(0, 255, 0) };
        Assert.That(label.Decorate(text), Is.EqualTo(shown));
    }

    [Test]
    public void TagsCanBeWrittenOtherwiseOrSwitchedOff()
    {
        var label = new WidgetLabel { BCodeOpenFormat = "<{0}>", BCodeCloseFormat = "</{0}>", BCodeColorThirdTag = "gold" };
        // 255, 200, 0 is FFC800 in hex. "[c1]" comes through untouched because the open format now
        // asks for angle brackets.
        label.BCodeColorThirdRGB = new(255, 200, 0);
        const string Text = "<nb>a b</nb> <gold>c</gold> [c1]";
        Assert.That(label.Decorate(Text), Is.EqualTo("a\u00A0b [FFC800]c[-] [c1]"));
        // With both switches off the tags themselves stay in the text, too; they are not stripped.
        label.BCodeColorEnabled = label.BCodeNonBreakingEnabled = false;
        Assert.That(label.Decorate(Text), Is.EqualTo(Text));
    }

    [Test]
    public void APictureOfAFineQualityIsShownSmaller()
    {
        var picture = new SceneObject("picture").Add<SpriteUIAdvancedTexture>();
        // Four bytes for each pixel. The picture is shown at a quarter of its pixels: 16 / 4 = 4,
        // and 42 / 4 = 10.5 ends up as 10.
        picture.Texture = new Texture("fine", new Picture(42, 16, new byte[42 * 16 * 4]));
        picture.MakePixelPerfect();
        Assert.That((picture.Width, picture.Height), Is.EqualTo((10f, 4f)));
    }

    [Test]
    public void ACollectionKnowsItsDialoguesWhileItIsLoaded()
    {
        // There are two ids but one dialogue, so loading has to cope with "spare", which has no
        // partner. After Unload even "first" is unknown and the lookup throws instead of returning
        // null.
        var (pages, page) = (new SceneObject("pages").Add<Pages>(), new SceneObject("page").Add<DialogueSimple>());
        (pages.Ids, pages.Dialogues) = (["first", "spare"], [page]);
        pages.Load(Facade);
        Assert.That(pages.GetDialogueById("first"), Is.SameAs(page));
        pages.Unload();
        Assert.Throws<KeyNotFoundException>(() => pages.GetDialogueById("first"));
    }

    [Test]
    public void TextsShowTheValuesOfTheirDialogueAndLookAgain()
    {
        WriteBlueprint("UI/clock", """
            <object><UiPanel/><WidgetWindow/><DialogueSimple/>
              <object name="text"><UiLabel Alpha="0" Width="9" Height="9"/>
                <WidgetLabel I18nTag="{hours} o'clock" RefreshIntervalInMilliSeconds="500"/></object></object>
            """);
        var window = new ScenicUISimpleViewComponent(Facade, "clock", new() { I18NPlaceholders = new() { { "hours", 7 } } });
        window.Load();
        StepUntil(() => FindWindow("clock")?.Active == true);
        var label = FindWindow("clock")!.GetBelow<UiLabel>()!;
        Assert.That(label.Text, Is.EqualTo("7 o'clock"));

        // Only the dictionary of the window's content changes here; nobody tells the label, which
        // has to look again by itself.
        window.WindowElement!.Content.I18nPlaceholders["hours"] = 8;
        // At the 1/48 second that the fixture reckons for a frame, 48 steps make one second, well
        // past the 500 ms of the refresh interval.
        Step(48);
        Assert.That(label.Text, Is.EqualTo("8 o'clock"));
    }

    /// <summary>
    /// Centred cells start at minus half the way from first to last: 5 cells give -(5 - 1) * 100 /
    /// 2 = -200. A limit of 0 means one endless line. With 6 cells and 4 to a line, the second line
    /// starts at -150 like the first and is not centred by itself. HorizontalLeft ends at 0, and
    /// VerticalUp starts each column at its top.
    /// </summary>
    [TestCase(UIRepositionGrid.ArrangementType.HorizontalCentered, 5, 0, "-200,0 -100,0 0,0 100,0 200,0")]
    [TestCase(UIRepositionGrid.ArrangementType.HorizontalCentered, 6, 4, "-150,0 -50,0 50,0 150,0 -150,-200 -50,-200")]
    [TestCase(UIRepositionGrid.ArrangementType.HorizontalLeft, 3, 0, "-200,0 -100,0 0,0")]
    [TestCase(UIRepositionGrid.ArrangementType.VerticalUp, 3, 2, "0,200 0,0 100,200")]
    public void GridsPlaceTheirCells(UIRepositionGrid.ArrangementType arrangement, int children, int perLine, string places)
    {
        var grid = MakeGrid(children);
        (grid.Arrangement, grid.MaxPerLine, grid.CellWidth, grid.CellHeight) = (arrangement, perLine, 100, 200);
        grid.Reposition();
        Assert.That(Places(grid), Is.EqualTo(places));
    }

    [Test]
    public void GridsMeasureTheirChildrenAndCloseGaps()
    {
        // The cells are 10, 20, 30 and 40 wide with 10 between them. Their middles lie at 5, at 20
        // + 10 = 30 and at 50 + 15 = 65. The fourth starts a new line at 40 / 2 = 20, lower by the
        // highest cell above it plus the space, 30 + 10.
        var grid = MakeGrid(4);
        (grid.CalculateCellSize, grid.Space, grid.MaxPerLine) = (true, 10, 3);
        grid.Reposition();
        Assert.That(Places(grid), Is.EqualTo("5,0 30,0 65,0 20,-40"), "each as wide as it is, and the next line below the highest");

        // No Reposition follows, so the grid has to notice the change during the step. The
        // remaining three now fit into one line: 10, 30 + 15 = 45 and 70 + 20 = 90.
        ScenicUIHelper.SetActive(grid.Transform[0].Object, false);
        Step();
        Assert.That(Places(grid), Is.EqualTo("5,0 10,0 45,0 90,0"), "the hidden one keeps its place and takes none");
    }

    /// <summary>
    /// Cells lie 100 apart and the results fit a view from -130 to 130. Measured, the third at -200
    /// is only 30 high and stays out. With the fixed height of 75 it reaches up to -125 and counts
    /// as seen. After scrolling, the same cell lies at 200 and reaches down to 125, so again only
    /// the fixed height shows it.
    /// </summary>
    [TestCase(true, "1 2", "4 5 6")]
    [TestCase(false, "1 2 3", "3 4 5 6")]
    public void EntriesOutOfSightRestButKeepTheirPlace(bool measures, string first, string scrolled)
    {
        var grid = MakeGrid(6);
        (grid.Arrangement, grid.CellHeight) = (UIRepositionGrid.ArrangementType.VerticalDown, 100);
        var list = new SceneObject("list", UiRoot.Current!.Object);
        grid.Transform.SetParent(list.Transform);
        foreach (var cell in grid.Object.Children)
            cell.Add<UiDragScroll>();
        var panel = list.Add<UiPanel>();
        (panel.Clips, panel.ClipRegion) = (true, new Vector4(0, 0, 100, 260));
        var optimizer = list.Add<WidgetClippedScrollViewOptimizer>();
        (optimizer.Parent, optimizer.CalculateSize, optimizer.CellHeight) = (grid.Transform, measures, 75);
        optimizer.Refresh();
        Step(2);
        Assert.That(Shown(), Is.EqualTo(first));

        // Hidden by the list's owner, not by the optimizer. The two must be told apart: this cell
        // gives up its place and is not woken again, while cells resting out of sight still count
        // when Reposition lays out the rest.
        grid.Transform[1].Object.SetActive(false);
        grid.Transform.LocalPosition = new Vector3(0, 300, 0);
        grid.Reposition();
        Step(2);
        Assert.That(Shown(), Is.EqualTo(scrolled), "the second one has left the list, the others closed the gap");

        string Shown() => string.Join(' ', grid.Object.Children.Where(cell => cell.Active).Select(cell => cell.Name));
    }

    [Test]
    public void HiddenTemplatesBelongToNoListAndTheirCopiesLieInTheirWindow()
    {
        // The template starts as the grid's only child. Once it is hidden as a blueprint, the
        // count of 1 is the copy alone. The copy is active although its template is not, and its
        // panel moves from 502 to 302, one above the grid's 301.
        var grid = MakeGrid(1);
        grid.Object.Add<UiPanel>().Depth = 301;
        var template = grid.Transform[0].Object;
        template.Add<UiPanel>().Depth = 502;
        ScenicUIHelper.HideBlueprints(template);
        var row = ScenicUIHelper.CreateChild(grid.Object, template);
        Assert.That((grid.Transform.Count, row.Active, row.Get<UiPanel>()!.Depth), Is.EqualTo((1, true, 302)));

        // Clearing the list must spare the template, or no further rows could be made from it.
        grid.DestroyChildren();
        Step();
        Assert.That(template.Exists);
    }

    /// <summary>
    /// 90061 seconds are 1 day, 1 hour, 1 minute and 1 second, cut to two units. In 86700 the hours
    /// are zero and are passed over, so the minutes come second. 59.2 seconds already count as a
    /// full minute, and zero gives an empty text. Hours and minutes have two digits, days do not.
    /// </summary>
    [TestCase("90061", "1d 01h")]
    [TestCase("86700", "1d 05m")]
    [TestCase("59.2", "01m")]
    [TestCase("0", "")]
    public void DurationsShowTheirGreatestUnits(string seconds, string text)
    {
        var clock = new FlexibleDurationFormatter { TimeUnits = 2 };
        (clock.Argument.Text, clock.DaysSymbol.Text, clock.HoursSymbol.Text, clock.MinutesSymbol.Text) = (seconds, "d", "h", "m");
        Assert.That(clock.Value, Is.EqualTo(text));
    }

    [Test]
    public void AnOpenTabShowsItsOtherButton()
    {
        var buttons = Enumerable.Range(0, 6).Select(number => new SceneObject($"{number}")).ToList();
        // Buttons 0 to 2 stand for closed tabs and 3 to 5 for the same tabs when open. Opening
        // "fields", the second, hides button 1 and shows button 4. The third tab has no data, so
        // both of its buttons stay hidden and its lookup gives null.
        var tabs = new TabButtons<string>(buttons[..3], buttons[3..], ["homes", "fields"]);
        tabs.SetActiveData("fields");
        Assert.That(buttons.Where(button => button.Active).Select(button => button.Name), Is.EqualTo(["0", "4"]), "the third has no data");
        Assert.That((tabs.GetDataByButton(buttons[1]), tabs.GetDataByButton(buttons[2])), Is.EqualTo(("fields", (string?)null)));
    }

    /// <summary>
    /// A null stands for an address that is refused: the call returns false and Backend hears
    /// nothing. The accepted one is passed on with its space escaped.
    /// </summary>
    [TestCase("https://example.org/a b", "https://example.org/a%20b")]
    [TestCase("file:///etc/passwd", null)]
    [TestCase("/usr/bin/true", null)]
    [TestCase("javascript:alert(1)", null)]
    public void OnlyPagesOfTheWebAreOpened(string url, string? opened)
    {
        Assert.That(ScenicNativeDialogWebView.OpenInBrowser(url), Is.EqualTo(opened != null));
        Assert.That(Backend.OpenedAddresses, Is.EqualTo(opened == null ? [] : new[] { opened }));
    }

    [Test]
    public void LettersTakeNothingButTheirText()
    {
        Assert.That(ScenicNativeMailComposer.Open("help@example.org", "Hi & bye", "a\nb"));
        // A line break in the recipient could add headers of its own, so the letter is refused.
        // The single address below shows that nothing was opened for it.
        Assert.That(ScenicNativeMailComposer.Open("help@example.org\nBcc: all@example.org", "", ""), Is.False);
        Assert.That(Backend.OpenedAddresses, Is.EqualTo(["mailto:help@example.org?subject=Hi%20%26%20bye&body=a%0Ab"]));
    }

    [Test]
    public void ALetterNeedsNoRecipient()
    {
        // A mailto body is plain text, so the tags are dropped and the entity is decoded:
        // character 55 is the digit 7.
        Assert.That(ScenicNativeMailComposer.Open("", "Code", "<b>00&#55;</b>", isHtml: true));
        Assert.That(Backend.OpenedAddresses, Is.EqualTo(["mailto:?subject=Code&body=007"]));
    }

    /// <summary>
    /// Cell i is named by its number and is i * 10 units wide and high, so a test can tell the
    /// cells apart and measured layouts differ from evenly spaced ones.
    /// </summary>
    private static UIRepositionGrid MakeGrid(int children)
    {
        var grid = new SceneObject("grid").Add<UIRepositionGrid>();
        for (int i = 1; i <= children; i++)
        {
            var cell = new SceneObject($"{i}", grid.Object).Add<UiTexture>();
            cell.Width = cell.Height = i * 10;
        }

        return grid;
    }

    /// <summary>
    /// Adding 0 turns a negative zero into a plain one, which would otherwise be printed as "-0"
    /// and spoil the comparison.
    /// </summary>
    private static string Places(UIRepositionGrid grid) =>
        string.Join(
            ' ', grid.Object.Children.Select(child => child.Transform.LocalPosition)
                .Select((Vector3 at) => FormattableString.Invariant($"{at.X + 0:0},{at.Y + 0:0}")));

    private sealed class Pages : DialogueCollectionContainerBase;
}

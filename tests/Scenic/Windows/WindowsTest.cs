/*
 * Follows windows from opening to closing: button events, reuse, the Escape key, failed loads,
 * visibility, depths and sounds. Tests write blueprints, open them through
 * ScenicUISimpleViewComponent, mostly with the fixture's Open, and watch the component's events
 * and the window's object. Events from a button come only at the end of a frame, so a Step has to
 * lie between an action and its assertion.
 */
namespace Vorn.Scenic.Tests;

public sealed class WindowsTest : WindowFixture
{
    [Test]
    public void AButtonTellsTheOwnerOfTheWindowWhatWasMeantAtTheClick()
    {
        WriteBlueprint("UI/question", Question);
        var window = Open("question");
        var told = new List<ViewEventArguments>();
        window.OnEvent += (_, arguments) => told.Add(arguments);
        var button = window.WindowElement!.Container!.Object.GetBelow<ButtonCustomEvent>()!;
        button.ObjectParameter = "bread";

        // Two triggers in one frame give one event, and it carries "bread", the value at the first
        // trigger, although it is delivered after the change to "cake".
        button.Trigger();
        button.ObjectParameter = "cake";
        button.Trigger();
        Assert.That(told, Is.Empty, "before the end of the frame");
        Step();
        Assert.That(told, Is.EqualTo([new ViewEventArguments(ViewEventAction.Apply, "yes", "bread")]));

        // Click makes a step of its own, so a missing event is not just a late one. Two more steps
        // end the rest of the button.
        Click();
        Assert.That(told, Has.Count.EqualTo(1), "right after a click the button rests");
        Step(2);
        Click();
        Assert.That(told, Has.Count.EqualTo(2));
    }

    [Test]
    public void AClosedWindowOpensAgainWithoutALoadAndAsNew()
    {
        WriteBlueprint("UI/question", Question);
        var first = Open("question");
        var element = first.WindowElement!;
        // Disposing the component only hides the window; the element stays with the manager for
        // the next owner.
        first.Dispose();
        Assert.That(element.Container!.Object.Active, Is.False);

        var second = new ScenicUISimpleViewComponent(Facade, "question");
        int loads = 0, clicks = 0;
        // WindowElement is not known before Load, so the content's event is subscribed from within
        // the component's own. The count of 1 shows that the content is loaded anew after that,
        // though the element is the old one.
        second.OnLoadCompleteEvent += _ => second.WindowElement!.Content.OnLoadComplete += _ => loads++;
        second.OnEvent += (_, _) => clicks++;
        second.Load();
        // No StepUntil comes before this: a window that is kept must be there when Load returns.
        Assert.That((second.WindowElement, element.Container.Object.Active, loads), Is.EqualTo((element, true, 1)), "at once");
        Click();
        Assert.That(clicks, Is.EqualTo(1));
    }

    [Test]
    public void EscapeClosesOnlyTheTopmostWindowThatKeepsTheInput()
    {
        WriteBlueprint("UI/question", Question);
        // The same window, except that it swallows the key instead of blocking the input.
        WriteBlueprint("UI/stubborn", Question.Replace("IsBlockingInput=\"true\"", "BlockBackEvent=\"true\"", StringComparison.Ordinal));
        var closed = new List<string>();
        foreach (string name in (string[])["question", "question", "stubborn"])
        {
            var window = Open(name);
            window.OnEvent += (_, arguments) => closed.Add($"{name} {arguments.Event}");
        }

        // Escape goes to the topmost window that keeps it and no further. While "stubborn" is
        // there nothing closes. Once it is destroyed, one press gives a single Close although
        // "question" was opened twice.
        Frame(Keys.Escape);
        Assert.That(closed, Is.Empty, "the topmost one does not close by the key and lets nobody else have it");
        Manager.FindElement("UI/stubborn")!.Destroy();
        Frame(Keys.Escape);
        Assert.That(closed, Is.EqualTo(["question Close"]));
    }

    /// <summary>
    /// "none" has no blueprint, while "broken" is built but its content throws. Both must end in
    /// OnLoadFailedEvent and hide the loading window, or the player would be stuck behind it.
    /// </summary>
    [TestCase("none")]
    [TestCase("broken")]
    public void TheOwnerOfAWindowThatCannotComeIsTold(string name)
    {
        WriteBlueprint("UI/broken", "<object><UiPanel/><WidgetWindow/><BrokenContent/></object>");
        var component = new ScenicUISimpleViewComponent(Facade, name);
        bool failed = false;
        component.OnLoadFailedEvent += _ => failed = true;
        component.Load();
        StepUntil(() => failed);
        Assert.That(LoadingWindow!.Active, Is.False);
    }

    /// <summary>
    /// The blueprint above names this type as an element. Load runs the base first and then
    /// LoadContent, which leads to the exception in OnContentLoaded.
    /// </summary>
    public sealed class BrokenContent : DialogueBase
    {
        public override void Load(ScenicViewProxy facade)
        {
            base.Load(facade);
            LoadContent();
        }

        protected override void OnContentLoaded() => throw new InvalidOperationException("broken");
    }

    [Test]
    public void ASingleWindowHidesAllThatLiesBehindIt()
    {
        // The three windows lie in different layers, from back to front, which gives them the
        // depths 100, 200 and 300.
        WriteBlueprint("UI/hud", """<object><UiPanel/><WidgetWindow TargetParent="default"/><DialogueSimple/></object>""");
        WriteBlueprint("UI/question", Question);
        WriteBlueprint(
            "UI/book", """<object><UiPanel/><WidgetWindow TargetParent="system" Visibility="Single"/><DialogueSimple/></object>""");
        string[] names = ["hud", "question", "book"];
        var windows = names.Select(Open).ToList();
        Assert.That(names.Select(name => FindWindow(name)!.Active), Is.EqualTo([false, false, true]));
        Assert.That(names.Select(name => FindWindow(name)!.Get<UiPanel>()!.Depth), Is.EqualTo([100, 200, 300]));

        // Hiding the single window brings back those it had hidden. Both are active again, but
        // only the question has the focus because it blocks the input.
        windows[2].SetActive(false);
        Assert.That(names.Select(name => FindWindow(name)!.Active), Is.EqualTo([true, true, false]));
        Assert.That(windows.Select(window => window.WindowElement!.Focused), Is.EqualTo([false, true, false]),
            "the question keeps the input to itself");
    }

    [Test]
    public void AWindowSharesItsDepthAmongItsPanels()
    {
        var root = new SceneObject("window");
        var panels = new List<UiPanel>();
        foreach (int depth in (int[])[5, 2, 2])
        {
            // The panels must hang below the root before the window gets its depth, since setting
            // that is what renumbers them.
            panels.Add(new SceneObject("panel", root).Add<UiPanel>());
            panels[^1].Depth = depth;
        }

        var inner = new SceneObject("list", panels[0].Object).Add<UiPanel>();
        inner.Depth = 7;
        root.Add<WidgetWindow>().Depth = 3;
        // Depth 3 starts at 300. The panels follow by their old depth, and the two equal ones keep
        // their order: 300, 301, then 302 for the one that had 5. The inner panel lands at 304, as
        // far above its parent as 7 is above 5.
        Assert.That(panels.Append(inner).Select(panel => panel.Depth), Is.EqualTo([302, 300, 301, 304]));
    }

    [Test]
    public void AWindowIsHeardOnceWhenItComesAndOnceWhenItGoes()
    {
        // OnActivate and OnDeactivate both point at the sound component written beside them in the
        // same object.
        WriteBlueprint("UI/bell", """
            <object><UiPanel/><WidgetWindow TargetParent="popup" OnActivate="@#WidgetWindowListenerSound"
                OnDeactivate="@#WidgetWindowListenerSound"/>
              <DialogueSimple/><WidgetWindowListenerSound ActivateAudioGroupID="ding" DeactivateAudioGroupID="dong"/></object>
            """);
        var window = new ScenicUISimpleViewComponent(Facade, "bell");
        // Asked for before the load, so there is no window yet to show; this must not lead to a
        // second "ding".
        window.SetActive(true);
        window.Load();
        StepUntil(() => FindWindow("bell")?.Active == true);
        WriteBlueprint("UI/cover", """
            <object><UiPanel/><WidgetWindow TargetParent="popup" Visibility="Single"/><DialogueSimple/></object>
            """);
        var cover = Open("cover");
        Assert.That(FindWindow("bell")!.Active, Is.False);
        cover.Dispose();
        Assert.That(FindWindow("bell")!.Active, Is.True);
        window.Dispose();
        // The whole record is compared: being covered and uncovered in between has made no sound,
        // though the window's object was inactive for a while.
        Assert.That(Audio.Played, Is.EqualTo(["ding", "dong"]));
    }
}

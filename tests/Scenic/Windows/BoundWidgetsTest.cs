using System.Numerics;

namespace Vorn.Scenic.Tests;

/// <summary>Widgets that follow a value, a switch or their window.</summary>
public sealed class BoundWidgetsTest : WindowFixture
{
    [Test]
    public void APurseShowsHowFullItIs()
    {
        var window = OpenWith("""
            <object><UiSprite Alpha="0" Width="9" Height="9"/><UIMultiSprite/>
              <WidgetMultiSprite CurrentValueDescriptor="coins" MaxValueDescriptor="room" RefreshIntervalInMilliSeconds="200"/></object>
            """);
        var (widget, values) = (window.GetBelow<WidgetMultiSprite>()!, Facade.I18nManager.GlobalPlaceholders);
        (window.GetBelow<UIMultiSprite>()!.Sprites, widget.SpritesOffsets) = (["thin", "half", "fat"], [0.25f, 0.5f, 1]);
        widget.SetContent(Facade.ItemManager);
        values["room"] = 100;
        foreach (var (coins, picture) in new[] { (50, "half"), (150, "half"), (51, "fat"), (0, "thin") })
        {
            values["coins"] = coins;
            Step(15);
            Assert.That(window.GetBelow<UiSprite>()!.SpriteName, Is.EqualTo(picture), $"{coins}");
        }
    }

    [Test]
    public void ABackdropFollowsItsListAtHalfItsPace()
    {
        var window = OpenWith("""
            <object name="list"/>
            <object name="pace"><WidgetFloatValueProviderLocalPosition Source="@list" PositionValue="Y" BaseValue="1"
              Multiplier="0.5"/></object>
            <object name="backdrop" at="7 0"><WidgetLocalPositionSetterFromFloatValue IgnoreX="true" IgnoreZ="true"
              Source="@pace#WidgetFloatValueProviderLocalPosition"/></object>
            """);
        Step();
        window.FindBelow("list", inactive: false)!.Transform.LocalPosition = new Vector3(3, 10, 0);
        Step();
        Assert.That(window.FindBelow("backdrop", inactive: false)!.Transform.LocalPosition, Is.EqualTo(new Vector3(7, 6, 0)));
    }

    [Test]
    public void APageFollowsItsGroupOfSwitches()
    {
        var window = OpenWith("""
            <object name="group"><WidgetToggleGroup/></object><object name="page"/>
            <object><ConditionToggleValue ToggleGroup="@group#WidgetToggleGroup" Comparison="Greater" Children="@page"/></object>
            """);
        var (group, page) = (window.GetBelow<WidgetToggleGroup>()!, window.FindBelow("page", inactive: true)!);
        Assert.That(page.Active, Is.False);
        group.Childs = [new SceneObject("first").Add<UiToggle>(), new SceneObject("second").Add<UiToggle>()];
        group.Childs[1].Value = true;
        group.HandleToggleChangedEvent();
        Assert.That(page.Active);
    }

    [Test]
    public void AButtonSwapsTwoObjectsAndRepeatsATween()
    {
        var window = OpenWith("""
            <object name="off"/><object name="on" active="false"/>
            <object><WidgetStateObject InactiveObject="@off" ActiveObject="@on"/><TweenPosition To="9 0 0" Duration="0.1"/>
              <WidgetTweenTrigger/></object>
            """);
        window.GetBelow<WidgetStateObject>()!.SetState(true);
        Assert.That(window.Children.Take(2).Select(child => child.Active), Is.EqualTo([false, true]));
        Step(10);
        var trigger = window.GetBelow<WidgetTweenTrigger>()!;
        trigger.Trigger();
        Step();
        Assert.That(trigger.Transform.LocalPosition.X, Is.InRange(0.1f, 4));
    }

    [Test]
    public void ListenersFollowAWindowThatStaysInSight()
    {
        Write("animators/door.xml", """<animator><state name="Disable"/><state name="Enable"/></animator>""");
        WriteBlueprint("UI/tray", """
            <object><UiPanel/><DialogueSimple/>
              <WidgetWindow TargetParent="default" RemainsVisible="true"
                OnActivate="@lamp, @door, @slide" OnDeactivate="@lamp, @door, @slide"/>
              <object name="lamp" active="false"><WidgetWindowListenerEnable/></object>
              <object name="door"><ClipPlayer/><Animator Graph="asset:door"/><WidgetWindowListenerAnimator/></object>
              <object name="slide"><TweenPosition To="9 0 0" Duration="0.1"/><WidgetWindowListenerTween/></object></object>
            """);
        WriteBlueprint(
            "UI/cover", """<object><UiPanel/><WidgetWindow TargetParent="popup" Visibility="Single"/><DialogueSimple/></object>""");
        Open("tray");
        Assert.That(Look(), Is.EqualTo((true, "Enable", 9f)));
        Open("cover");
        Assert.That(Look(), Is.EqualTo((false, "Disable", 0f)));

        (bool, string, float) Look()
        {
            Step(10);
            var tray = FindWindow("tray")!;
            return (tray.Transform[0].Object.Active, tray.GetBelow<Animator>()!.State(), tray.Transform[2].LocalPosition.X);
        }
    }

    [Test]
    public void AnIconTakesThePictureThatAnotherHasLoaded()
    {
        var (loaded, empty) = (Icon(), Icon());
        loaded.Object.Get<UIAdvancedTexture>()!.Show(new Texture("apple", new Picture(4, 2, new byte[32])));
        loaded.SetTexture(empty);
        empty.SetTexture(loaded);
        var shown = empty.Object.Get<UIAdvancedTexture>()!;
        Assert.That((empty.Texture?.Name, shown.Width / shown.Height), Is.EqualTo(("apple", 2f)));

        static DialogueDefinitionIconContainer Icon()
        {
            var picture = new SceneObject("icon").Add<UIAdvancedTexture>();
            picture.Width = picture.Height = 20;
            return picture.Object.Add<DialogueDefinitionIconContainer>();
        }
    }

    private SceneObject OpenWith(string content)
    {
        WriteBlueprint("UI/test", $"<object><UiPanel/><WidgetWindow/><DialogueSimple/>{content}</object>");
        Open("test");
        return FindWindow("test")!;
    }
}

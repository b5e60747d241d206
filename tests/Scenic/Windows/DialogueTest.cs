namespace Vorn.Scenic.Tests;

public sealed class DialogueTest : WindowFixture
{
    [Test]
    public void ThePlayerWaitsUntilTheLastPartIsThere()
    {
        var slow = OpenSlow();
        Step(3);
        Assert.That((FindWindow("slow")!.Active, LoadingWindow!.Active), Is.EqualTo((false, true)));
        Assert.That(Diary(slow), Is.EqualTo("own data "));

        Part().Finish();
        Assert.That((FindWindow("slow")!.Active, LoadingWindow.Active), Is.EqualTo((true, false)));
        Assert.That(Diary(slow), Is.EqualTo("own data all "));
    }

    [Test]
    public void AWindowClosedWhileItLoadsFreesThePlayerAndOpensAsNew()
    {
        OpenSlow().Dispose();
        Assert.That(LoadingWindow!.Active, Is.False);

        var again = OpenSlow();
        Part().Finish();
        Assert.That(Diary(again), Is.EqualTo("own data own data all "), "once for each time");
    }

    [Test]
    public void APartThatFailsDoesNotKeepThePlayerWaiting()
    {
        SlowPart.Fails = true;
        OpenSlow();
        Assert.That((FindWindow("slow")!.Active, LoadingWindow!.Active), Is.EqualTo((true, false)));
        SlowPart.Fails = false;
    }

    [Test]
    public void WhatTheContentLacksIsAGapAndNoWait()
    {
        WriteBlueprint("UI/gaps", """
            <object><UiPanel/><WidgetWindow/><DialogueSimple/>
              <object name="icon"><UIAdvancedTexture Width="9" Height="9"/><DialogueIconContainer Asset="Icons/none"/></object>
              <object name="effect"><DialogueParticleContainer Asset="Particles/none"/></object></object>
            """);
        Open("gaps");
        Assert.That((LoadingWindow!.Active, FindWindow("gaps")!.GetBelow<UIAdvancedTexture>()!.Enabled), Is.EqualTo((false, false)));
    }

    [Test]
    public void ARefreshReachesEachDialogueOnceHoweverDeepItLies()
    {
        WriteBlueprint("UI/nested", """
            <object><UiPanel/><WidgetWindow/><DialogueSimple/>
              <object><Counting/><object><object><Counting/><object><Counting/></object></object></object></object></object>
            """);
        var window = Open("nested");
        var parts = FindWindow("nested")!.GetAllBelow<Counting>();
        parts.ForEach(part => part.Refreshes = 0);
        window.Refresh();
        Assert.That(parts.Select(part => part.Refreshes), Is.EqualTo([1, 1, 1]));
    }

    private static string Diary(ScenicUISimpleViewComponent window) => ((Whole)window.WindowElement!.Content).Diary;

    private static SlowPart Part() => FindWindow("slow")!.GetBelow<SlowPart>(inactive: true)!;

    private ScenicUISimpleViewComponent OpenSlow()
    {
        if (!Assets.Has<SceneObject>("UI/slow"))
        {
            WriteBlueprint("UI/slow", """
                <object><UiPanel/><WidgetWindow/><Whole/><object name="part"><SlowPart/></object><object><SlowPart/></object></object>
                """);
        }

        var component = new ScenicUISimpleViewComponent(Facade, "slow");
        component.Load();
        StepUntil(() => component.WindowElement != null);
        return component;
    }

    public sealed class Counting : DialogueBase
    {
        public int Refreshes { get; set; }

        public override void Load(ScenicViewProxy facade) => HandleLoadComplete();

        public override void Refresh()
        {
            Refreshes++;
            base.Refresh();
        }
    }

    public sealed class Whole : DialogueBase
    {
        public string Diary { get; private set; } = "";

        public override void Load(ScenicViewProxy facade)
        {
            base.Load(facade);
            PendingLoadContent.AddRange(Object.GetAllBelow<SlowPart>(inactive: true));
            Diary += "own data ";
            HandlePreloadComplete();
            LoadContent();
        }

        protected override void OnContentLoaded()
        {
            base.OnContentLoaded();
            Diary += "all ";
            HandleLoadComplete();
        }
    }

    /// <summary>The first one takes its time, the others are there at once.</summary>
    public sealed class SlowPart : DialogueBase
    {
        public static bool Fails { get; set; }

        public override void Load(ScenicViewProxy facade)
        {
            if (Fails)
                throw new InvalidOperationException("broken");
            if (Object.Name != "part")
                Finish();
        }

        public void Finish() => HandleLoadComplete();
    }
}

/*
 * Checks the queue in which the window manager loads windows: their order, what a failure does to
 * the others, and what clicks do meanwhile. WriteWindow makes a window that needs one picture, and
 * AddPage puts that picture on an atlas page. By listing the page in Backend.SlowTextures or
 * Backend.BrokenTextures a test holds the window up or lets its texture fail. The callbacks given
 * to LoadElement record what arrives.
 */
using Common.Logging;

namespace Vorn.Scenic.Tests;

public sealed class WindowLoadingTest : WindowFixture
{
    [Test]
    public void WindowsWaitForTheirPagesInTurn()
    {
        WriteWindow("slow", "sun");
        WriteWindow("dropped", "sun");
        // Needs no picture and could come at once, yet it has to wait behind the two others.
        WriteWindow("plain", "");
        AddPage("sky", "sun");
        Backend.SlowTextures.Add("sky");
        List<string> arrived = [];
        List<IViewLoadJob> jobs = [];
        foreach (string name in (string[])["slow", "dropped", "plain"])
        {
            Assets.Get<SceneObject>($"UI/{name}");
            jobs.Add(Manager.LoadElement($"UI/{name}", element => arrived.Add(element!.Name))!);
            Step(5);
        }
        Assert.That(arrived, Is.Empty);

        // Ending a job in the middle must neither call its callback nor block the one behind it.
        jobs[1].Terminate();
        Backend.SlowTextures.Clear();
        StepUntil(() => !jobs[2].IsRunning);
        Assert.That(arrived, Is.EqualTo(["UI/slow", "UI/plain"]));
        Assert.That(FindWindow("dropped"), Is.Null);
    }

    [Test]
    public void WhatIsMissingOrFailsIsOneLineAndHoldsUpNoOtherWindow()
    {
        // Each window fails differently: "gap" names a picture on no page, "torn" one whose page
        // does not load, and "failing" has a callback that throws. "nowhere" has no blueprint at
        // all.
        WriteWindow("gap", "no_such_picture");
        WriteWindow("torn", "moon");
        WriteWindow("failing", "");
        WriteWindow("plain", "");
        AddPage("night", "moon");
        Backend.BrokenTextures.Add("night");
        var errors = new ErrorCollector();
        Log.RegisterAppenders(errors);
        List<string?> arrived = [];
        Load("UI/nowhere", element => arrived.Add(element?.Name));
        Load("UI/gap", element => arrived.Add(element?.Name));
        Load("UI/torn", element => arrived.Add(element?.Name));
        Load("UI/failing", _ => throw new InvalidOperationException("fails"));
        Load("UI/plain", element => arrived.Add(element?.Name));
        // Only the missing blueprint gives null; a window with a missing picture still comes. The
        // fourth error is the exception of the callback, which therefore adds nothing to this
        // list.
        Assert.That(arrived, Is.EqualTo([null, "UI/gap", "UI/torn", "UI/plain"]));
        Assert.That(errors.Take(),
            Has.Length.EqualTo(4).And.One.Contains("nowhere").And.One.Contains("no_such_picture").And.One.Contains("night"));

        void Load(string asset, Action<ScenicWindowElement?> callback)
        {
            var job = Manager.LoadElement(asset, callback)!;
            StepUntil(() => !job.IsRunning);
        }
    }

    [Test]
    public void ADoubleClickOnTheWorldAsksForOneWindow()
    {
        WriteWindow("slow", "sun");
        AddPage("sky", "sun");
        Backend.SlowTextures.Add("sky");
        List<IViewLoadJob> jobs = [];
        Manager.CreateAttachedSlot(parentName: null).OnInputEvent += (_, args) =>
        {
            // Whatever LoadElement returns is added, even null, so the count of 1 below means that
            // the second click did not get here as a click on the world.
            if (args.InputHandler.Clicked == ScenicInputHandler.EventTarget.World)
                jobs.Add(Manager.LoadElement("UI/slow", _ => { })!);
        };
        ClickWorld();
        ClickWorld();
        Assert.That(jobs, Has.Count.EqualTo(1));

        Backend.SlowTextures.Clear();
        StepUntil(() => !jobs[0].IsRunning);
        ClickWorld();
        Assert.That(jobs, Has.Count.EqualTo(2), "the window is there");

        // Click only steps the loop; the handler passes the click on to the slot when it is
        // updated.
        void ClickWorld()
        {
            Click();
            InputHandler.Update(1 / 48f);
        }
    }

    private static void AddPage(string name, string picture)
    {
        var page = new Texture(name, new Picture(1, 1, new byte[4]));
        UiSkin.Add(new Atlas(name, [new AtlasSprite(picture, page, new RectInt(0, 0, 1, 1), default, default, default, 1)]));
    }

    /// <summary>
    /// The sprite hangs on an inactive object, so its page has to be waited for even though the
    /// picture is not yet seen.
    /// </summary>
    private void WriteWindow(string name, string picture) => WriteBlueprint($"UI/{name}",
        $"""<object><WidgetWindow/><DialogueSimple/><object active="false"><UiSprite SpriteName="{picture}"/></object></object>""");
}

using Common.Logging;

namespace Vorn.Scenic.Tests;

public sealed class WindowLoadingTest : WindowFixture
{
    [Test]
    public void WindowsWaitForTheirPagesInTurn()
    {
        WriteWindow("slow", "sun");
        WriteWindow("dropped", "sun");
        WriteWindow("plain", "");
        var page = new Texture("sky", new Picture(1, 1, new byte[4]));
        UiSkin.Add(new Atlas("sky", [new AtlasSprite("sun", page, new RectInt(0, 0, 1, 1), default, default, default, 1)]));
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

        jobs[1].Terminate();
        Backend.SlowTextures.Clear();
        StepUntil(() => !jobs[2].IsRunning);
        Assert.That(arrived, Is.EqualTo(["UI/slow", "UI/plain"]));
        Assert.That(FindWindow("dropped"), Is.Null);
    }

    [Test]
    public void WhatIsMissingOrFailsIsOneLineAndHoldsUpNoOtherWindow()
    {
        WriteWindow("gap", "no_such_picture");
        WriteWindow("failing", "");
        WriteWindow("plain", "");
        var errors = new ErrorCollector();
        Log.RegisterAppenders(errors);
        List<string?> arrived = [];
        Load("UI/nowhere", element => arrived.Add(element?.Name));
        Load("UI/gap", element => arrived.Add(element?.Name));
        Load("UI/failing", _ => throw new InvalidOperationException("fails"));
        Load("UI/plain", element => arrived.Add(element?.Name));
        Assert.That(arrived, Is.EqualTo([null, "UI/gap", "UI/plain"]));
        Assert.That(errors.Take(), Has.Length.EqualTo(3).And.One.Contains("nowhere").And.One.Contains("no_such_picture"));

        void Load(string asset, Action<ScenicWindowElement?> callback)
        {
            var job = Manager.LoadElement(asset, callback)!;
            StepUntil(() => !job.IsRunning);
        }
    }

    private void WriteWindow(string name, string picture) => WriteBlueprint($"UI/{name}",
        $"""<object><WidgetWindow/><DialogueSimple/><object active="false"><UiSprite SpriteName="{picture}"/></object></object>""");
}

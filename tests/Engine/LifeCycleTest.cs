using System.Collections;

namespace Engine.Tests;

public sealed class LifeCycleTest : SceneFixture
{
    [Test]
    public void CallsComeParentsFirstAndEachInItsTime()
    {
        var root = new SceneObject("a");
        root.SetActive(false);
        var child = new SceneObject("b", root);
        child.Add<Logger>();
        root.Add<Logger>();
        Run(1);
        Assert.That(Read(), Is.Empty);

        root.SetActive(true);
        Assert.That(Read(), Is.EqualTo("a.create a.enable b.create b.enable"));
        Run(1);
        Assert.That(Read(), Is.EqualTo("a.start b.start a.update b.update a.late b.late"));
        root.SetActive(false);
        root.SetActive(true);
        Run(1);
        Assert.That(Read(), Is.EqualTo("a.disable b.disable a.enable b.enable a.update b.update a.late b.late"));
        Loop.Entry = child.Get<Logger>();
        root.Destroy();
        Assert.That((child.Exists, child.Get<Logger>()), Is.EqualTo((false, (Logger?)null)));
        Run(2);
        Assert.That(Read(), Is.EqualTo("b.update a.update a.late b.late a.disable b.disable a.destroy b.destroy"));
    }

    [Test]
    public void WhatIsMadeInAFrameStartsBeforeItIsSeen()
    {
        var maker = new SceneObject("a").Add<Logger>();
        maker.Does["update"] = () => new SceneObject("b").Add<Logger>();
        Read();
        Run(1);
        Assert.That(Read(), Is.EqualTo("a.start a.update b.create b.enable b.start a.late b.late"));
    }

    [Test]
    public void AComponentCanGoAlone()
    {
        var script = new SceneObject("a").Add<Logger>();
        script.Destroy();
        script.Destroy();
        Assert.That((script.Exists, script.Object.Exists, script.Object.Get<Logger>()), Is.EqualTo((false, true, (Logger?)null)));
        Run(1);
        script.Enabled = true;
        Run(1);
        Assert.That(Read(), Is.EqualTo("a.create a.enable a.start a.update a.late a.disable a.destroy"));
    }

    [Test]
    public void TheSceneMayChangeInsideCalls()
    {
        var root = new SceneObject("root");
        root.SetActive(false);
        Logger[] rows = [.. Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}", root).Add<Logger>())];
        rows[0].Does["enable"] = () => rows[0].Transform.SetParent(null);
        rows[3].Does["enable"] = () => rows[1].Transform.SetParent(null);
        rows[1].Does["enable"] = () => rows[1].Object.SetActive(false);
        rows[2].Does["update"] = () =>
        {
            rows[3].Enabled = false;
            rows[2].Destroy();
        };
        root.SetActive(true);
        Assert.That(Read(), Is.EqualTo("0.create 0.enable 1.create 1.enable 1.disable 2.create 2.enable 3.create 3.enable"));
        Run(2);
        Assert.That(
            Read(), Is.EqualTo("0.start 2.start 3.start 0.update 2.update 3.disable 0.late 2.late 2.disable 2.destroy 0.update 0.late"));
    }

    [Test]
    public void AFailureIsReportedAndStopsNobodyElse()
    {
        var failures = new List<string>();
        var broken = new SceneObject("broken").Add<Logger>();
        new SceneObject("sound").Add<Logger>();
        broken.Does["update"] = () => throw new FormatException("no");
        Read();
        Assert.That(() => Run(1), Throws.TypeOf<FormatException>(), "nobody listens");

        Loop.Failed += (script, failure) => failures.Add($"{script}: {failure.Message}");
        Read();
        Run(1);
        Assert.That(Read(), Is.EqualTo("broken.update sound.update broken.late sound.late"));
        Assert.That(failures, Is.EqualTo(["broken#Logger: no"]));
    }

    [Test]
    public void PauseAndQuitAreToldOnce()
    {
        new SceneObject("a").Add<Logger>().Enabled = true;
        Run(1);
        Read();
        Backend.Suspended = true;
        Run(2);
        Backend.Suspended = false;
        Backend.Quit();
        Run(2);
        Assert.That(Read().Replace("a.update a.late", "-", StringComparison.Ordinal), Is.EqualTo("a.pause - - a.resume a.quit - -"));
    }

    [Test]
    public void RoutinesGoOnWhenTheirWaitIsOver()
    {
        var script = new SceneObject("a").Add<Logger>();
        script.Does["late"] = () => Log.RemoveAll(line => line.StartsWith("a.", StringComparison.Ordinal));
        var routine = script.StartRoutine(Steps());
        Assert.That(Read(), Is.EqualTo("a.create a.enable begin"));
        string[] frames = [.. Enumerable.Range(0, 6).Select(_ =>
        {
            Run(1);
            return Read();
        })];
        Assert.That(frames, Is.EqualTo(["next end", "end", "", "", "seconds", ""]));
        Assert.That(routine.Done);

        static IEnumerator Steps()
        {
            Log.Add("begin");
            yield return null;
            Log.Add("next");
            yield return Wait.EndOfFrame;
            Log.Add("end");
            yield return Wait.EndOfFrame;
            Log.Add("end");
            yield return new Wait(0.25f);
            Log.Add("seconds");
        }
    }

    [Test]
    public void RoutinesEndWithTheirObjectAndFailAlone()
    {
        var failures = new List<string>();
        Loop.Failed += (script, failure) => failures.Add(failure.Message);
        var script = new SceneObject("a").Add<Idle>();
        script.StartRoutine(Forever("one"));
        script.StartRoutine(Failing());
        var stopsItself = script.StartRoutine(Forever("two"));
        Run(1);
        Assert.That(Read(), Is.EqualTo("one two one two"));
        script.StopRoutine(stopsItself);
        Assert.That(Read(), Is.EqualTo("two.closed"));
        script.Object.SetActive(false);
        script.Object.SetActive(true);
        Run(2);
        Assert.That(Read(), Is.EqualTo("one.closed"));
        Assert.That(failures, Is.EqualTo(["burst"]));

        static IEnumerator Forever(string name)
        {
            try
            {
                while (true)
                {
                    Log.Add(name);
                    yield return null;
                }
            }
            finally
            {
                Log.Add(name + ".closed");
            }
        }

        static IEnumerator Failing()
        {
            yield return null;
            throw new InvalidOperationException("burst");
        }
    }

    [Test]
    public void ARoutineMayStopItselfAtOnce()
    {
        var script = new SceneObject("a").Add<Idle>();
        var routine = script.StartRoutine(Steps(script));
        Run(2);
        Assert.That((Read(), routine.Done), Is.EqualTo(("one", true)));

        static IEnumerator Steps(Idle script)
        {
            Log.Add("one");
            script.StopAllRoutines();
            yield return null;
            Log.Add("two");
        }
    }

    private sealed class Idle : SceneScript;
}

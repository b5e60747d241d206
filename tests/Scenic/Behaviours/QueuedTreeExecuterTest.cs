using Common.Tree;

namespace Vorn.Scenic.Tests;

public sealed class QueuedTreeExecuterTest
{
    private readonly List<string> runs = [];
    private readonly QueuedTreeExecuter tree;
    private Action<string> during = _ => { };

    public QueuedTreeExecuterTest() => tree = new(
        new TreeExecuter(new TreeAction(context =>
        {
            runs.Add($"{context}(");
            during((string)context);
            runs.Add(")");
        })),
        executer => executer.TickQueue());

    [Test]
    public void WhatArrivesDuringARunIsRunAfterItInOrder()
    {
        during = context =>
        {
            if (context != "a")
                return;
            tree.Tick("b");
            tree.Tick("c");
        };
        tree.Tick("a");
        Assert.That(string.Concat(runs), Is.EqualTo("a()b()c()"));
        Assert.That(tree.IsEmpty);
    }

    [Test]
    public void AFailureStopsNobodyElse()
    {
        during = context =>
        {
            if (context != "a")
                return;
            tree.Tick("b");
            throw new InvalidOperationException("provoked");
        };
        Assert.That(() => tree.Tick("a"), Throws.InvalidOperationException);
        tree.Tick("c");
        Assert.That(string.Concat(runs), Is.EqualTo("a(b()c()"));
    }

    [Test]
    public void OnceDisposedNothingRuns()
    {
        during = _ =>
        {
            tree.Tick("b");
            tree.Dispose();
        };
        tree.Tick("a");
        tree.Tick("c");
        Assert.That(string.Concat(runs), Is.EqualTo("a()"));
    }
}

namespace Vorn.Controller;

/// <summary>
/// The rules of one kind of actor as a tree. It keeps nothing about an actor, so that one object serves them all: what
/// has happened stands in the actor, and what a run needs in its context.
/// </summary>
/// <typeparam name="T">The context; a value type lets a run allocate nothing.</typeparam>
public abstract class BehaviourBase<T> : IBehaviourContainer
{
    private Composite<T>? composite;

    /// <summary>Where the nodes send their notifications.</summary>
    public required IController Controller { get; init; }

    public void Tick(IMvcHandler mvc, IBehaviourActor actor, IBehaviourTreeEvent? treeEvent) =>
        (composite ??= GetComposite()).Tick(CreateContext(actor, treeEvent));

    /// <summary>Builds the tree, once. A node must stand in one place only, so every node is made anew.</summary>
    protected abstract Composite<T> GetComposite();

    protected abstract T CreateContext(IBehaviourActor actor, IBehaviourTreeEvent? treeEvent);

    /// <summary>Ticks the children up to the first success.</summary>
    protected static Composite<T> FirstOf(params Composite<T>[] children) => new PrioritySelector<T>(children);

    /// <summary>Ticks the children up to the first failure.</summary>
    protected static Composite<T> AllOf(params Composite<T>[] children) => new Sequence<T>(children);

    /// <summary>Succeeds if the test holds, whatever the child answers.</summary>
    protected static Composite<T> If(Func<T, bool> test, Composite<T>? child = null) => new Condition<T>(test, child);

    /// <summary>Ticks one of the two, and succeeds.</summary>
    protected static Composite<T> IfElse(Func<T, bool> test, Composite<T> success, Composite<T> failure) =>
        new Choice<T>(test, success, failure);

    /// <summary>Acts, and succeeds.</summary>
    protected static Composite<T> Do(Action<T> action) => new TreeAction<T>(action);

    /// <summary>Acts if the test holds; the group in which it directly stands goes on either way.</summary>
    protected static Composite<T> DoIf(Func<T, bool> test, Action<T> action) =>
        new DecoratorContinue<T>(test, new TreeAction<T>(action));
}

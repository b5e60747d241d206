namespace Common.Utility;

/// <summary>A node of a tree that knows its parent and keeps its children in order.</summary>
/// <typeparam name="TSource">The node class itself.</typeparam>
/// <typeparam name="TContainer">What the node stands for.</typeparam>
/// <remarks>A node that is added to a second parent stays among the first one's children.</remarks>
public abstract class HierarchyGroup<TSource, TContainer>(TContainer? container = default)
    where TSource : HierarchyGroup<TSource, TContainer>
{
    public TSource? Parent { get; private set; }

    public List<TSource> Children { get; } = [];

    public TContainer? Container { get; } = container;

    public virtual void Add(TSource element) => Add(element, Children.Count);

    public virtual void Add(TSource element, int index)
    {
        if (Children.Contains(element))
            return;

        Children.Insert(index, element);
        element.OnHierarchyChanged(this as TSource);
    }

    public virtual void Remove(TSource element)
    {
        if (Children.Remove(element))
            element.OnHierarchyChanged(null);
    }

    protected virtual void OnHierarchyChanged(TSource? parent) => Parent = parent;
}

namespace Common.Tree;

/// <summary>Ticks one node for each element that the context holds now, up to the first failure.</summary>
/// <param name="contextSwitcher">Makes the context of one element.</param>
public class DynamicMultiplexSequence<T, TSeq>(
    Composite<T> composite, Func<TSeq, T, T> contextSwitcher, Func<T, TSeq[]> dynamicSequenceElementsFunc)
    : Composite<T>
{
    protected override RunStatus Execute(T context)
    {
        foreach (var element in dynamicSequenceElementsFunc(context))
        {
            if (composite.Tick(contextSwitcher(element, context)) == RunStatus.Failure)
                return RunStatus.Failure;
        }

        return RunStatus.Success;
    }
}

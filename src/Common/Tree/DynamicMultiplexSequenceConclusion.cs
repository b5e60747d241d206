namespace Common.Tree;

/// <summary>Ticks one node for every element that the context holds now, and fails if one of them failed.</summary>
/// <inheritdoc cref="DynamicMultiplexSequence{T, TSeq}" path="/param"/>
public class DynamicMultiplexSequenceConclusion<T, TSeq>(
    Composite<T> composite, Func<TSeq, T, T> contextSwitcher, Func<T, TSeq[]> dynamicSequenceElementsFunc)
    : Composite<T>
{
    protected override RunStatus Execute(T context)
    {
        var result = RunStatus.Success;
        foreach (var element in dynamicSequenceElementsFunc(context))
        {
            if (composite.Tick(contextSwitcher(element, context)) == RunStatus.Failure)
                result = RunStatus.Failure;
        }

        return result;
    }
}

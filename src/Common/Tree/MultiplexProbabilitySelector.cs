namespace Common.Tree;

/// <summary>A probability selector with one selection for each element of a fixed list, which may be empty.</summary>
public class MultiplexProbabilitySelector<T>(
    Func<object, ProbabilitySelection<T>> factory, params object[] elements)
    : ProbabilitySelector<T>(elements.Select(factory).ToList());

/*
 * Pairs a node with its weight for ProbabilitySelector, which turns the chance into an integer and
 * draws by it.
 */
namespace Common.Tree;

public class ProbabilitySelection<T>
{
    /// <param name="chanceToExecute">From 0 to 1, in relation to the other selections.</param>
    public ProbabilitySelection(Composite<T> composite, double chanceToExecute)
    {
        // The upper bound matters to ProbabilitySelector: its integer weights add up without
        // overflow only while no chance exceeds 1.
        if (chanceToExecute is > 1 or < 0)
            throw new ArgumentException("chanceToExecute has to be in range 0.0 to 1.0", nameof(chanceToExecute));

        Composite = composite;
        ChanceToExecute = chanceToExecute;
    }

    public Composite<T> Composite { get; }

    public double ChanceToExecute { get; }
}

/// <inheritdoc/>
public class ProbabilitySelection(Composite<object> composite, double chanceToExecute)
    : ProbabilitySelection<object>(composite, chanceToExecute);

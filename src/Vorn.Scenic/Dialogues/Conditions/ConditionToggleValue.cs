/*
 * Compares the value of a toggle group with a fixed number, and evaluates anew at each state
 * change that the group reports between initialisation and destruction.
 */
namespace Vorn.Scenic;

/// <summary>Compares which switch of a group is on.</summary>
public sealed class ConditionToggleValue : ConditionBase
{
    public WidgetToggleGroup? ToggleGroup;

    public NumberComparison Comparison;

    public int CompareValue;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        ToggleGroup?.StateChangeEvent += HandleStateChange;
    }

    protected override void OnDestroy()
    {
        ToggleGroup?.StateChangeEvent -= HandleStateChange;
        base.OnDestroy();
    }

    /// <summary>
    /// Without a group the value counts as -1, so GreaterEqual 0 fails.
    /// </summary>
    protected override bool? Test() => Comparison.Holds(ToggleGroup?.Value ?? -1, CompareValue);

    private void HandleStateChange(string group, int value) => Evaluate();
}

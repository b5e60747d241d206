namespace Engine;

/// <summary>True as long as a number has reached a limit.</summary>
public sealed class DataThreshold : DataProvider
{
    public DataBinding Number = new();

    public float AtLeast = 1;

    public override object Value => Number.As<float>() >= AtLeast;
}

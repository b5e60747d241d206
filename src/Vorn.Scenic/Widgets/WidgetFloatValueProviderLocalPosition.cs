namespace Vorn.Scenic;

/// <summary>Makes a number of where something stands, for others to follow.</summary>
public sealed class WidgetFloatValueProviderLocalPosition : SceneScript
{
    private const float Tolerance = 1e-5f;

    public Transform? Source;

    public PositionValueEnum PositionValue;

    public float BaseValue, Multiplier = 1;

    private float lastValue;

    /// <summary>Gets the new value and the one before.</summary>
    public event Action<float, float>? ValueChanged;

    public enum PositionValueEnum
    {
        X = 0,
        Y = 1,
        Z = 2,
    }

    public float Value => ConvertValue(lastValue);

    public float CurrentUnconvertedValue => Source?.LocalPosition[(int)PositionValue] ?? 0;

    public float ConvertValue(float value) => BaseValue + (Multiplier * value);

    protected override void OnStart() => lastValue = CurrentUnconvertedValue;

    protected override void OnUpdate()
    {
        float before = lastValue, now = CurrentUnconvertedValue;
        if (MathF.Abs(now - before) <= Tolerance)
            return;

        lastValue = now;
        ValueChanged?.Invoke(ConvertValue(now), ConvertValue(before));
    }
}

using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Moves its object with a value.</summary>
public sealed class WidgetLocalPositionSetterFromFloatValue : SceneScript
{
    public WidgetFloatValueProviderLocalPosition? Source;

    public bool IgnoreX, IgnoreY, IgnoreZ;

    protected override void OnStart() => Source?.ValueChanged += Move;

    protected override void OnDestroy() => Source?.ValueChanged -= Move;

    private void Move(float value, float before)
    {
        var at = Transform.LocalPosition;
        Transform.LocalPosition = new Vector3(IgnoreX ? at.X : value, IgnoreY ? at.Y : value, IgnoreZ ? at.Z : value);
    }
}

using System.Numerics;

namespace Engine;

/// <summary>A bar whose value the player sets. Make the knob's sprite solid, so that it can be taken beside the bar.</summary>
public sealed class UiSlider : UiProgressBar, IPointer, IDrag
{
    public Transform? Knob;

    /// <summary>Number of equal steps; 0 allows every value.</summary>
    public int Steps;

    /// <summary>Name of a method without parameters on this object or above; each change calls it.</summary>
    public string Calls = "";

    public List<Action> Changed { get; } = [];

    void IPointer.OnPress(bool down)
    {
        if (down)
            Follow();
    }

    void IDrag.OnDrag(Vector2 movement) => Follow();

    private protected override void Show()
    {
        base.Show();
        if (Running && Knob != null && Ground is { Box: var box })
            Knob.LocalPosition = new Vector3(box.Left + box.Width * Value, box.Center.Y, 0);
    }

    private void Follow()
    {
        if (Ground is not { Box: var box })
            return;
        float value = Math.Clamp((UiRoot.PointerIn(Transform).X - box.Left) / box.Width, 0, 1);
        if (Steps > 0)
            value = MathF.Round(value * Steps) / Steps;
        if (value == Value)
            return;
        Value = value;
        Changed.Send(this, Calls);
    }
}

using System.Numerics;

namespace Engine;

/// <summary>Fills the widget of the same object with another sprite. One with a border is stretched, any other is uncovered.</summary>
public sealed class UiProgressBar : SceneScript
{
    /// <summary>Without one the first sprite below.</summary>
    public UiSprite? Foreground;

    /// <summary>Room between the bar's edge and its filling.</summary>
    public float Inset = 1;

    /// <summary>How much of its beginning lies under a star or a clock: the filling comes out from there with the first percent.</summary>
    public float Covered;

    private UiWidget? ground;
    private int seen;

    /// <summary>0 to 1.</summary>
    [field: Kept]
    public float Value
    {
        get;
        set
        {
            field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            Show();
        }
    }

    private UiWidget? Ground => ground ??= Object.Get<UiWidget>();

    protected override void OnEnable()
    {
        Foreground ??= Object.GetAllBelow<UiSprite>(inactive: true).Find(sprite => sprite.Object != Object);
        Show();
    }

    protected override void OnLateUpdate()
    {
        // The bar itself may have changed its size.
        if (Ground is { } bar && bar.Version != seen)
            Show();
    }

    private void Show()
    {
        seen = Ground?.Version ?? 0;
        if (!Running || Foreground is not { Picture: { } picture } filling)
            return;
        if (picture.Border == default || Ground is not { } bar)
        {
            filling.Fill = Value;
            return;
        }
        var box = bar.Box.Grown(-Inset);
        filling.Enabled = Value > 0;
        filling.Pivot = Pivot.Left;
        filling.Height = box.Height;
        // Its round ends need as much room as it is high.
        filling.Width = Math.Max(box.Height, Covered + ((box.Width - Covered) * Value));
        filling.Transform.LocalPosition = new Vector3(box.Left, box.Center.Y, 0);
    }
}

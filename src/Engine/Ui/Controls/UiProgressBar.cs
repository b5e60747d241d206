using System.Numerics;

namespace Engine;

/// <summary>Fills the widget of the same object with another sprite. One with a border is stretched, any other is uncovered.</summary>
public class UiProgressBar : Component
{
    /// <summary>Without one the first sprite below.</summary>
    public UiSprite? Foreground;

    /// <summary>Room between the bar's edge and its filling.</summary>
    public float Inset = 1;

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

    /// <summary>Only needed after the bar itself changed its size.</summary>
    public virtual void Show()
    {
        if (!Running || Foreground is not { Picture: { } picture } filling)
            return;
        if (picture.Border == default || Object.Get<UiWidget>() is not { } ground)
        {
            filling.Fill = Value;
            return;
        }
        var box = ground.Box.Grown(-Inset);
        filling.Enabled = Value > 0;
        filling.Pivot = Pivot.Left;
        filling.Height = box.Height;
        // Its round ends need as much room as it is high.
        filling.Width = Math.Max(box.Height, box.Width * Value);
        filling.Transform.LocalPosition = new Vector3(box.Left, box.Center.Y, 0);
    }

    protected override void OnEnable()
    {
        Foreground ??= Object.GetAllBelow<UiSprite>(inactive: true).Find(sprite => sprite.Object != Object);
        Show();
    }
}

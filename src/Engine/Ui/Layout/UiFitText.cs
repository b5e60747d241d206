namespace Engine;

/// <summary>Lets the widget of its object grow with a text, as ribbons do with their title.</summary>
public sealed class UiFitText : SceneScript
{
    /// <summary>Without one the first label below.</summary>
    public UiLabel? Label;

    /// <summary>Room at both sides together.</summary>
    public float Padding = 20;

    public float MinWidth, MaxWidth = 400;

    private float printed = -1;

    protected override void OnEnable()
    {
        Label ??= Object.GetBelow<UiLabel>(inactive: true);
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (Label is not { } label || Object.Get<UiWidget>() is not { } widget || label.PrintedSize.X == printed)
            return;
        printed = label.PrintedSize.X;
        widget.Width = Math.Clamp(printed + Padding, MinWidth, MaxWidth);
    }
}

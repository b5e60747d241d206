namespace Engine;

/// <summary>
/// Shows what the pointer does with its sprite and reports clicks when the frame has been drawn, so that a handler may change the whole
/// window. Pictures that are not named are looked for: "button-green" becomes "button-green-hover", "-pressed" and "-disabled" where the
/// atlas has them.
/// </summary>
public sealed class UiButton : Component, IPointer
{
    public string Normal = "", Hover = "", Pressed = "", Disabled = "";

    /// <summary>Name of a method without parameters on this object or above; a click calls it.</summary>
    public string Calls = "";

    /// <summary>Without one the sprite of the same object.</summary>
    public UiSprite? Target;

    private bool over, down;
    private string? shown;

    /// <summary>The button whose handlers are running.</summary>
    public static UiButton? Current { get; private set; }

    public List<Action> Clicked { get; } = [];

    [field: Kept]
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = true;

    void IPointer.OnHover(bool over)
    {
        this.over = over;
        Show();
    }

    void IPointer.OnPress(bool down)
    {
        this.down = down;
        Show();
    }

    void IPointer.OnClick()
    {
        if (Interactable)
            UiEvents.Queue(this);
    }

    internal void Click()
    {
        Current = this;
        try
        {
            Clicked.Send(this, Calls);
        }
        finally
        {
            Current = null;
        }
    }

    protected override void OnCreate()
    {
        Target ??= Object.Get<UiSprite>();
        if (Normal.Length == 0)
            Normal = Target?.SpriteName ?? "";
    }

    protected override void OnEnable() => Show();

    protected override void OnDisable() => over = down = false;

    private void Show()
    {
        if (!Running || Target is not { } sprite)
            return;
        // A picture set on the sprite from outside becomes the button's normal picture.
        if (shown != null && sprite.SpriteName != shown)
            Normal = sprite.SpriteName;
        if (Normal.Length == 0)
            return;
        sprite.SpriteName = shown = !Interactable
            ? Look(Disabled, "-disabled")
            : !over ? Normal : down ? Look(Pressed, "-pressed") : Look(Hover, "-hover");

        string Look(string named, string ending) => named.Length > 0 ? named : sprite.Variant(Normal, ending);
    }
}

namespace Engine;

/// <summary>On or off. In a group at most one is on.</summary>
public sealed class UiToggle : Component, IPointer
{
    /// <summary>Pictures of the sprite on the same object; empty leaves it as it is.</summary>
    public string On = "", Off = "";

    /// <summary>Shown while on, like the tick in a box.</summary>
    public SceneObject? Mark;

    /// <summary>Toggles with the same number other than 0 switch each other off, and a click never leaves all of them off.</summary>
    public int Group;

    /// <summary>Name of a method without parameters on this object or above; each change calls it.</summary>
    public string Calls = "";

    private static readonly List<UiToggle> All = [];

    public List<Action> Changed { get; } = [];

    [field: Kept]
    public bool Value
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!Running)
                return;
            Show();
            if (value && Group != 0)
            {
                foreach (var other in All.FindAll(other => other != this && other.Group == Group))
                    other.Value = false;
            }

            Changed.Send(this, Calls);
        }
    }

    void IPointer.OnClick()
    {
        if (Group == 0 || !Value)
            Value = !Value;
    }

    protected override void OnEnable()
    {
        All.Add(this);
        Show();
    }

    protected override void OnDisable() => All.Remove(this);

    private void Show()
    {
        Mark?.SetActive(Value);
        if (Object.Get<UiSprite>() is { } sprite && (Value ? On : Off) is { Length: > 0 } picture)
            sprite.SpriteName = picture;
    }
}

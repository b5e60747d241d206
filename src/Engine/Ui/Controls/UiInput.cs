using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>A line of text that the player types, with a label below it in the tree. It wants a widget of its own, to be clicked.</summary>
public sealed partial class UiInput : SceneScript, IPointer, IDrag
{
    /// <summary>Without one the first label below.</summary>
    public UiLabel? Label;

    /// <summary>A thin line, and the ground of marked letters; both lie beside the label.</summary>
    public UiWidget? Caret, Marker;

    /// <summary>Shown while there is no text.</summary>
    public string Hint = "";

    /// <summary>In characters.</summary>
    public int MaxLength = 256;

    /// <summary>Name of a method without parameters on this object or above; Enter calls it.</summary>
    public string Calls = "";

    /// <summary>Keys that it leaves to scripts; all others end here while it has the keyboard.</summary>
    public Keys Passed;

    private static UiInput? focused;

    private readonly TextField line = new();

    [Kept]
    private string text = "";

    /// <summary>The one that gets the keyboard.</summary>
    public static UiInput? Focused
    {
        get => focused is { Running: true } ? focused : null;
        set
        {
            if (focused == value)
                return;
            var before = focused;
            focused = value;
            before?.Show();
            value?.Show();
        }
    }

    public string Text
    {
        get => text;
        set
        {
            line.MaxLength = MaxLength;
            line.Text = value;
            text = line.Text;
            Show();
        }
    }

    /// <summary>Told the text so far and the next code point; false refuses it.</summary>
    public Func<string, int, bool>? Accepts { get => line.Accepts; set => line.Accepts = value; }

    /// <summary>After each letter.</summary>
    public List<Action> Changed { get; } = [];

    /// <summary>After Enter.</summary>
    public List<Action> Submitted { get; } = [];

    void IPointer.OnPress(bool down)
    {
        if (!down)
            return;
        Focused = this;
        line.MoveTo(LetterUnderPointer(), mark: false);
        Show();
    }

    void IDrag.OnDrag(Vector2 movement)
    {
        line.MoveTo(LetterUnderPointer(), mark: true);
        Show();
    }

    internal void Type(InputState input, IBackend clipboard)
    {
        if (input.KeysDown == Keys.None && input.Typed.Count == 0)
            return;
        line.MaxLength = MaxLength;
        foreach (int letter in input.Typed)
        {
            if (Rune.IsValid(letter))
                line.Type(new Rune(letter));
        }

        var keys = input.KeysDown & ~Passed;
        line.Press(keys, input.Shift, clipboard);
        if (text != line.Text)
        {
            text = line.Text;
            Scene.Try(this, static field => field.Changed.Send(field));
        }
        Show();
        if ((keys & Keys.Enter) != 0)
            Scene.Try(this, static field => field.Submitted.Send(field, field.Calls));
        // Escape only leaves the field; the window stays open.
        if ((keys & (Keys.Enter | Keys.Escape)) != 0)
            Focused = null;
        (input.KeysDown, input.KeysUp) = (input.KeysDown & Passed, input.KeysUp & Passed);
    }

    protected override void OnCreate()
    {
        Label ??= Object.GetBelow<UiLabel>(inactive: true);
        Label?.Markup = false;
        Text = text;
    }

    protected override void OnEnable() => Show();

    protected override void OnDisable()
    {
        if (focused == this)
            focused = null;
    }
}

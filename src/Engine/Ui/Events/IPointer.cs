namespace Engine;

/// <summary>
/// Gets what the pointer does on the widget of the same object. Take only what you need.
/// An object with such a script catches the pointer: nothing reaches the widgets below it.
/// </summary>
public interface IPointer
{
    void OnHover(bool over)
    {
    }

    /// <summary>Also false when the press turns into a drag.</summary>
    void OnPress(bool down)
    {
    }

    void OnClick()
    {
    }

    /// <summary>Something was dragged here and released.</summary>
    void OnDrop(SceneObject dragged)
    {
    }
}

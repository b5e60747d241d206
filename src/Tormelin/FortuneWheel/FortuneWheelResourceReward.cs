namespace Tormelin;

/// <summary>The picture of a prize, with a label.</summary>
public sealed class FortuneWheelResourceReward : SceneScript
{
    public UiLabel? Label;
    public WidgetSprite? ResourceSprite;

    /// <summary>Has the states "in" and "out" of the water, and a second layer.</summary>
    public Animator? Animator;

    public void SetUp(string labelText, string assetString)
    {
        Label?.Text = labelText;
        ResourceSprite?.SetContent(assetString);
    }
}

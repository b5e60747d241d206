using System.Globalization;

namespace Vorn.Scenic;

/// <summary>Lets a dialogue choose the picture of the sprite beside it.</summary>
public class WidgetSprite : SceneScript
{
    /// <summary>How a value becomes the name of a picture.</summary>
    public string Content = "{0}";

    /// <summary>The last of the values that has a picture. If none has, the gap shows which is missing.</summary>
    public void SetContent(params ReadOnlySpan<string> values)
    {
        if (Object.Get<UiSprite>() is not { } sprite || values.IsEmpty)
            return;

        string name = GetName(values[0]);
        foreach (string value in values)
        {
            if (GetName(value) is var found && sprite.Knows(found))
                name = found;
        }

        sprite.SpriteName = name;
    }

    private string GetName(string value) => string.Format(CultureInfo.InvariantCulture, Content, value);
}

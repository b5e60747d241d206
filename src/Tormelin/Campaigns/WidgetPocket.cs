namespace Tormelin;

/// <summary>Gives each cell of a row another picture, by the number that is its name.</summary>
public sealed class WidgetPocket : SceneScript
{
    public UiSprite? Target;

    public string[] Pictures = [];

    protected override void OnStart()
    {
        if (Pictures.Length > 0 && int.TryParse(Object.Name, out int place))
            Target?.SpriteName = Pictures[place % Pictures.Length];
    }
}

namespace Tormelin;

/// <summary>The keys of a game that was started with --developer.</summary>
public sealed class DeveloperTools : SceneScript
{
    public const string Asset = "UI/developer_tools";

    /// <summary>F12 shows and hides it.</summary>
    public SceneObject Console = null!;

    protected override void OnUpdate()
    {
        if (Input.KeyPressed(Keys.F12))
            Console.SetActive(!Console.ActiveSelf);
        if (Input.KeyReleased(Keys.T) && UiInput.Focused == null)
            UiRoot.Current?.Object.GetBelow<SpriteTradingPostUnhideEffect>()?.Rehearse();
    }
}

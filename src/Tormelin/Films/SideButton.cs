namespace Tormelin;

/// <summary>One of the buttons below the screen's upper right corner. Each is a window of its own; those shown close ranks.</summary>
public sealed class SideButton : SceneScript
{
    private const float Step = 47;

    /// <summary>Buttons of lower ranks stand higher.</summary>
    public int Rank;

    protected override void OnEnable() => Arrange(leaving: null);

    protected override void OnDisable() => Arrange(leaving: this);

    private static void Arrange(SideButton? leaving)
    {
        var shown = UiRoot.Current?.Object.GetAllBelow<SideButton>() ?? [];
        int place = 0;
        foreach (var button in shown.Where(button => button != leaving).OrderBy(button => button.Rank))
            button.Transform.LocalPosition = new(0, -Step * place++, 0);
    }
}
